namespace Linxi.Game;

/// <summary>A spent case: it tumbles through the air for a second and is then used again.</summary>
public sealed class GameWeaponShell : Component
{
    const float gravity = -15;
    const float FlightTime = 1;

    static readonly List<GameWeaponShell> nutShells = [];

    Vector3 speed, rotSpeed;
    float timer;
    string template = "";

    public static void Show(SceneObject parent, float startSpeed, string template)
    {
        if (Take(template) is not { } shell) return;
        (shell.Owner.Position, shell.Owner.Rotation) = (parent.Position, parent.Rotation);
        shell.Owner.LocalScale = parent.LocalScale;
        shell.timer = 0;
        shell.rotSpeed = Rng.Looks.InsideBox(new Vector3(2000));
        shell.speed = parent.Forward * startSpeed + Rng.Looks.InsideBox(new Vector3(0.2f));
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
