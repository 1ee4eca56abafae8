namespace Linxi.Game;

/// <summary>
/// The steps that run each time the menu starts, such as paying what a mission has earned. What they show opens one after the
/// other: a dialog by <see cref="MessageBox"/>, a screen by <see cref="Menu.Announce"/>.
/// </summary>
static class MenuStart
{
    static readonly Action[] steps =
    [
        ReturnToMap.Run,
        Profile.CheckDay,

        // MissionReturned clears the failure that MenuMainTrialFailed reads.
        MenuMainTrialFailed.Run,
        MissionReturned.Run,
        MissionExperience.Run,
        RewardBox.TellGranted,

        // MissionNews clears the results that MessageBoxHalloween reads.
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
