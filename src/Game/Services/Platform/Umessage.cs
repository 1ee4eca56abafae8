namespace Linxi.Game;

/// <summary>A message to the platform: its kind and fields, separated by commas. The answer arrives in a later step.</summary>
public sealed class Umessage(
    string data, Action<string>? success = null, Action<string>? failed = null, Action<string>? act = null)
{
    public string GetData => data;

    public void SuccessFunction(string text) => Answer(success, text);

    public void FailedFunction(string text) => Answer(failed, text);

    public void Action(string text) => Answer(act, text);

    static void Answer(Action<string>? callback, string text)
    {
        if (callback != null) ActivityMessage.INSTANCE?.AddAnswer(() => callback(text));
    }
}
