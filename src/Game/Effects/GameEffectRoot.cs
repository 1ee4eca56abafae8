namespace Linxi.Game;

/// <summary>The parent of the level's pooled effects. It stands at the top, so that they stay where they are.</summary>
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
