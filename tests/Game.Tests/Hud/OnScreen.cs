namespace Linxi.Game.Tests;

/// <summary>What the tests of the HUD look at.</summary>
static class OnScreen
{
    public static GameMenu Hud => GameMenu.INSTANCE!;

    public static string[] Bubbles => [.. Hud.talkController.Owner.GetAllBelow<Label>().Select(label => label.Text)];
}
