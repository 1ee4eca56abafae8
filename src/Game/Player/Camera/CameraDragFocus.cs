using System.Collections;

namespace Linxi.Game;

/// <summary>The camera's flight along a path. No level has a path yet, so a flight is over in the step after its start.</summary>
public sealed class CameraDragFocus : Component
{
    public enum Method { Linear, FastFocus, EaseIn, EaseOut, EaseInOut, ExponentialOut }

    public static CameraDragFocus? INSTANCE { get => field.Alive(); private set; }

    /// <summary>Set it after <see cref="StartTask"/>. Called once, at the end of the flight.</summary>
    public Action? endAction { get; set; }

    public void StartTask(ZombiePath? path, float moveToDuration, float focusDuration, float backDuration, bool isSkipBack,
        bool isSmoothStartEnd, Method method) => StartCoroutine(Fly());

    protected override void Created() => INSTANCE = this;

    IEnumerator Fly()
    {
        yield return null;
        var ended = endAction;
        endAction = null;
        ended?.Invoke();
    }
}
