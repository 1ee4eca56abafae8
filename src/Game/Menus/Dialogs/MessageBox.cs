namespace Linxi.Game;

/// <summary>The messages of the game's own screens, by their tags.</summary>
public static class MessageBox
{
    public const int TAG_ADVANCE_MESSAGE1 = 180, TAG_LOAD_FAILED = 181;

    public static void Show(int tag, Action? onProceed = null) =>
        Box.Tell(tag == TAG_LOAD_FAILED ? "box_load_failed" : "box_age", retry: onProceed);
}
