namespace Linxi.Game;

/// <summary>Handles notices that the platform may send at any time, such as that a minor's time is up.</summary>
public sealed class ChildTimeLong : Component
{
    const float SecondsBetweenNotices = 3;

    static readonly Queue<string> notices = [];

    float timer;

    /// <summary>Receives a notice. "TimeOut" ends a minor's game, even during a mission; all others are ignored.</summary>
    public static void CallGlobalMessage(string text)
    {
        if (text != "") notices.Enqueue(text);
    }

    protected override void Step()
    {
        if (notices.Count == 0 || Boxes.TakeKeys) return;
        timer += Time.RealDelta;
        if (timer <= SecondsBetweenNotices) return;
        timer = 0;
        if (notices.Dequeue() == "TimeOut")
            RealNameController.Told?.Invoke(new(() => WordResources.GetWord("realname_hours"), RealNameController.ExitGame));
    }
}
