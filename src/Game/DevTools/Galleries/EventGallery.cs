/*
 * Puts sample recharge and consume events among the notices and opens the screens that show them.
 * Begin swaps in an event and records its progress, while ShowEvent and ShowNotice navigate. Each
 * state that calls Begin does so through Later, a coroutine on the menu, so its effect comes only
 * when NoticeDatas reports that it has loaded. The remaining states act at once.
 */
using System.Collections;

namespace Linxi.Game;

/// <summary>The events, the notice board and the news in each of their states.</summary>
sealed class EventGallery : StateGallery
{
    const int Id = 990_000;
    const long Day = 24 * 3600_000;
    const string Picture = "consume.jpg";

    /// <summary>
    /// The amounts rise, and rewards are taken from the front. An amount of 480 passes the first
    /// three steps, so with one taken two are left to claim; 1200 passes all four.
    /// </summary>
    static readonly StepRewardItem[] steps =
    [
        new() { Amount = "50", Reward = "cash,2000;grenade,2" },
        new() { Amount = "150", Reward = "AK47,AK47;texture,M21" },
        new() { Amount = "400", Reward = "boxsilver,2;silver,10" },
        new() { Amount = "1000", Reward = "boxgold,2;silver,30;gold,100;cash,20000" },
    ];

    public override Dictionary<string, Action> States { get; } = new()
    {
        ["recharge-new"] = () => ShowEvent(NoticeType.RECHARGE, amount: 12, taken: 0),
        ["consume-midway"] = () => ShowEvent(NoticeType.CONSUME, amount: 480, taken: 1),
        ["consume-done"] = () => ShowEvent(NoticeType.CONSUME, amount: 1200, taken: steps.Length),
        ["event-waits"] = () => Later(() => Begin(NoticeType.CONSUME, amount: 480, taken: 1)),
        ["notices-help"] = () => ShowNotice(NoticeType.HELP),
        ["notices-daily"] = () => ShowNotice(NoticeType.DAILY_REWARD),
        ["notices-disclaimer"] = () =>
        {
            ChinaConfigure.data.haveCoward = true;
            ShowNotice(NoticeType.COWARD_TALK);
        },
        ["notices-complaint"] = () => Menu.INSTANCE!.Go("notices:complaint"),
        ["notices-event"] = () => Later(() =>
        {
            Begin(NoticeType.CONSUME, amount: 0, taken: 0);
            ShowNotice(NoticeType.CONSUME);
        }),
        ["notices-waiting"] = () =>
        {
            Menu.INSTANCE!.Go("notices");
            ((MenuNotice)Menu.INSTANCE.Top!).loadingCircle.Active = true;
        },
    };

    static void ShowEvent(NoticeType type, int amount, int taken) => Later(() =>
    {
        Begin(type, amount, taken);
        Menu.INSTANCE!.Go(type == NoticeType.RECHARGE ? "recharge" : "consume");
    });

    /// <summary>Shows a state once the calendar's own notices have loaded, which would replace these.</summary>
    static void Later(Action show)
    {
        Menu.INSTANCE!.StartCoroutine(Run());

        IEnumerator Run()
        {
            yield return Wait.Until(() => NoticeDatas.isLoaded);
            show();
        }
    }

    /// <summary>Starts an event in place of the calendar's own.</summary>
    static void Begin(NoticeType type, int amount, int taken)
    {
        long now = NoticeDatas.GetApplicationMilliSecond(NoticeDatas.ApplicationNowTime);
        // Adding the type's number gives each kind of event an id of its own.
        int id = Id + (int)type;
        // Leaves one notice of this type at most, so showing a state again does not pile up events
        // with the same id.
        NoticeDatas.dataList.RemoveAll(notice => notice.GetNoticeType() == type);
        NoticeDatas.dataList.Add(new NoticeData
        {
            id = id,
            type = (int)type,
            noticeTitle = WordResources.GetWord(type == NoticeType.RECHARGE ? "event_recharge" : "event_consume"),
            noticeContent = WordResources.GetWord("help_gold"),
            noticeImage = Picture,
        });
        // The time is written as start_end in milliseconds, from three days ago to four days
        // ahead, so the event is under way.
        NoticeDatas.msgObjectDict[id] = new NoticeData_Steps { value = steps, time = $"{now - 3 * Day}_{now + 4 * Day}" };

        // Stored under the name that the notice gives as its image.
        NoticeDatas.TEXTURES[Picture] = Assets.Get<Texture>("server/img/consume")!;
        var book = NoticeProgressDatas.INSTANCE;
        // The book hears of the notices only after the event has been added, and before its entry
        // is looked up by id.
        book.OnWebNoticeGot();
        // Marks the first taken steps: 1 marks entry 0 alone. The count must not exceed the length
        // of the array.
        Array.Fill(book.GetDataById(id)!.recieved, 1, 0, taken);
        if (type == NoticeType.RECHARGE) MoneyRecords.Recharge(amount);
        else MoneyRecords.ConsumeGems(amount);
    }

    static void ShowNotice(NoticeType type)
    {
        Menu.INSTANCE!.Go("notices");
        // Searches only after the screen has opened. Without a notice of this type, the screen
        // keeps the selection it opened with.
        if (NoticeDatas.GetDatas().Find(notice => notice.GetNoticeType() == type) is { } notice)
            ((MenuNotice)Menu.INSTANCE.Top!).OnContentSelect(notice);
    }
}
