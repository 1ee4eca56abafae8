namespace Linxi.Game;

/// <summary>Starts the tutorial after the first mission. Whoever reaches the menu in another way gets none.</summary>
public static class TutorialStart
{
    public static void Run()
    {
        Constants.isTutorial &= MissionReturn.isFromGame;
        if (Constants.isTutorial) Tutorial.Begin();
    }
}
