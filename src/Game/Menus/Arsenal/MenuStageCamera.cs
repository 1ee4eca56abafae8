namespace Linxi.Game;

/// <summary>
/// The camera in the room behind the pages. Each page has a place there, which bears the name of its route. One with a
/// <see cref="StageRoom"/> gives only the direction: the camera then stands so that the stage is in the middle of that room.
/// </summary>
public sealed class MenuStageCamera : Component
{
    const float Seconds = 0.7f, Distance = 6.2f;
    static readonly Vector3 Closer = new(0.45f, 0.05f, 1.7f);

    public SceneObject places, stage;

    MenuAbs? page;
    float aspect;

    public bool IsClose
    {
        get;
        set
        {
            field = value;
            MoveTo(Place, Seconds);
        }
    }

    /// <summary>The width of the free room at the stage, in units of the level.</summary>
    public float RoomWidth => (Place.Get<StageRoom>()?.Rect.Size.X ?? UICamera.Width) * UnitScale;

    SceneObject Place =>
        page?.Declaration.Routes.Select(places.Child).FirstOrDefault(place => place != null) ?? places.Children[0];

    /// <summary>The length at the stage that one UI unit covers.</summary>
    float UnitScale =>
        2 * Distance * MathF.Tan(Owner.GetBelow<Camera>()!.FieldOfView * Geometry.ToRadians / 2) / UICamera.Height;

    protected override void Step()
    {
        if (Menu.INSTANCE?.Top is not MenuPage top || (top == page && aspect == Screen.Aspect)) return;
        bool isMoving = page != null && top != page;
        (page, aspect) = (top, Screen.Aspect);
        MoveTo(Place, isMoving ? Seconds : 0);
    }

    protected override void Disabled() => page = null;

    void MoveTo(SceneObject place, float seconds)
    {
        var position = place.LocalPosition;
        if (place.Get<StageRoom>() is { } room)
            position = stage.LocalPosition - place.LocalRotation.Rotate(new(room.Rect.Center * UnitScale, Distance));
        if (IsClose) position += place.LocalRotation.Rotate(Closer);
        TweenPosition.Begin(Owner, seconds, position).method = UITweener.Method.EaseInOut;
        TweenRotation.Begin(Owner, seconds, place.LocalEuler).method = UITweener.Method.EaseInOut;
    }
}
