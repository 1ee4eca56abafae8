namespace Linxi.Game;

/// <summary>An arrow round the crosshair that points to one enemy out of view.</summary>
public sealed class GameMenuEnemyDirectionView : Component
{
    const float maxDist = 40, minDist = 5, minAngle = 55, EaseRate = 10, DepthsPerUnit = 100;

    public SceneObject rootTrans;
    public Sprite sprite;

    ZombieAbs? currentZombie;
    float angle;

    /// <summary>Degrees from the view's direction, counted to the left all the way round.</summary>
    public float targetAngle { get; private set; }

    public float dist { get; private set; } = float.MaxValue;

    public static int Cross(Vector3 forward, Vector3 direction) => (forward.X * direction.Z).CompareTo(forward.Z * direction.X);

    public void SetZombie(ZombieAbs? zombie)
    {
        Measure(zombie);
        Owner.Active = targetAngle >= minAngle;
        if (Owner.Active) Point(isNew: zombie != currentZombie);
        currentZombie = Owner.Active ? zombie : null;
    }

    void Measure(ZombieAbs? zombie)
    {
        (targetAngle, dist) = (0, float.MaxValue);
        if (zombie is not { hp: > 0 } || HeroController.INSTANCE?.Owner.Position is not { } hero) return;
        if (GameCameraController.INSTANCE?.mainCameraTrans is not { } eye) return;

        var way = (zombie.Owner.Position - hero).Flat;
        float length = way.Length();
        float offAxis = eye.Forward.AngleTo(way);
        if (length >= maxDist || offAxis < minAngle) return;
        if (Physics.Ray(hero with { Y = eye.Position.Y }, way.Normalized, length, LayerMask.Of("Scene")) != null) return;
        (targetAngle, dist) = (Cross(eye.Forward, way) < 0 ? 360 - offAxis : offAxis, length);
    }

    void Point(bool isNew)
    {
        angle = isNew ? targetAngle : float.Lerp(angle, targetAngle, EaseRate * Time.RealDelta);
        float nearness = 1 - Math.Clamp((dist - minDist) / (maxDist - minDist), 0, 1);
        sprite.Depth = (int)((maxDist - dist) * DepthsPerUnit);
        sprite.Alpha = nearness * nearness;
        rootTrans.LocalEuler = new Vector3(0, 0, angle);
    }
}
