namespace Linxi.Game;

/// <summary>
/// Shows its renderer to the camera of the air while that can see it, and has the screen effects take notice. In a scene without
/// them the renderer stays off.
/// </summary>
public sealed class ReportAirEffect : Component, IPreloadsGraphics
{
    // Whatever is nearer hangs in front of the eye.
    const float HidingDistance = 3;

    static LayerMask Walls => LayerMask.Of("Scene");

    public bool ignoreTimeScale;

    /// <summary>Beyond this distance nobody would notice, so it costs nothing.</summary>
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
        // Of a long line the middle may be hidden while its end is near.
        var (from, bounds) = (eye.Owner.Position, render.Bounds);
        var toNearest = Vector3.Clamp(from, bounds.Min, bounds.Max) - from;
        float distance = toNearest.Length();
        return distance < HidingDistance
            || distance < farthest && Physics.Raycast(eye.Owner.Position, toNearest / distance, distance, Walls) == null;
    }
}
