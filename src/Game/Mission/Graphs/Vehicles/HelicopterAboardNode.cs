namespace Linxi.Game;

/// <summary>Shows the helicopter from all sides, and seats the hero in its door.</summary>
public sealed class HelicopterAboardNode : HelicopterNode
{
    /// <summary>The seconds of the camera shot, and of the black screen before and after it.</summary>
    public float duration = 4, showTime = 0.4f;

    /// <summary>The word key of the caption.</summary>
    public string showWord = "";

    /// <summary>Whether the shot freezes at its end until the player clicks.</summary>
    public bool isPause;

    protected override string? Mistake =>
        showWord != "" && WordResources.GetWord(showWord) == "" ? $"there is no word \"{showWord}\"" : base.Mistake;

    protected override void Created() => ScreenEffect.INSTANCE?.Prepare(CEffect.LookAnother);

    protected override void Use(Helicopter helicopter) => CameraFocus.INSTANCE!.CameraLook(
        helicopter.Owner, CameraFocusStyle.ROTATE, WordResources.GetWord(showWord), isPause, () => Board(helicopter),
        Vector3.Zero, Vector3.Zero, helicopter.focusCenter.LocalPosition, CEffect.ScreenNoise1, duration, showTime);

    void Board(Helicopter helicopter)
    {
        if (!isActive) return;
        helicopter.MoveHero();
        DoFinish();
    }
}
