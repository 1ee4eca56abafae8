namespace Linxi.Game;

/// <summary>The hints follow the first mission. Whoever reaches the menu in another way gets none.</summary>
public sealed class TutorialStart : MenuStart
{
    public override int Order => 100;

    public override void Run()
    {
        Constants.isTutorial &= MissionReturn.isFromGame;
        if (Constants.isTutorial) Tutorial.Begin();
    }
}
