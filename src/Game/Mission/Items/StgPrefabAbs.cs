namespace Linxi.Game;

/// <summary>A level object that a stage event spawns. It is shown once and reports when it has finished.</summary>
public abstract class StgPrefabAbs : Component
{
    /// <summary>Comma-separated parameters, whose meaning depends on the class.</summary>
    public string behaviour = "";

    /// <summary>Called when the object has finished, for which a blocking event waits.</summary>
    public Action? endDelegate { get; set; }

    /// <summary>Starts the zombie waves of the event that spawned this object, if it has any.</summary>
    public Action? notifyZombieBorn { get; set; }

    /// <summary>A new reader at the first field of <see cref="behaviour"/>.</summary>
    protected ParameterReader Parameters => new(behaviour);

    /// <summary>Called once, after the object has spawned. By default it finishes its event at once.</summary>
    public virtual void Show() => endDelegate?.Invoke();

    /// <summary>Finishes the event and removes the object.</summary>
    protected void FinishAndDestroy()
    {
        On = false;
        Owner.Destroy();
        endDelegate?.Invoke();
    }
}
