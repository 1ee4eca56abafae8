namespace Linxi.Game;

/// <summary>A scope with a dial for the zoom.</summary>
public sealed class GameScopeImageSniper : GameScopeImage
{
    /// <summary>How far from the middle the dial's knob runs.</summary>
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
