namespace Linxi.Game.Tests;

/// <summary>A player of the menus, who waits for what follows each press.</summary>
static class MenuPlayer
{
    const float Seconds = 0.5f;

    public static void Press(HeadlessRun run, Key key)
    {
        run.Tap(key);
        run.Play(Seconds);
    }

    public static void Click(HeadlessRun run, string name)
    {
        run.Click(name);
        run.Play(Seconds);
    }
}
