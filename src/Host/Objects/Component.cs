using System.Collections;

namespace Linxi.Host;

/// <summary>One piece of an object's behaviour. An error in one of its hooks is logged, and the step goes on.</summary>
public abstract class Component
{
    bool isCreated, isStarted, hasEnded;

    public SceneObject Owner { get; internal set; } = null!;

    /// <summary>The component's own switch. The component runs while this is on and its object is active.</summary>
    public bool On
    {
        get;
        set { field = value; Refresh(); }
    } = true;

    /// <summary>Whether the component is between <see cref="Enabled"/> and <see cref="Disabled"/>.</summary>
    public bool IsRunning { get; private set; }

    public bool IsDestroyed => hasEnded || Owner.IsDestroyed;

    /// <summary>Called once, when the object is active in a scene for the first time.</summary>
    protected virtual void Created() { }

    protected virtual void Enabled() { }

    /// <summary>Called once, at the beginning of the next step that finds the component running.</summary>
    protected virtual void Started() { }

    protected virtual void Step() { }

    /// <summary>Called after the animation of the step, on objects with a state machine.</summary>
    protected virtual void Moved() { }

    protected virtual void LateStep() { }

    protected virtual void Disabled() { }

    /// <summary>Called once at the end, if <see cref="Created"/> was called.</summary>
    protected virtual void Destroyed() { }

    /// <summary>
    /// Starts a coroutine, which runs up to its first yield now and resumes in later steps. <see
    /// cref="Wait"/> lists what it can yield.
    /// </summary>
    public Coroutine StartCoroutine(IEnumerator body) => CoroutineScheduler.Start(this, body);

    public void Stop(Coroutine? coroutine) => coroutine?.End();

    public void StopAll() => CoroutineScheduler.StopAll(this);

    /// <summary>Removes this component, not its object, at the end of the step.</summary>
    public void Destroy() => Scene.DestroyLater(this);

    internal void DestroyNow()
    {
        End();
        Owner.Remove(this);
    }

    internal void Create()
    {
        if (isCreated || hasEnded || !Owner.ActiveInScene) return;
        isCreated = true;
        Hooks.Register(this);
        Invoke(Hook.Created);
    }

    internal void Refresh()
    {
        bool runs = isCreated && On && !hasEnded && Owner.ActiveInScene;
        if (runs == IsRunning) return;
        IsRunning = runs;
        if (runs && !isStarted) Hooks.AwaitStart(this);
        Invoke(runs ? Hook.Enabled : Hook.Disabled);
    }

    internal void Start()
    {
        if (isStarted || !IsRunning) return;
        isStarted = true;
        Invoke(Hook.Started);
    }

    internal void Call(Hook hook)
    {
        if (IsRunning && isStarted) Invoke(hook);
    }

    internal void End()
    {
        if (hasEnded) return;
        hasEnded = true;
        Refresh();
        if (!isCreated) return;
        Hooks.NoteEnded();
        Invoke(Hook.Destroyed);
    }

    void Invoke(Hook hook)
    {
        try
        {
            switch (hook)
            {
                case Hook.Step: Step(); break;
                case Hook.Moved: Moved(); break;
                case Hook.LateStep: LateStep(); break;
                case Hook.Created: Created(); break;
                case Hook.Enabled: Enabled(); break;
                case Hook.Started: Started(); break;
                case Hook.Disabled: Disabled(); break;
                case Hook.Destroyed: Destroyed(); break;
            }
        }
        catch (Exception error)
        {
            Log.Error(this, error);
        }
    }

    public override string ToString() => $"{GetType().Name} on {Owner}";
}
