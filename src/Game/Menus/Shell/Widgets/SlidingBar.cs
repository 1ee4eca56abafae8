namespace Linxi.Game;

/// <summary>Slides its object in from beyond the window's edge when it is enabled, and out again with its page.</summary>
public sealed class SlidingBar : Component
{
    const float Seconds = 0.3f;

    /// <summary>The offset from which the object slides in.</summary>
    public Vector2 from;

    // An anchor moves the object, too, so only the difference is applied.
    Vector2 offset;
    float away = 1;
    bool isHiding;

    public void Show()
    {
        isHiding = false;
        Owner.Active = true;
    }

    public void Hide() => isHiding = true;

    protected override void Enabled() => MoveAway(1);

    protected override void Step()
    {
        float target = isHiding ? 1 : 0;
        if (away != target) MoveAway(Geometry.MoveTowards(away, target, Time.RealDelta / Seconds));
        if (isHiding && away == 1) Owner.Active = false;
    }

    void MoveAway(float to)
    {
        away = to;
        var next = from * away * away;
        Owner.LocalPosition += new Vector3(next - offset, 0);
        offset = next;
    }
}
