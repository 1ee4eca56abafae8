namespace Linxi.Game;

/// <summary>The services that the game needs from the system it runs on.</summary>
public interface IPlatform
{
    /// <summary>The current platform; null in a game without a window.</summary>
    static IPlatform? Current { get; set; }

    /// <summary>Whether a video could be shown now.</summary>
    bool isAdReady { get; }

    /// <summary>Handles a message from the game, and answers it if an answer is expected.</summary>
    void RecieveCode(Umessage message);

    /// <summary>Opens a web page, a new mail or a folder in the player's default program. False when there is none.</summary>
    bool Open(string address);

    /// <summary>Copies a text to the clipboard. False when there is none.</summary>
    bool Copy(string text);

    /// <summary>Draws the player's attention to the minimized window and gives the reason; null withdraws it.</summary>
    void Remind(string? reason);
}
