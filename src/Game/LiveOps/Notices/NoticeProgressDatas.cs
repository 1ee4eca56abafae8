namespace Linxi.Game;

/// <summary>
/// All events that the player has seen. Each run of an event has its own ID and is never forgotten, so a taken reward stays taken
/// even if the notice is missing for an hour or a clock is wrong.
/// </summary>
public sealed class NoticeProgressDatas
{
    const string Record = "NoticeProgressData";

    public readonly List<NoticeProgressData> dataList = StoredRecord.ReadOrStart(Record, () => new List<NoticeProgressData>());

    public static NoticeProgressDatas INSTANCE => field ??= new();

    /// <summary>The running event of a kind; null without one.</summary>
    public static NoticeProgressData? GetDataByType(NoticeType type) =>
        INSTANCE.dataList.Find(data => data.noticeType == (int)type && data.IsRunning);

    public NoticeProgressData? GetDataById(int id) => dataList.Find(data => data.noticeID == id);

    public void Save() => StoredRecord.Save(Record, dataList);

    /// <summary>Updates the events after the notices were loaded, or failed to load.</summary>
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

    /// <summary>Lets the player buy a festival's packages again when it returns.</summary>
    static void OfferAgain(string festival)
    {
        foreach (var package in PackageDatas.alllist.Where(package => package.festivalName == festival))
            PurchaseTimesData.INSTANCE.ResetPackagePurchaseTimes(package.packageIndex);
    }
}
