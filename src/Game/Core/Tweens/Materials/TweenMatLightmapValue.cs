namespace Linxi.Game;

/// <summary>Changes how brightly scenery is lit.</summary>
public sealed class TweenMatLightmapValue() : MaterialTween("_LScale")
{
    public static TweenMatLightmapValue Begin(SceneObject go, float duration, float alpha) =>
        Begin<TweenMatLightmapValue>(go, duration, alpha);

    protected override void Enabled()
    {
        base.Enabled();
        LeaveIfMaterialLacksIt();
    }
}
