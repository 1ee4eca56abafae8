namespace Linxi.Game;

/// <summary>An ejected case, which tumbles through the air.</summary>
public sealed class GameWeaponShell : Component
{
    const float Gravity = -15;
    const float FlightTime = 1;
    const float MaxSpin = 2000, SpeedJitter = 0.2f;

    Vector3 speed, rotSpeed;
    float timer;

    public static void Show(SceneObject parent, float startSpeed, string template)
    {
        if (EffectPools.Show(template, parent.Position, parent.Rotation)?.Get<GameWeaponShell>() is not { } shell) return;
        shell.Owner.LocalScale = parent.LocalScale;
        shell.timer = 0;
        shell.rotSpeed = Rng.Cosmetic.InsideBox(new Vector3(MaxSpin));
        shell.speed = parent.Forward * startSpeed + Rng.Cosmetic.InsideBox(new Vector3(SpeedJitter));
    }

    protected override void Step()
    {
        float seconds = CommonTools.SlowTimeScale * Time.RealDelta;
        Owner.Position += speed * seconds;
        Owner.Rotation = Quaternion.FromEuler(rotSpeed * seconds) * Owner.Rotation;
        speed.Y += Gravity * seconds;
        timer += seconds;
        if (timer >= FlightTime) Owner.Active = false;
    }
}
