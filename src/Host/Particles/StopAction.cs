namespace Linxi.Host;

/// <summary>The action on an effect's object when the effect has finished.</summary>
public enum StopAction { None, Deactivate, Destroy }

static class StopActions
{
    /// <summary>Applies the action. A pooled object is never destroyed but returned to its pool.</summary>
    public static void Apply(this StopAction action, SceneObject effect)
    {
        if (action == StopAction.None) return;
        if (action == StopAction.Deactivate || effect.Get<EffectPool.Pooled>() != null) effect.Active = false;
        else effect.Destroy();
    }
}
