namespace Linxi.Game;

/// <summary>Pulses the alpha of its widget. All rewards that can be taken pulse in the same rhythm.</summary>
public sealed class Breath : Component
{
    const float Seconds = 1.7f;

    /// <summary>The lowest alpha, as a share of the widget's own.</summary>
    public float low = 0.4f;

    float alpha;

    Widget Widget => field ??= Owner.Require<Widget>();

    protected override void Created() => alpha = Widget.Alpha;

    protected override void Step()
    {
        double turn = Time.Real / Seconds % 1;
        Widget.Alpha = alpha * float.Lerp(1, low, 0.5f + 0.5f * MathF.Cos((float)turn * MathF.Tau));
    }
}
