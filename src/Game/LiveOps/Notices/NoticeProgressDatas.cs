namespace Linxi.Game;

/// <summary>
/// All events that the player has seen. Each run of an event has its own ID, so what was taken stays taken for good: a notice may
/// be missing for an hour, or a clock be wrong, and then it is back.
/// </summary>
public sealed class NoticeProgressDatas
{
    const string Record = "NoticeProgressData";

    public readonly List<NoticeProgressData> dataList = StoredRecord.ReadOrStart(Record, () => new List<NoticeProgressData>());

    public static NoticeProgressDatas INSTANCE => field ??= new();

    /// <summary>The event of that kind that is running now.</summary>
    public static NoticeProgressData? GetDataByType(NoticeType type) =>
        INSTANCE.dataList.Find(data => data.noticeType == (int)type && data.IsRunning);

    public NoticeProgressData? GetDataById(int id) => dataList.Find(data => data.noticeID == id);

    public void Save() => StoredRecord.Save(Record, dataList);

    /// <summary>A new list of notices is here, or the old one has to do.</summary>
    public void OnWebNoticeGot()
    {
        foreach (var notice in NoticeDatas.dataList)
        {
            if (NoticeDatas.msgObjectDict.GetValueOrDefault(notice.id) is not { } message) continue;
            if (GetDataById(notice.id) is not { } data)
            {
                dataList.Add(data = new NoticeProgressData { noticeID = notice.id });
                if (message is NoticeData_Festival festival) OfferAgain(festival.festvalName);
            }
            data.Follow(notice, message);
        }
        Save();
    }

    /// <summary>Another year, another parcel.</summary>
    static void OfferAgain(string festival)
    {
        foreach (var package in PackageDatas.alllist.Where(package => package.festivalName == festival))
            PurchaseTimesData.INSTANCE.ResetPackagePurchaseTimes(package.packageIndex);
    }
}
