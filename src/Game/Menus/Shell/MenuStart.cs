namespace Linxi.Game;

/// <summary>
/// What happens each time the menu starts, such as paying what a mission has earned. What these tell opens one after the other: a
/// dialog by <see cref="MessageBox"/>, a screen by <see cref="Menu.Announce"/>.
/// </summary>
static class MenuStart
{
    static readonly Action[] steps =
    [
        ReturnToMap.Run,
        Profile.CheckDay,

        // The second forgets that a mission could not be loaded.
        MenuMainTrialFailed.Run,
        MissionReturned.Run,
        MissionExperience.Run,
        RewardBox.TellGranted,

        // The second forgets what the mission has brought.
        MessageBoxHalloween.Run,
        MissionNews.Run,
        RateController.Run,
        SaleStart.Run,
        DailyOfferStart.Run,
        AdvertStart.Run,
        LoadAdverts.Run,
        TutorialStart.Run,
        ShareManager.GetData,
        MenuScoreController.Run,
    ];

    public static void Run() => Array.ForEach(steps, static step => step());
}
