namespace Linxi.Host;

/// <summary>Routes mouse, touch and keyboard input to the widgets, once a step. A captured mouse reaches none.</summary>
public static class WidgetInput
{
    const int MouseId = -1;

    static readonly Dictionary<int, Press> presses = [];
    static Vector2 pointerPosition;

    // Tracked by event, since the mouse may click at several positions within a step. NaN until it first moves.
    static Vector2 mousePosition = new(float.NaN);

    /// <summary>The element under the mouse, unless it is captured.</summary>
    public static Element? PointedAt { get; private set; }

    /// <summary>The position of the current event's pointer, in an object's local space.</summary>
    public static Vector2 PointerIn(SceneObject space) =>
        space.ToLocal(space.GetAbove<Canvas>()!.Owner.ToWorld(new Vector3(pointerPosition, 0))).AsVector2();

    /// <summary>The topmost element that takes input at a point, in UI units.</summary>
    public static Element? HitTest(Vector2 point) => HitTest(point, isGathered: false);

    /// <param name="isGathered">Whether the elements of all cameras have just been gathered, as for many points at once.</param>
    internal static Element? HitTest(Vector2 point, bool isGathered)
    {
        for (int i = UICamera.Showing.Count - 1; i >= 0; i--)
        {
            var camera = UICamera.Showing[i];
            if (!camera.TakesInput) continue;
            if (!isGathered) camera.Stack.Gather(camera);
            if (camera.Stack.HitTest(point) is { } element) return element;
        }
        return null;
    }

    internal static void Step()
    {
        foreach (var input in Input.Events)
            Handle(input);
        foreach (var press in presses.Values)
        {
            pointerPosition = press.Position;
            press.ReportDrag();
        }
        bool isPointing = !Input.MouseCaptured && Input.HasFocus && !float.IsNaN(mousePosition.X);
        PointedAt = isPointing ? HitTest(mousePosition) : null;
    }

    static void Handle(in InputEvent input)
    {
        var position = UICamera.FromPixels(input.Value);
        switch (input.Kind)
        {
            case InputKind.MouseAt:
                Focus.OnPointerInput();
                Move(MouseId, mousePosition = position);
                break;
            case InputKind.TouchMoved: Move(input.Id, position); break;
            case InputKind.TouchDown: Begin(input.Id, position); break;
            case InputKind.TouchUp: End(input.Id); break;
            case InputKind.Up when input.Key == Key.MouseLeft: End(MouseId); break;
            case InputKind.Down or InputKind.Wheel when Input.MouseCaptured: break;
            case InputKind.Down when input.Key == Key.MouseLeft: Begin(MouseId, mousePosition); break;
            case InputKind.Down: Focus.HandleKey(input.Key); break;
            case InputKind.Wheel: Listeners.Of(HitTest(mousePosition)).Scroll(input.Value.Y); break;
        }
    }

    static void Begin(int id, Vector2 position)
    {
        End(id);
        var target = HitTest(pointerPosition = position);
        Focus.OnPress(target);
        if (target != null) (presses[id] = new Press(target, position)).Begin();
    }

    static void Move(int id, Vector2 position) => presses.GetValueOrDefault(id)?.MoveTo(position);

    static void End(int id)
    {
        if (!presses.Remove(id, out var press)) return;
        pointerPosition = press.Position;

        // Losing the window's focus releases everything, but doesn't click.
        press.End(mayClick: Input.HasFocus);
    }
}
