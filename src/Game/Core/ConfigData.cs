namespace Linxi.Game;

/// <summary>
/// The file "wynconfig.txt": what differs between editions of the game. A key that it lacks keeps the value below.
/// </summary>
public sealed record ConfigData
{
    /// <summary>Shown to the player; empty, it is the game's title in the player's language.</summary>
    public string GameName = "";

    /// <summary>Shown to the player; empty, it is the program's own version.</summary>
    public string VersionName = "";

    /// <summary>The store that sells this edition. Part of each request to the game server.</summary>
    public string Channel = "China";

    /// <summary>
    /// The address of a game server, and of one for testers; without one the game asks the server that it brings.
    /// </summary>
    public string server = "", testServer = "";

    /// <summary>
    /// Whether the game starts in the toned-down mode, until the server says otherwise. To stay there, its version has to stand
    /// under "_RiverCrabCode_" in the server's switches.json.
    /// </summary>
    public bool tonedDown;

    /// <summary>Whether the store takes orders; otherwise each purchase fails.</summary>
    public bool till = true;

    /// <summary>Whether packs for more than 30 are on offer.</summary>
    public bool haveThirdPay = true;

    /// <summary>The season's decorations: 0 none, 1 Christmas, 2 Chinese New Year.</summary>
    public int DecorateType;

    /// <summary>
    /// The address of the game's page in the store, and that of player support. Without one its button is hidden or says so.
    /// </summary>
    public string storePage = "", supportAddress = "";

    /// <summary>Encrypts the backup of a profile: 16 or 24 characters. Another key cannot read older backups.</summary>
    public string backupKey = "";

    /// <summary>
    /// Unscrambles the list of words that names may not contain. The list must have been made with the same key.
    /// </summary>
    public string wordKey = "";

    /// <summary>The game's ID where the platform shares pictures of weapons; without one there is no such button.</summary>
    public string wxCode = "";

    /// <summary>Whether the notice board shows the chat group, the public account and the disclaimer.</summary>
    public bool haveQQ, haveWeiXin, haveCoward;

    /// <summary>Whether the main page has a button for sharing, and one for more games.</summary>
    public bool haveShare, haveMoreGame;

    /// <summary>Whether players must accept the user agreement before the first game.</summary>
    public bool hasPrivacy = true;

    /// <summary>Whether rewarded videos are offered, and whether they pay by the rules of another store.</summary>
    public bool haveVideoAd, hasOppoVivoAdReward;

    /// <summary>Whether unrequested adverts are shown: below dialogs, after a mission and before quitting.</summary>
    public bool haveAdverts;

    /// <summary>Checks of the player's real name, who makes them, and whether the first game waits for them.</summary>
    public bool hasForcedRealName, hasFirtEnterRealName, useExternalRealName, hasCustomRealName;
}
