namespace Linxi.Game;

/// <summary>An ejected case: it tumbles through the air and returns to its pool.</summary>
public sealed class GameWeaponShell : Component
{
    const float gravity = -15;
    const float FlightTime = 1;
    const float MaxSpin = 2000, SpeedJitter = 0.2f;

    static readonly List<GameWeaponShell> nutShells = [];

    Vector3 speed, rotSpeed;
    float timer;
    string template = "";

    public static void Show(SceneObject parent, float startSpeed, string template)
    {
        if (Take(template) is not { } shell) return;
        shell.Owner.Position = parent.Position;
        shell.Owner.Rotation = parent.Rotation;
        shell.Owner.LocalScale = parent.LocalScale;
        shell.timer = 0;
        shell.rotSpeed = Rng.Cosmetic.InsideBox(new Vector3(MaxSpin));
        shell.speed = parent.Forward * startSpeed + Rng.Cosmetic.InsideBox(new Vector3(SpeedJitter));
        shell.Owner.Active = true;
    }

    protected override void Step()
    {
        float seconds = CommonTools.SlowTimeScale * Time.RealDelta;
        Owner.Position += speed * seconds;
        Owner.Rotation = Quaternion.FromEuler(rotSpeed * seconds) * Owner.Rotation;
        speed.Y += gravity * seconds;
        timer += seconds;
        if (timer < FlightTime) return;
        Owner.Active = false;
        nutShells.Add(this);
    }

    protected override void Destroyed() => nutShells.Remove(this);

    static GameWeaponShell? Take(string template)
    {
        foreach (var idle in nutShells)
        {
            if (idle.template != template) continue;
            nutShells.Remove(idle);
            return idle;
        }
        var made = PrefabResources.Get(template)?.Copy().Get<GameWeaponShell>();
        made?.template = template;
        return made;
    }
}
