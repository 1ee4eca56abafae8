namespace Linxi.Game;

/// <summary>The parent of the level's pooled effects, a root object so that nothing moves them.</summary>
public sealed class GameEffectRoot : Component
{
    public static GameEffectRoot? INSTANCE { get => field.Alive(); private set; }

    public SceneObject rootTrans => Owner;

    protected override void Created()
    {
        INSTANCE = this;
        Owner.SetParent(null, keepWorldPose: true);
    }
}
