namespace Linxi.Host;

/// <summary>Turns its object between two sets of Euler angles, the shortest way.</summary>
public sealed class TweenRotation : ValueTween<Vector3>
{
    public Quaternion rotation { get => Owner.LocalRotation; set => Owner.LocalRotation = value; }
    public override Vector3 Value { get => Owner.LocalEuler; set => Owner.LocalEuler = value; }

    public static TweenRotation Begin(SceneObject go, float duration, Vector3 euler) => Begin<TweenRotation>(go, duration, euler);

    protected override Vector3 Interpolate(float factor) =>
        Quaternion.Slerp(Quaternion.FromEuler(from), Quaternion.FromEuler(to), Math.Clamp(factor, 0, 1)).Euler;
}
