namespace Linxi.Game;

/// <summary>A video, the wait for the next, and the month card in each of its states.</summary>
sealed class VideoGallery : StateGallery
{
    const int Punched = 12;

    public override Dictionary<string, Action> States { get; } = new()
    {
        ["video"] = () => VideoView.Play(new("WATCHVIDEO,Gold")),
        ["video-wait"] = () =>
        {
            Profile.ResetDailyVideoRewardCount();
            Profile.dailyVideoCount = 1;
            VideoLogic.Main.StartWait();
            Menu.INSTANCE!.Go("missions");
        },
        ["month-card-due"] = () => ShowCard(punched: 0),
        ["month-card-taken"] = () => ShowCard(punched: 1),
        ["month-card-renewed"] = () => ShowCard(punched: Punched, cards: 2),
    };

    static void ShowCard(int punched, int cards = 1)
    {
        var card = MonthCardController.localData;
        (card.totalCount, card.recievedCount) = (0, 0);
        card.Extend(cards * MonthCardController.MonthCardAmount);
        for (int i = 0; i < punched; i++) card.Punch();
        Menu.INSTANCE!.Go("month-card");
    }
}
