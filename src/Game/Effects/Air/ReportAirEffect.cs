namespace Linxi.Game;

/// <summary>
/// Switches on the renderer on its object while the air camera can see it, and notifies the screen effects. In a scene without
/// them the renderer stays off.
/// </summary>
public sealed class ReportAirEffect : Component, IPreloadsGraphics
{
    // Nothing can hide an object that is nearer: it hangs in front of the eye.
    const float HidingDistance = 3;

    static LayerMask Walls => LayerMask.Of("Scene");

    public bool ignoreTimeScale;

    /// <summary>The distance beyond which the effect is off, since nobody would notice it.</summary>
    public float farthest = float.MaxValue;

    MeshRenderer render = null!;

    void IPreloadsGraphics.PreloadGraphics()
    {
        var shown = Owner.Require<MeshRenderer>();
        shown.On = false;
        if (shown.SharedMaterial is { } material) Graphics.WarmUp(material, shown.Mesh);
    }

    protected override void Created() => render = Owner.Require<MeshRenderer>();

    protected override void Step()
    {
        render.On = ScreenEffect.INSTANCE is { } stack && stack.SeesAir(render.Bounds) && IsInSight(stack.airEffectCamera);
        if (!render.On) return;
        ScreenEffect.INSTANCE!.isAirObjectOn = true;
        render.Material.SetFloat("_OUT_TIME", ignoreTimeScale ? (float)Time.Real : Time.InScene);
    }

    bool IsInSight(Camera eye)
    {
        // The middle of a long line may be hidden while its end is near.
        var (from, bounds) = (eye.Owner.Position, render.Bounds);
        var toNearest = Vector3.Clamp(from, bounds.Min, bounds.Max) - from;
        float distance = toNearest.Length();
        return distance < HidingDistance
            || distance < farthest && Physics.Raycast(eye.Owner.Position, toNearest / distance, distance, Walls) == null;
    }
}
