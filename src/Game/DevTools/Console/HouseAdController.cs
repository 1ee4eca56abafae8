namespace Linxi.Game;

/// <summary>
/// The testers' overlay: a note that they leave no records, the <see cref="DevConsole"/>, and a button that wins the mission
/// as often as a gift code has granted it.
/// </summary>
public sealed class HouseAdController : Component
{
    public SceneObject screen, recordsObj;
    public Button finishButton;

    HeroController? finished;
    bool hasConsole;

    bool CanFinish => Profile.finishRightNowCount > 0
        && HeroController.INSTANCE is { IsPlaying: true } hero && hero != finished;

    public void FinishClick()
    {
        if (!CanFinish) return;
        Profile.finishRightNowCount--;
        Profile.UpdateBase();
        finished = HeroController.INSTANCE;
        finished!.MissionCompleted();
    }

    protected override void Step()
    {
        bool canFinish = CanFinish;
        recordsObj.Active = Profile.isUserTester;
        finishButton.Owner.Active = canFinish;
        screen.Active = Profile.isUserTester || canFinish;
        if (canFinish) finishButton.Label!.Text = WordResources.Format("tester_finish", Profile.finishRightNowCount);
        if (hasConsole || !(Profile.isUserTester || Profile.isUserLoger)) return;
        hasConsole = true;
        DevConsole.Show();
    }
}
