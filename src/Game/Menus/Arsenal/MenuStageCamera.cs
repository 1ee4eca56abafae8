namespace Linxi.Game;

/// <summary>The camera in the room behind the pages. Each page looks from the place that bears the name of its route.</summary>
public sealed class MenuStageCamera : Component
{
    const float Seconds = 0.7f;
    static readonly Vector3 Closer = new(0.45f, 0.05f, 1.7f);

    public SceneObject places;

    MenuAbs? page;

    public bool IsClose
    {
        get;
        set
        {
            field = value;
            MoveTo(Place(), Seconds);
        }
    }

    protected override void Step()
    {
        if (Menu.INSTANCE?.Top is not MenuPage top || top == page) return;
        MoveTo(Place(top), page == null ? 0 : Seconds);
        page = top;
    }

    protected override void Disabled() => page = null;

    SceneObject Place(MenuAbs? of = null) =>
        (of ?? page)?.Declaration.Routes.Select(places.Child).FirstOrDefault(place => place != null) ?? places.Children[0];

    void MoveTo(SceneObject place, float seconds)
    {
        var position = place.LocalPosition + (IsClose ? place.LocalRotation.Rotate(Closer) : Vector3.Zero);
        TweenPosition.Begin(Owner, seconds, position).method = UITweener.Method.EaseInOut;
        TweenRotation.Begin(Owner, seconds, place.LocalEuler).method = UITweener.Method.EaseInOut;
    }
}
