namespace Linxi.Game.Tests;

/// <summary>Keeps what the game tells the platform, and answers as a test says.</summary>
sealed class TestPlatform : IPlatform
{
    public List<string> Messages { get; } = [];
    public List<string?> Reminders { get; } = [];
    public List<string> Opened { get; } = [];
    public List<string> Copied { get; } = [];
    public Action<Umessage>? Answer { get; init; }

    public bool isAdReady => true;

    public IEnumerable<string> Of(string kind) =>
        Messages.Where(message => message.StartsWith(kind)).Select(message => message[(kind.Length + 1)..]);

    public void RecieveCode(Umessage message)
    {
        Messages.Add(message.GetData);
        Answer?.Invoke(message);
    }

    public bool Open(string address)
    {
        Opened.Add(address);
        return true;
    }

    public bool Copy(string text)
    {
        Copied.Add(text);
        return true;
    }

    public void Remind(string? reason) => Reminders.Add(reason);
}
