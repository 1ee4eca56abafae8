using System.Text;

namespace Linxi.Game;

/// <summary>Tells the real-name server that a player has come or gone. These are its names.</summary>
sealed record BehaviourRecord
{
    public string si = "";

    /// <summary>1 for coming.</summary>
    public int bt;

    /// <summary>Seconds since 1970.</summary>
    public double ot;

    /// <summary>0 for a verified player, 2 for a guest.</summary>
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
