namespace Linxi.Game;

/// <summary>What the game asks of the system that it runs on.</summary>
public interface IPlatform
{
    /// <summary>Null in a game without a window.</summary>
    static IPlatform? Current { get; set; }

    /// <summary>It could play a video now.</summary>
    bool isAdReady { get; }

    /// <summary>Takes a message of the game, and answers it if there is an answer.</summary>
    void RecieveCode(Umessage message);

    /// <summary>Opens a page or a new mail in the player's own program for it. False when there is none.</summary>
    bool Open(string address);

    /// <summary>Puts a text on the clipboard. False when there is none.</summary>
    bool Copy(string text);

    /// <summary>Calls the player back to the window, and tells why; null withdraws that.</summary>
    void Remind(string? reason);
}
