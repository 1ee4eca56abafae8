/*
 * Drives one ScreenEffect from buttons and arrow keys. Change moves the choice and requests the
 * effect, while Step reads back which effect is current. The name and action buttons are therefore
 * rebuilt from the effect that really runs, also after a pop or a change made elsewhere. While the
 * depth effect is current, Step also keeps moving the focus.
 */
namespace Linxi.Game;

/// <summary>
/// The scene "_effects": steps through all screen effects over a live street. The arrow keys do the same as the buttons.
/// </summary>
public sealed class ScreenGUIScript : Component
{
    const float StepExitTime = 1, RefocusSeconds = 2, FarFocus = 36, FocusRange = 5;

    /// <summary>The effect that the buttons have chosen.</summary>
    public CEffect changedEffect;
    public float exitDuration = 0.1f, enterTimeScale = 1;

    public ScreenEffect screenEffect;
    public Camera eye;
    public Label nameLabel;
    public Grid actions;
    public SceneObject actionTemplate;

    /// <summary>
    /// Starts at the full interval, so the first step under the depth effect refocuses without a
    /// wait.
    /// </summary>
    float sinceRefocus = RefocusSeconds;
    bool isFocusNear;
    AbsEffect? listed;

    public void ChangeEffect() => screenEffect.ChangeEffect(changedEffect, exitDuration, enterTimeScale);

    public void ChangePreEffect() => Change(-1);

    public void ChangeNextEffect() => Change(1);

    public void Pop() => screenEffect.PopEffect(screenEffect.PeekEffect);

    /// <summary>
    /// Cycles through four values: 3 becomes (3 + 1) % 4 = 0.
    /// </summary>
    public void DoQuality() => screenEffect.ChangeQuality((ScreenQuality)(((int)screenEffect.quality + 1) % 4));

    protected override void Started()
    {
        screenEffect.targetQuality = ScreenQuality.High;
        screenEffect.autoDisable = false;
        screenEffect.IncludeCamera(eye);
    }

    protected override void Step()
    {
        if (Input.WentDown(Key.Right)) ChangeNextEffect();
        if (Input.WentDown(Key.Left)) ChangePreEffect();
        if (screenEffect.currentEffect.type == CEffect.ScreenDepth) Refocus();
        if (screenEffect.currentEffect != listed) List(screenEffect.currentEffect);
    }

    void Change(int step)
    {
        // Adding EffectNum keeps the remainder from going negative: a step of -1 from 0 gives
        // EffectNum - 1.
        changedEffect = (CEffect)(((int)changedEffect + step + ScreenEffect.EffectNum) % ScreenEffect.EffectNum);
        screenEffect.ChangeEffect(changedEffect, StepExitTime);
    }

    void Refocus()
    {
        sinceRefocus += Time.Delta;
        if (sinceRefocus <= RefocusSeconds) return;
        sinceRefocus = 0;
        // Alternates between a point 36 ahead, which comes first, and the eye's own position.
        var point = eye.Owner.Position + eye.Owner.Forward * (isFocusNear ? 0 : FarFocus);
        isFocusNear = !isFocusNear;
        screenEffect.FocusPosition(point, duration: 1, FocusRange);
    }

    void List(AbsEffect effect)
    {
        listed = effect;
        nameLabel.Text = $"{effect.type}:{(int)effect.type}";
        ActionButtons.Fill(actions, actionTemplate, effect.DebugActions);
    }
}
