namespace Linxi.Game;

/// <summary>
/// Lies over something in the menu until the player has done there what it asks, and passes that on. It holds the focus, so
/// that Enter does it too.
/// </summary>
public abstract class TutorialHint : Control
{
    /// <summary>Names of objects from the menu downwards, such as "MenuFirstpage/missions".</summary>
    public string target = "";

    /// <summary>The class of the screen on which it applies, for targets that are on several.</summary>
    public string screen = "";

    /// <summary>What the player is told.</summary>
    public string word = "";

    /// <summary>Centre, width and height of what is lit, relative to the target; left out, all of the target.</summary>
    public Vector4 lit;

    /// <summary>The least time for which it can be read.</summary>
    public float lastTime;

    SceneObject? found;
    float currentTimer;

    public bool IsDone => HasActed && currentTimer >= lastTime;

    public bool HasTarget => Target is { } there && there.Get<Control>() is not { Usable: false }
        && (screen == "" || Menu.INSTANCE?.Top?.GetType().Name == screen);

    /// <summary>Where the target is now, in units of the window.</summary>
    public Rect Place
    {
        get
        {
            var there = Target!;
            if (lit != default) return OnScreen(there, Rect.Around(new(lit.X, lit.Y), new(lit.Z, lit.W)));
            if (there.Get<Element>() is { } element) return OnScreen(there, element.Rect);
            var parts = there.GetAllBelow<Element>().Where(part => part.Owner.ActiveInScene);
            return parts.Select(part => OnScreen(part.Owner, part.Rect))
                .Aggregate(Rect.Empty, static (all, part) => all.Including(part.Min).Including(part.Max));
        }
    }

    protected abstract bool HasActed { get; }

    /// <summary>Null unless it is on the screen.</summary>
    SceneObject? Target => found is { ActiveInScene: true }
        ? found
        : found = target.Split('/').Aggregate(Menu.INSTANCE?.Owner,
            static (above, name) => above?.Tree().FirstOrDefault(below => below.ActiveInScene && below.Name == name));

    public override void BuildChildren()
    {
    }

    public override void OnPress(bool isDown)
    {
        base.OnPress(isDown);
        Pass(listener => listener.OnPress(isDown));
    }

    protected override void Step()
    {
        currentTimer += Time.RealDelta;
        var layer = Owner.GetAbove<UICamera>();
        if (!Boxes.TakeKeys && Focus.Current?.Owner.GetAbove<UICamera>() != layer) Focus.Current = this;
    }

    protected override void Disabled()
    {
        if (IsPressed) OnPress(false);
        base.Disabled();
    }

    /// <returns>False when the menu takes no input now.</returns>
    protected bool Pass(Action<IWidgetListener> input)
    {
        if (!Menu.isTouchable || !HasTarget) return false;
        foreach (var listener in Target!.Components.OfType<IWidgetListener>().ToList())
            input(listener);
        return true;
    }

    static Rect OnScreen(SceneObject space, Rect rect)
    {
        var canvas = space.GetAbove<UICamera>()!.Owner;
        Vector2 Corner(Vector2 point) => canvas.ToLocal(space.ToWorld(new(point, 0))).AsVector2();
        return new(Corner(rect.Min), Corner(rect.Max));
    }
}
