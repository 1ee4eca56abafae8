/*
 * Moves a focus among the controls on screen by keys, and clicks the one that has it. Take turns
 * each key into a step, a move, a click or a call to BackKey. The first three ask Reachable anew
 * each time, so controls that were covered or switched off since drop out. Current tells the old
 * and new control of a change, and Shows turns on with key steering and off with the pointer.
 */
namespace Linxi.Host;

/// <summary>The keyboard's way through a screen. It reaches what a pointer could reach too, scrolling included.</summary>
public static class Focus
{
    // A control straight ahead is preferred to a nearer one off to the side.
    const float SidewaysCost = 3;

    public static Control? Current
    {
        get;
        set
        {
            if (value == field) return;
            (var before, field) = (field, value);
            new Listeners(before?.Owner, null).Select(false);
            new Listeners(value?.Owner, null).Select(true);
        }
    }

    /// <summary>While the player steers by keys the focus is lit up, and not what the resting mouse points at.</summary>
    public static bool Shows { get; private set; }

    internal static void NotePointer() => Shows = false;

    internal static void NotePress(Element? target)
    {
        NotePointer();
        // A press on something other than a text box takes the focus from a text box, but leaves
        // it on any other control.
        if (target is TextBox { Usable: true } || Current is TextBox) Current = target as TextBox;
    }

    internal static void Take(Key key)
    {
        switch (key)
        {
            case Key.Tab: Cycle(Input.IsDown(Key.Shift) ? -1 : 1); break;
            case Key.Left or Key.PadLeft: Move(-Vector2.UnitX); break;
            case Key.Right or Key.PadRight: Move(Vector2.UnitX); break;
            case Key.Up or Key.PadUp: Move(Vector2.UnitY); break;
            case Key.Down or Key.PadDown: Move(-Vector2.UnitY); break;
            // The Alt condition holds for all three keys.
            case Key.Enter or Key.Space or Key.PadSouth when !Input.IsDown(Key.Alt): Click(); break;
            // This must stand before the next case: the first Escape only leaves the text box, and
            // another one goes back.
            case Key.Escape when Current is TextBox: Current = null; break;
            case Key.Escape or Key.MouseBack or Key.PadEast: BackKey.Send(); break;
        }
    }

    static void Click()
    {
        // An index of 0 or more also proves that Current is not null. The list is left out below,
        // so a click by key doesn't stop its gliding.
        if (Current is TextBox || IndexIn(Reachable()) < 0) return;
        var listeners = new Listeners(Current!.Owner, null);
        listeners.Press(true);
        listeners.Press(false);
        listeners.Click();
    }

    static void Cycle(int steps)
    {
        var all = Reachable();
        if (all.Count == 0) return;
        int index = IndexIn(all);
        // The count is added because % keeps the sign: of 5 controls, one step back from 0 gives
        // (0 - 1 + 5) % 5 = 4.
        GoTo(all[index < 0 ? 0 : (index + steps + all.Count) % all.Count].Control);
    }

    static void Move(Vector2 direction)
    {
        var all = Reachable();
        // Without a focus within reach, any direction goes to the first control.
        if (IndexIn(all) is not (>= 0 and var index))
        {
            Cycle(1);
            return;
        }
        Shows = true;
        // A control may use the key itself, as a slider does with left and right; then the focus
        // stays.
        if (all[index].Control.Nudge(direction)) return;
        // Only centres more than 1 unit ahead count, and the cheapest wins. If there is none, the
        // current control is kept and scrolled into view.
        GoTo(all
            .Select(other => (other.Control, Offset: other.Center - all[index].Center))
            .Where(other => Vector2.Dot(other.Offset, direction) > 1)
            .OrderBy(other => Cost(other.Offset, direction))
            .Select(other => other.Control)
            .FirstOrDefault(all[index].Control));
    }

    static void GoTo(Control control)
    {
        Shows = true;
        Current = control;
        ListOf(control)?.Reveal(control);
    }

    /// <summary>
    /// Going right, a control 100 ahead costs 100, while one 50 ahead and 30 aside costs 50 + 3 *
    /// 30 = 140 and loses.
    /// </summary>
    static float Cost(Vector2 way, Vector2 direction) =>
        Vector2.Dot(way, direction) + SidewaysCost * Math.Abs(Vector2.Cross(way, direction));

    static int IndexIn(List<(Control Control, Vector2 Center)> all) => all.FindIndex(one => one.Control == Current);

    static DraggablePanel? ListOf(Element? element) => element?.Owner.GetAbove<DraggablePanel>();

    static List<(Control Control, Vector2 Center)> Reachable()
    {
        var usable = InterfaceCamera.Showing
            .SelectMany(camera => camera.Stack.Gather(camera).ToArray())
            .Where(entry => entry.Element is Control { Usable: true })
            .Select(entry => (Control: (Control)entry.Element, entry.Center))
            .ToList();

        // Once the focus is in a list, the rows behind the edges of its window count too.
        var list = usable.Exists(one => one.Control == Current && IsUncovered(one)) ? ListOf(Current) : null;
        // A row beyond the window's edge isn't hit at its centre, so only its list lets it in;
        // GoTo then scrolls it into view.
        return usable.FindAll(one => (list != null && ListOf(one.Control) == list) || IsUncovered(one));

        // The centre stands for the whole control: whatever takes input on top of it there makes
        // the control unreachable, even if its edges are free.
        static bool IsUncovered((Control Control, Vector2 Center) one) => WidgetInput.At(one.Center) == one.Control;
    }
}
