namespace Linxi.Game;

/// <summary>Shows the boss with his name, from a little before him, and finishes when the hero has the view again.</summary>
public sealed class BossEntranceNode : LogicNode
{
    const float BlackSeconds = 0.4f;

    // Fractions of his size: from low before him up to his face.
    static readonly Vector3 From = new(0.1f, 0.1f, 2.4f), To = new(0.7f, 0.5f, 1.6f);

    /// <summary>The word key of the boss's name.</summary>
    public string showWord = "";
    public float duration = 4;

    /// <summary>The point at which the camera looks, in the boss's space; 0 looks at his upper half.</summary>
    public Vector3 focusCenter;

    protected override string? Mistake =>
        WordResources.GetWord(showWord) == "" ? $"there is no word \"{showWord}\"" : base.Mistake;

    protected override void Created() => ScreenEffect.INSTANCE?.Prepare(CEffect.LookAnother);

    protected override void OnUpdateStart()
    {
        if (LogicRoot.bossInstance is not Component boss) DoFinish();
        else CameraFocus.INSTANCE!.CameraLook(boss.Owner, CameraFocusStyle.CUSTOM_POSITION_PERCENT,
            WordResources.GetWord(showWord),
            fendAction: DoFinish, fromV3: From, toV3: To, focusCenter: focusCenter, duration: duration, showTime: BlackSeconds);
    }
}
