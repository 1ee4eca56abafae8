using System.Text;

namespace Linxi.Game;

/// <summary>Reports a player's login or logout to the real-name server. The member names are the server's.</summary>
sealed record BehaviourRecord
{
    public string si = "";

    /// <summary>The event: 1 for a login, 0 for a logout.</summary>
    public int bt;

    /// <summary>The time in seconds since 1970.</summary>
    public double ot;

    /// <summary>The kind of player: 0 for a verified one, 2 for a guest.</summary>
    public int ct;
    public string di = "", pi = "";

    public static string Address => WebURLUtil.Server + "/uploaddata/qh";

    public static string Write(bool enterGame)
    {
        string player = Profile.userID.Replace("-", "");
        return Json.Write(new BehaviourRecord
        {
            si = player,
            bt = enterGame ? 1 : 0,
            ot = (Clock.Utc - DateTime.UnixEpoch).TotalSeconds,
            ct = Profile.isUserLogin ? 0 : 2,
            di = player,
            pi = Profile.verifyPI,
        });
    }

    public static byte[] Bytes(bool enterGame) => Encoding.UTF8.GetBytes(Write(enterGame));
}
