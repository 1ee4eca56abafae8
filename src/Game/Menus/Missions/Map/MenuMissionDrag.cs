namespace Linxi.Game;

/// <summary>Turns the pages of the mission screen by a drag, which they resist, and by the wheel.</summary>
public sealed class MenuMissionDrag : Component, IWidgetListener
{
    /// <summary>A drag that rests for longer than this is no fling.</summary>
    const float DragResetDuration = 0.1f;
    const float WheelPause = 0.3f;
    const float FlingDistance = 150, TurnDistance = 200, Slack = 25;

    float dragSum;
    double lastTimeDrag, lastTimeWheel;

    MenuMission Screen => field ??= Owner.GetAbove<MenuMission>()!;
    SceneObject Page => Screen.Current.Owner;

    bool IsFling => Time.Real - lastTimeDrag <= DragResetDuration && dragSum > FlingDistance;

    public void OnPress(bool isDown)
    {
        if (isDown)
        {
            Page.Get<TweenPosition>()?.On = false;
            dragSum = 0;
            return;
        }
        float x = Page.LocalPosition.X;
        if (IsFling || Math.Abs(x) > TurnDistance) Screen.Turn(x > 0 ? -1 : 1);
        else if (x != 0) Screen.Current.TweenBack();
    }

    public void OnDrag(Vector2 delta)
    {
        if (Time.Real - lastTimeDrag > DragResetDuration) dragSum = 0;
        lastTimeDrag = Time.Real;
        dragSum += Math.Abs(delta.X);
        Page.LocalPosition += new Vector3(delta.X * Slack / (Math.Abs(Page.LocalPosition.X) + Slack), 0, 0);
    }

    public void OnScroll(float notches)
    {
        if (Time.Real - lastTimeWheel < WheelPause) return;
        lastTimeWheel = Time.Real;
        Screen.Turn(notches > 0 ? -1 : 1);
    }
}
