namespace Linxi.Game;

// The state of the real-name check. The save is not encrypted, so it holds neither the name nor the number.
public static partial class Profile
{
    public static bool isUserLogin, isUserVerifying;
    public static int bornYear = -1;
    public static int cachedPersonBornYear = -1;
    public static string verifyAI = "";
    public static string verifyPI = "";

    public static bool isLoginOrVerifying => isUserLogin || isUserVerifying;

    public static void UpdateRealName() => RealName(Writer);

    public static void LoadRealName() => RealName(Reader);

    static void RealName(SaveEntries save)
    {
        save.Flag("500872f42d296bf4", ref isUserLogin);
        save.Int("500872f42d296bf5", ref bornYear);
        save.Flag("500872f42d296bf6", ref isUserVerifying);
        save.Text("500872f42d296bf7", ref verifyAI);
        save.Text("500872f42d296bf8", ref verifyPI);
        save.Int("500872f42d296bf9", ref cachedPersonBornYear);
    }
}
