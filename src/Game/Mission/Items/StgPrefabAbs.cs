namespace Linxi.Game;

/// <summary>A thing that a stage event places: it is given its text, is shown once, and says when its job is done.</summary>
public abstract class StgPrefabAbs : Component
{
    /// <summary>The parameters, in the format of the class.</summary>
    public string behaviour = "";

    /// <summary>A blocking event waits for this.</summary>
    public Action? endDelegate { get; set; }

    /// <summary>Releases the waves of the event that placed this object, if it has any.</summary>
    public Action? notifyZombieBorn { get; set; }

    /// <summary>The fields of <see cref="behaviour"/>, from the first one on.</summary>
    protected BehaviourText Fields => new(behaviour);

    /// <summary>Most objects only have to appear, so their event goes on at once.</summary>
    public virtual void Show() => endDelegate?.Invoke();

    /// <summary>For objects whose job takes time and who have nothing to do afterwards.</summary>
    protected void EndAndVanish()
    {
        On = false;
        Owner.Destroy();
        endDelegate?.Invoke();
    }
}
