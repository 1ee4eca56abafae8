namespace Linxi.Game;

/// <summary>A helicopter that graphs fly from place to place, with a seat for the hero in its open door.</summary>
public sealed partial class Helicopter : StgPrefabAbs
{
    public enum STATE { Stay, Move }

    const float RotorSpeed = 400;

    // The spring that pulls the sway back in each step. Nothing damps it, so the body never hangs still.
    static readonly Vector3 DampRotationK = new(0.05f, 0, 0.1f);
    const float DampPositionK = 0.01f;

    public SceneObject propellor, propellorSmall;

    /// <summary>The part that sways, with all that hangs on it.</summary>
    public SceneObject dampNode;

    public HeroSeat heroPosition;

    /// <summary>The point that a camera looks at when it shows the helicopter.</summary>
    public SceneObject focusCenter;

    Vector3 dampRotation, dampRotationSpeed = new(0.5f, 0, 1.5f);
    Vector3 dampPosition, dampPositionSpeed = new(0.25f, 0.5f, 0.25f);

    /// <summary>The position without the sway.</summary>
    public Vector3 position { get; private set; }

    /// <summary>The pitch, heading and bank in degrees, without the sway.</summary>
    public Vector3 rotation { get; private set; }

    public void MoveHero() => heroPosition.Take();

    protected override void Created() => (position, rotation) = (Owner.Position, Owner.Euler);

    protected override void Step()
    {
        foreach (var rotor in (ReadOnlySpan<SceneObject>)[propellor, propellorSmall])
            rotor.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, RotorSpeed * Geometry.ToRadians * Time.Delta);
        if (state == STATE.Move) FlyOn();
        else Hover();
        (Owner.Position, Owner.Euler) = (position, rotation);
        UpdateDampRotation();
    }

    // The spring works in whole steps, so in slow motion the body would drift off.
    void UpdateDampRotation()
    {
        if (Math.Abs(Time.Speed - 1) > 0.01f) return;
        dampRotation += dampRotationSpeed * Time.Delta;
        dampRotationSpeed -= dampRotation * DampRotationK;
        dampPosition += dampPositionSpeed * Time.Delta;
        dampPositionSpeed -= dampPosition * DampPositionK;
        (dampNode.LocalEuler, dampNode.LocalPosition) = (dampRotation, dampPosition);
    }
}
