namespace Linxi.Game;

/// <summary>Now and then offers a video beside Continue, which pays the mission's coins once more.</summary>
public sealed class DoublingOffer : Component
{
    const int DoublingsPerDay = 10;
    const float Chance = 0.5f;

    public Button doubleButton;
    public Grid buttons;

    int coins;
    GameMenuEndPanel? panel;

    /// <param name="shownBy">The panel that shows the doubled coins.</param>
    public void Prepare(MissionResult result, MissionRewards rewards, GameMenuEndPanel shownBy)
    {
        panel = shownBy;
        if (result is not { IsDlc: false, Kind: CMissionName.MainLine or CMissionName.MoneyEasy }) return;
        bool canShowVideoMulti = Profile.multiVideoCount < DoublingsPerDay && Rng.Gameplay.Value > Chance;
        if (canShowVideoMulti || Constants.DebugMulti) coins = rewards.Total;
    }

    public void ClickVideo()
    {
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/button2");
        if (Constants.DebugMulti) Double();
        else VideoController.Watch(VideoController.MultiReward, Double);
    }

    protected override void Enabled()
    {
        doubleButton.Owner.Active = coins > 0 && (VideoLogic.Main.IsOffered || Constants.DebugMulti);
        buttons.Arrange();
    }

    void Double()
    {
        Profile.UpdateCash(coins);
        Profile.multiVideoCount++;
        Profile.UpdateVideoMulti();
        if (IsDestroyed) return;
        doubleButton.Owner.Active = false;
        buttons.Arrange();
        panel!.ShowCountDouble();
    }
}
