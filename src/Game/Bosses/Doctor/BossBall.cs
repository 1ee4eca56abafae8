/*
 * Drives one number, amp, which Step changes and writes to the material. Show switches the object
 * on and starts from 0; Hide makes Step shrink it to 0, switch the object off and call the given
 * action.
 */
namespace Linxi.Game;

/// <summary>A ball of light that swells, and pulses until it is let go.</summary>
public sealed class BossBall : Component
{
    const float MaxAmp = 3, MinAmp = 1.2f, SwellRate = 2, SinkRate = 1, MinHideSpeed = 0.1f, MaxHideSpeed = 10;

    public MeshRenderer meshRender;

    float amp, hideSpeed;
    bool isIncreate, isHiding;
    Action? dismissAction;

    public void Show()
    {
        Owner.Active = true;
        (amp, isIncreate, isHiding) = (0, true, false);
        Write();
    }

    /// <param name="act">Called when the ball has gone out.</param>
    public void Hide(Action? act = null, float fhideSpeed = 4)
    {
        (isHiding, dismissAction) = (true, act);
        // The lower bound keeps the ball shrinking even if 0 or a negative speed is passed.
        hideSpeed = Math.Clamp(fhideSpeed, MinHideSpeed, MaxHideSpeed);
    }

    protected override void Step()
    {
        if (isHiding) Dwindle();
        else Pulse();
        Write();
    }

    void Pulse()
    {
        amp = isIncreate ? Math.Min(amp + SwellRate * Time.Delta, MaxAmp) : Math.Max(amp - SinkRate * Time.Delta, MinAmp);
        // The exact comparison works because Min and Max return the bound itself. It swells from 0
        // to 3 in 1.5 seconds, then sinks to 1.2 in 1.8.
        if (amp is MaxAmp or MinAmp) isIncreate = amp == MinAmp;
    }

    void Dwindle()
    {
        amp = Math.Max(amp - hideSpeed * Time.Delta, 0);
        if (amp > 0) return;
        Owner.Active = false;
        dismissAction?.Invoke();
    }

    void Write() => meshRender.Material.SetFloat("_Amp", amp);
}
