namespace Linxi.Game;

/// <summary>
/// A hint that lies over a control of the menu until the player has used it, and passes the input on. It holds the focus, so that
/// Enter works, too.
/// </summary>
public abstract class TutorialHint : Control
{
    /// <summary>The path from the menu to the target, such as "MenuFirstpage/missions".</summary>
    public string target = "";

    /// <summary>The class of the screen on which the hint applies, for targets that are on several.</summary>
    public string screen = "";

    /// <summary>The key of the hint's text in the word table.</summary>
    public string word = "";

    /// <summary>Centre, width and height of the lit area, relative to the target. By default, it is the whole target.</summary>
    public Vector4 lit;

    /// <summary>The shortest time for which the hint is shown, in seconds.</summary>
    public float lastTime;

    SceneObject? found;
    float currentTimer;

    public bool IsDone => HasActed && currentTimer >= lastTime;

    public bool HasTarget => Target is { } there && there.Get<Control>() is not { Usable: false }
        && (screen == "" || Menu.INSTANCE?.Top?.GetType().Name == screen);

    /// <summary>The lit area, in units of the window.</summary>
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

    /// <summary>The target, or null while it isn't on the screen.</summary>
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

    /// <returns>False if the menu takes no input now.</returns>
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
