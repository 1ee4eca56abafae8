namespace Linxi.Host;

/// <summary>Brings mouse, fingers and keys to the widgets, once a step. The captured mouse reaches none.</summary>
public static class WidgetInput
{
    const int Mouse = -1;

    static readonly Dictionary<int, Press> presses = [];
    static Vector2 pointer;

    // Followed event by event, since it may have been in several places within a step. At first it is nowhere.
    static Vector2 mouse = new(float.NaN);

    /// <summary>What lies under the free mouse.</summary>
    public static Element? PointedAt { get; private set; }

    /// <summary>Where the pointer that caused the running event is, in that object's space.</summary>
    public static Vector2 PointerIn(SceneObject space) =>
        space.ToLocal(space.GetAbove<Canvas>()!.Owner.ToWorld(new Vector3(pointer, 0))).AsVector2();

    /// <summary>The topmost element that takes input at a point of the interface.</summary>
    public static Element? At(Vector2 point)
    {
        for (int i = InterfaceCamera.Showing.Count - 1; i >= 0; i--)
        {
            var camera = InterfaceCamera.Showing[i];
            if (!camera.TakesInput) continue;
            camera.Stack.Gather(camera);
            if (camera.Stack.At(point) is { } element) return element;
        }
        return null;
    }

    internal static void Step()
    {
        foreach (var input in Input.Events)
            Take(input);
        foreach (var press in presses.Values)
        {
            pointer = press.Place;
            press.ReportDrag();
        }
        PointedAt = Input.MouseCaptured || !Input.HasFocus ? null : At(mouse);
    }

    static void Take(in InputEvent input)
    {
        var place = InterfaceCamera.FromPixels(input.Value);
        switch (input.Kind)
        {
            case InputKind.MouseAt:
                Focus.NotePointer();
                Move(Mouse, mouse = place);
                break;
            case InputKind.TouchMoved: Move(input.Id, place); break;
            case InputKind.TouchDown: Begin(input.Id, place); break;
            case InputKind.TouchUp: End(input.Id); break;
            case InputKind.Up when input.Key == Key.MouseLeft: End(Mouse); break;
            case InputKind.Down or InputKind.Wheel when Input.MouseCaptured: break;
            case InputKind.Down when input.Key == Key.MouseLeft: Begin(Mouse, mouse); break;
            case InputKind.Down: Focus.Take(input.Key); break;
            case InputKind.Wheel: Listeners.Of(At(mouse)).Scroll(input.Value.Y); break;
        }
    }

    static void Begin(int id, Vector2 place)
    {
        End(id);
        var target = At(pointer = place);
        Focus.NotePress(target);
        if (target != null) (presses[id] = new Press(target, place)).Begin();
    }

    static void Move(int id, Vector2 place) => presses.GetValueOrDefault(id)?.MoveTo(place);

    static void End(int id)
    {
        if (!presses.Remove(id, out var press)) return;
        pointer = press.Place;

        // Losing the focus lets go of everything, but the player didn't mean a click by it.
        press.End(mayClick: Input.HasFocus);
    }
}
