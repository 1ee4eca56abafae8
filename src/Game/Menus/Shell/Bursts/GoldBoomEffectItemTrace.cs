namespace Linxi.Game;

/// <summary>An icon that is thrown up, turns in the air and flies to its target.</summary>
public sealed class GoldBoomEffectItemTrace : GoldBoomEffectItem
{
    // Without the drag, an icon would circle its target.
    const float SidewaysDrag = 8;

    public float acc = 5200;
    public Vector2 targetPos;

    float freeSeconds;

    protected override void Started()
    {
        base.Started();
        speed.Y = Chance.Range(500f, 900);
        freeSeconds = Chance.Range(0.35f, 0.6f);
    }

    protected override void Move(float seconds)
    {
        if (Age > freeSeconds) Home(seconds);
        base.Move(seconds);
    }

    void Home(float seconds)
    {
        fallAcc = 0;
        var toTarget = targetPos - Owner.LocalPosition.AsVector2();
        var direction = Vector2.Normalize(toTarget);
        var ahead = direction * Vector2.Dot(speed, direction);
        speed = ahead + (speed - ahead) * (1 - SidewaysDrag * seconds) + direction * acc * seconds;
        if (toTarget.Length() <= speed.Length() * seconds) Owner.Destroy();
    }
}
