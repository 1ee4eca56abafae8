namespace Linxi.Game;

/// <summary>
/// An off-screen indicator: an arrow around the crosshair that points to one enemy out of view. The Wolf King's shows through
/// walls, from any distance.
/// </summary>
public sealed class GameMenuEnemyDirectionView : Component
{
    const float MaxDist = 40, MinDist = 5, MinAngle = 55, EaseRate = 10, DepthsPerUnit = 100;

    public SceneObject rootTrans;
    public Sprite sprite;

    ZombieAbs? currentZombie;
    float angle;

    /// <summary>Degrees from the view direction, counter-clockwise from 0 to 360.</summary>
    public float targetAngle { get; private set; }

    /// <summary>The pitch of the way from the player's eye to the enemy's head.</summary>
    public float pitch { get; private set; }

    public float dist { get; private set; } = float.MaxValue;

    public static int Cross(Vector3 forward, Vector3 direction) => (forward.X * direction.Z).CompareTo(forward.Z * direction.X);

    public void SetZombie(ZombieAbs? zombie)
    {
        Measure(zombie);
        Owner.Active = targetAngle >= MinAngle;
        if (Owner.Active) Point(isWolf: zombie is ZombieWereWolf, isNew: zombie != currentZombie);
        currentZombie = Owner.Active ? zombie : null;
    }

    void Measure(ZombieAbs? zombie)
    {
        targetAngle = 0;
        dist = float.MaxValue;
        if (zombie is not { hp: > 0 } || HeroController.INSTANCE?.Owner.Position is not { } hero) return;
        if (GameCameraController.INSTANCE?.mainCameraTrans is not { } eye) return;

        var toZombie = (zombie.Owner.Position - hero).Flat;
        float length = toZombie.Length();
        // On the level, as the button turns: who looks up would otherwise be turned past the enemy.
        float offAxis = eye.Forward.Flat.AngleTo(toZombie);
        if (offAxis < MinAngle || !(zombie is ZombieWereWolf || length < MaxDist && IsExposed(zombie, eye.Position))) return;
        targetAngle = Cross(eye.Forward, toZombie) < 0 ? 360 - offAxis : offAxis;
        pitch = ((zombie.zombieHeadCollider?.Bounds.Center ?? zombie.Owner.Position) - eye.Position).Pitch;
        dist = length;
    }

    /// <summary>Whether the player would see the head or the trunk if he turned there.</summary>
    static bool IsExposed(ZombieAbs zombie, Vector3 eye) =>
        HasClearLine(eye, zombie.zombieHeadCollider) || HasClearLine(eye, zombie.zombieBodyCollider);

    static bool HasClearLine(Vector3 eye, Collider? part)
    {
        if (part == null) return false;
        var line = part.Bounds.Center - eye;
        return Physics.Raycast(eye, line, line.Length(), LayerMask.Of("Scene")) == null;
    }

    void Point(bool isWolf, bool isNew)
    {
        angle = isNew ? targetAngle : float.Lerp(angle, targetAngle, EaseRate * Time.RealDelta);
        float nearness = 1 - Math.Clamp((dist - MinDist) / (MaxDist - MinDist), 0, 1);
        sprite.Depth = (int)((MaxDist - dist) * DepthsPerUnit);
        sprite.Alpha = isWolf ? 1 : nearness * nearness;
        if (isNew) sprite.Image = isWolf ? "wolf_dir" : "enemy_dir";
        rootTrans.LocalEuler = new Vector3(0, 0, angle);
    }
}
