namespace Linxi.Host;

/// <summary>Keyboard and gamepad navigation. It reaches every control that a pointer could, including by scrolling.</summary>
public static class Focus
{
    // Prefers a control straight ahead to a nearer one off to the side.
    const float SidewaysPenalty = 3, StraightBonus = 0.25f, StraightWidth = 8;

    public static Control? Current
    {
        get;
        set
        {
            if (value == field) return;
            (var previous, field) = (field, value);
            new Listeners(previous?.Owner, null).Select(false);
            new Listeners(value?.Owner, null).Select(true);
        }
    }

    /// <summary>Whether the focus is highlighted, rather than the control under the mouse.</summary>
    public static bool IsVisible { get; private set; }

    internal static void OnPointerInput() => IsVisible = false;

    internal static void OnPress(Element? target)
    {
        OnPointerInput();
        if (target is TextBox { Usable: true } || Current is TextBox) Current = target as TextBox;
    }

    internal static void HandleKey(Key key)
    {
        switch (key)
        {
            case Key.Tab: Cycle(Input.IsDown(Key.Shift) ? -1 : 1); break;
            case Key.Left or Key.PadLeft: Move(-Vector2.UnitX); break;
            case Key.Right or Key.PadRight: Move(Vector2.UnitX); break;
            case Key.Up or Key.PadUp: Move(Vector2.UnitY); break;
            case Key.Down or Key.PadDown: Move(-Vector2.UnitY); break;
            case Key.PageUp: Page(-1); break;
            case Key.PageDown: Page(1); break;
            case Key.Enter or Key.Space or Key.PadSouth when Input.WentDown(key) && !Input.IsDown(Key.Alt): Click(); break;
            case Key.Escape when Current is TextBox: Current = null; break;
            case Key.Escape or Key.MouseBack or Key.PadEast when Input.WentDown(key): BackKey.Send(); break;
        }
    }

    static void Click()
    {
        if (Current is TextBox || IndexIn(ReachableControls()) < 0) return;
        var listeners = new Listeners(Current!.Owner, null);
        listeners.Press(true);
        listeners.Press(false);
        listeners.Click();
    }

    static void Cycle(int steps)
    {
        var all = ReachableControls();
        if (all.Count == 0) return;
        int index = IndexIn(all);
        MoveTo(all[index < 0 ? 0 : (index + steps + all.Count) % all.Count].Control);
    }

    static void Move(Vector2 direction)
    {
        var all = ReachableControls();
        if (IndexIn(all) is not (>= 0 and var index))
        {
            Cycle(1);
            return;
        }
        IsVisible = true;
        if (all[index].Control.HandleArrow(direction)) return;
        MoveTo(all
            .Select(other => (other.Control, Offset: other.Center - all[index].Center))
            .Where(other => Vector2.Dot(other.Offset, direction) > 1)
            .OrderBy(other => Cost(other.Offset, direction))
            .Select(other => other.Control)
            .FirstOrDefault(all[index].Control));
    }

    /// <summary>Scrolls the list that has the focus by its height. The focus stays where it is in the window.</summary>
    static void Page(int by)
    {
        if (ListOf(Current) is not { } list || ListOf(WidgetInput.HitTest(list.Center)) != list) return;
        var place = Current!.Center;
        list.Page(by);

        // A page may have nothing to focus on. Then the focus is out of sight, and the next page follows all the same.
        var shown = ReachableControls().FindAll(one => ListOf(one.Control) == list);
        if (shown.Count > 0) MoveTo(shown.MinBy(one => Vector2.DistanceSquared(one.Center, place)).Control);
    }

    static void MoveTo(Control control)
    {
        IsVisible = true;
        Current = control;
        ListOf(control)?.Reveal(control);
    }

    static float Cost(Vector2 offset, Vector2 direction)
    {
        float ahead = Vector2.Dot(offset, direction), sideways = Math.Abs(Vector2.Cross(offset, direction));
        return ahead * (sideways <= StraightWidth ? StraightBonus : 1) + SidewaysPenalty * sideways;
    }

    static int IndexIn(List<(Control Control, Vector2 Center)> all) => all.FindIndex(one => one.Control == Current);

    static DraggablePanel? ListOf(Element? element) => element?.Owner.GetAbove<DraggablePanel>();

    static List<(Control Control, Vector2 Center)> ReachableControls()
    {
        var usable = UICamera.Showing
            .SelectMany(camera => camera.Stack.Gather(camera).ToArray())
            .Where(entry => entry.Element is Control { Usable: true })
            .Select(entry => (Control: (Control)entry.Element, entry.Center))
            .ToList();

        // While the focus is in a list, its clipped rows are reachable too.
        var list = usable.Exists(one => one.Control == Current && IsReachable(one)) ? ListOf(Current) : null;
        return usable.FindAll(one => (list != null && ListOf(one.Control) == list) || IsReachable(one));

        static bool IsReachable((Control Control, Vector2 Center) one) =>
            WidgetInput.HitTest(one.Center, isGathered: true) == one.Control;
    }
}
