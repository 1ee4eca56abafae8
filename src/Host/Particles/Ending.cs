namespace Linxi.Host;

/// <summary>What becomes of an effect's object when the effect is over.</summary>
public enum Ending { Stay, SwitchOff, Destroy }

static class Endings
{
    /// <summary>An object that a pool has lent is never destroyed: the pool wants it back.</summary>
    public static void Apply(this Ending ending, SceneObject effect)
    {
        if (ending == Ending.Stay) return;
        if (ending == Ending.SwitchOff || effect.Get<EffectPool.Member>() != null) effect.Active = false;
        else effect.Destroy();
    }
}
