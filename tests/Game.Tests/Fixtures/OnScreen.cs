namespace Linxi.Game.Tests;

/// <summary>Access to the HUD for tests.</summary>
static class OnScreen
{
    public static GameMenu Hud => GameMenu.INSTANCE!;

    public static string[] Bubbles => [.. Hud.talkController.Owner.GetAllBelow<Label>().Select(label => label.Text)];
}
