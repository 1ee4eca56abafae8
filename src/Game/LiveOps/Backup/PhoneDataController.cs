using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Linxi.Game;

/// <summary>
/// The backup of the profile at the game server, for players who have linked a phone number: sent every two days, and read
/// by its restore code from any computer. Number, code and document are never logged.
/// </summary>
public static partial class PhoneDataController
{
    public const int CodeLength = 20;

    const string DB_NAME = "sjeo2kf911098", DB_RESTORESHOW = "sjeo10d03kj", Shown = "restorable";
    const string NoData = "nodata", Base32 = "ABCDEFGHIJKLMNOPQRSTUVWXYZ234567";
    const int BitsPerSign = 5;
    const float FirstCheck = 5, SecondsBetweenChecks = 600;

    static readonly TimeSpan Interval = TimeSpan.FromHours(48);

    static double nextCheck = FirstCheck;
    static bool? isKeyFit;

    /// <summary>Whether this edition has a valid key for backups.</summary>
    public static bool IsAvailable => isKeyFit ??= SetUpKey();

    public static bool IsBound => IsPhoneNumber(Profile.userPhoneNumber);

    /// <summary>The time in UTC at which the server received its backup; null without one.</summary>
    public static DateTime? LastUpload => ServerClock.ParseMilliseconds(Preferences.Get(DB_NAME, "")) is > 0 and var time
        ? CommonTools.FromJavaMillis(time)
        : null;

    /// <summary>Whether a gift code has unlocked the restoring of backups.</summary>
    public static bool isShowRestore => Preferences.Get(DB_RESTORESHOW, "") == Shown;

    /// <summary>
    /// The code that gives access to this player's backup and to nothing else: the first 100 bits of a hash of his user ID. The
    /// server computes the same.
    /// </summary>
    public static string RestoreCode
    {
        get
        {
            byte[] hash = SHA256.HashData(Encoding.UTF8.GetBytes($"restore:{Profile.userID}"));
            var bits = new BigInteger(hash, isUnsigned: true, isBigEndian: true) >> (8 * hash.Length - CodeLength * BitsPerSign);
            return string.Concat(Enumerable.Range(1, CodeLength).Select(sign =>
                Base32[(int)(bits >> (CodeLength - sign) * BitsPerSign & Base32.Length - 1)]));
        }
    }

    static DateTime lastUploadTime
    {
        get
        {
            DateTime time = default;
            SaveEntries.Reader.ServerDate(DB_NAME, ref time);
            return time;
        }
        set => SaveEntries.Writer.ServerDate(DB_NAME, ref value);
    }

    public static void ShowRestore() => Preferences.Set(DB_RESTORESHOW, Shown);

    public static bool IsPhoneNumber(string text) => PhoneNumber.IsMatch(text);

    /// <summary>Normalizes a restore code, however it was typed; null if it can't be one.</summary>
    public static string? ParseCode(string typed)
    {
        string code = string.Concat(typed.Where(sign => !char.IsWhiteSpace(sign) && sign != '-')).ToUpperInvariant();
        return code.Length == CodeLength && code.All(Base32.Contains) ? code : null;
    }

    /// <summary>Sends the profile in the next step, whether or not it is due.</summary>
    public static void ImmediateUpload()
    {
        lastUploadTime = ServerClock.FromMilliseconds(0);
        ImmediateCheck();
    }

    /// <summary>Sends the profile in the next step if it is due.</summary>
    public static void ImmediateCheck() => nextCheck = 0;

    /// <summary>Sends the profile when that is due. Call it every step.</summary>
    public static void Step()
    {
        if (Clock.Uptime < nextCheck) return;
        nextCheck = Clock.Uptime + SecondsBetweenChecks;
        var now = ServerClock.Now;

        // The time may come from a clock that was ahead.
        if (lastUploadTime > now) lastUploadTime = now;
        if (now - lastUploadTime > Interval && IsBound && IsAvailable) Upload();
    }

    /// <summary>Downloads a backup, without changing the profile.</summary>
    /// <param name="ended">Called with the backup, or with null once the player was told why there is none.</param>
    public static void Fetch(string code, Action<ProfileAdapter?> ended)
    {
        string address = WebURLUtil.Address(WebURLUtil.MAIN_SERVER, "q?k=prodata&para=", $"{Profile.userID}_{code}");
        WebTextRequest.Request(address, End, request => Fail("restore_failed", request.error)).Owner.Survive();

        void End(WebTextRequest request)
        {
            string text = request.text.Trim();
            if (text == NoData) Fail("restore_none");
            else if (Read(text) is { } backup) ended(backup);
            else Fail("restore_damaged");
        }

        void Fail(string word, string detail = "")
        {
            Toast.Show(WordResources.Format(word, detail), 1);
            ended(null);
        }
    }

    /// <summary>Replaces the player's profile by a backup. The old one is kept in a file beside the save.</summary>
    /// <returns>False, with nothing changed, when the old profile cannot be kept.</returns>
    public static bool Restore(ProfileAdapter backup)
    {
        if (!Preferences.SetAside("before-restore"))
        {
            Toast.Show(WordResources.GetWord("restore_no_room"), 1);
            return false;
        }
        backup.Import();
        ImmediateCheck();
        Toast.Show(WordResources.GetWord("restore_done"), 1);
        return true;
    }

    [GeneratedRegex(Constants.phoneReg)]
    private static partial Regex PhoneNumber { get; }

    static ProfileAdapter? Read(string text) =>
        IsAvailable && CEncryptTool.DESDecrypt(text, useHashing: false) is { } document
            ? ProfileAdapter.FromJsonData(document)
            : null;

    static void Upload()
    {
        string parameter = $"{Profile.userID}_{Profile.userPhoneNumber}";
        string text = CEncryptTool.DESEncrypt(new ProfileAdapter().ToJsonString(), useHashing: false);
        string address = WebURLUtil.Address(WebURLUtil.MAIN_SERVER, "i?k=prodata&para=", parameter);
        WebTextRequestPost.Request(address, text, End, End).Owner.Survive();

        static void End(WebTextRequest request)
        {
            if (request.text == "done") lastUploadTime = ServerClock.Now;
            else Log.Info("The backup has not reached the server");
        }
    }

    static bool SetUpKey()
    {
        bool isFit = CEncryptTool.SetupDes(ChinaConfigure.data.backupKey);
        if (!isFit) Log.Warning("There are no backups: the edition's backupKey is no key of 16 or 24 characters");
        return isFit;
    }
}
