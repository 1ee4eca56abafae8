namespace Linxi.Game;

/// <summary>The glow of the muzzle flash over the HUD.</summary>
public sealed class GameGunUIProjector : Component
{
    const float MaxTime = 0.2f;

    public Widget sprite;

    float timer;

    public void Show(float time)
    {
        Owner.Active = true;
        timer = time;
        Glow();
    }

    protected override void Step()
    {
        timer -= Time.RealDelta;
        Glow();
        if (timer <= 0) Owner.Active = false;
    }

    void Glow() => sprite.Alpha = Math.Clamp(timer / MaxTime, 0, 1);
}
