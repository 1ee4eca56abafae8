namespace Linxi.Game;

/// <summary>
/// Asks once how many stars the game deserves. Five lead to its page in the store, and earn a reward if the server said so when
/// the question came; fewer lead to the mail for feedback.
/// </summary>
public static class RateController
{
    const string Reward = "gold,20;cash,1000";
    const float LowRating = 4;

    static bool isRewarded;

    public static void Show()
    {
        isRewarded = MenuScoreController.isOn;
        new Box
        {
            Title = WordResources.GetWord("rate_ask"),
            Text = WordResources.GetWord(isRewarded ? "rate_ask_paid" : "rate_ask_text"),
            Panel = "Menu/Dialogs/Rate",
            Ok = WordResources.GetWord("rate_send"),
            Cancel = WordResources.GetWord("box_close"),
        }.Show();
    }

    /// <param name="msg">The number of stars. Anything else is ignored.</param>
    public static void RatingSubmit(string msg)
    {
        if (Values.NumberOrNull(msg) is not { } stars) return;
        bool isLow = stars <= LowRating, isPaid = !isLow && isRewarded && !Profile.isRated;
        Profile.isRated = true;
        Profile.UpdateBase();
        if (isPaid) GrantedRewards.Give(Reward);
        if (isLow) ShowFeedback();
        else Menu.INSTANCE?.Announce("rate");
    }

    public static void Run()
    {
        if (MissionReturn.asksForRating && !Profile.isRated) Show();
        MissionReturn.asksForRating = false;
    }

    static void ShowFeedback()
    {
        bool canWrite = ChinaConfigure.data.supportAddress != "";
        MessageBox.Show(MessageBox.TAG_RATE_LOW, count: canWrite ? 1 : 0, onOk: canWrite ? MailController.SendMail : null);
    }
}
