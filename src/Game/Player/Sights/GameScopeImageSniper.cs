namespace Linxi.Game;

/// <summary>A scope with a zoom dial.</summary>
public sealed class GameScopeImageSniper : GameScopeImage
{
    /// <summary>The distance of the dial's knob from the centre.</summary>
    public float regDist = 360;

    public GameScopeImageSniper() => scaleUp = 0.05f;

    public GameScopeRegulator? scopeReg { get; private set; }

    public void SetMaxZoom(float zoomRate) => scopeReg = GameScopeRegulator.Create(this, zoomRate, regDist);

    public override void Hide()
    {
        base.Hide();
        scopeReg?.enableControl = false;
    }
}
