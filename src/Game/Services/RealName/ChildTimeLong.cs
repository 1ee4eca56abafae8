namespace Linxi.Game;

/// <summary>Notices that the platform may send at any time, such as that a minor's hour is over.</summary>
public sealed class ChildTimeLong : Component
{
    const float SecondsBetweenNotices = 3;

    static readonly Queue<string> notices = [];

    float timer;

    /// <summary>"TimeOut" sends a minor out, also in the middle of a mission. Nothing else means anything.</summary>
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
