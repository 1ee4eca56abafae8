/*
 * Fetches one leaderboard and the player's own place on it from the game server. Load sends two
 * requests side by side, one for the rows and one for the player, and hands each reply to a reader
 * that fills its part of the same board. A reader returns false for a reply it can't parse, and
 * its part stays null. The board is passed on when both requests have ended, even if both failed,
 * so callers must check each property.
 */
namespace Linxi.Game;

/// <summary>
/// Chooses the requests in Load, where a value without a case of its own counts as AllTime.
/// </summary>
public enum ActBoardKind
{
    Current,

    /// <summary>The board of the area's last activity.</summary>
    Previous,

    /// <summary>The best scores of all activities on the downloadable maps.</summary>
    AllTime,
}

/// <summary>A leaderboard, and the player's own place on it.</summary>
public sealed class MissionActBoard
{
    const string AllTimeArea = "4";

    /// <summary>The best players; null when the server hasn't sent them.</summary>
    public List<MissionActOtherPlayerData>? Rows { get; set; }

    /// <summary>The player's own place and best score; null when they are unknown.</summary>
    public (int Rank, int Best)? Own { get; set; }

    public MissionActHistoryData? History { get; set; }

    /// <param name="loadEnd">Called once, whether or not the server has answered.</param>
    public static void Load(ActBoardKind kind, MissionActData activity, Action<MissionActBoard> loadEnd)
    {
        var board = new MissionActBoard();
        // One for each Ask in a case; with another number loadEnd would run too early or not at
        // all.
        int awaited = 2;
        string player = $"{activity.ACT_ID}_{Profile.userID}";
        switch (kind)
        {
            case ActBoardKind.Current:
                Ask("q?k=rk&para=", activity.ACT_ID, board.ReadRows);
                Ask("q?k=record&para=", player, board.ReadRecord);
                break;
            case ActBoardKind.Previous:
                Ask("q?k=prk&para=", activity.AREA_ID, board.ReadUnsortedRows);
                Ask("q?k=playerPreInfo&para=", $"{activity.AREA_ID}_{Profile.userID}", board.ReadHistory);
                break;
            default:
                Ask("q?k=trk&para=", AllTimeArea, board.ReadRows);
                Ask("q?k=slftrk&para=", player, board.ReadBest);
                break;
        }

        void Ask(string key, string parameter, Func<string, bool> read)
        {
            // End serves success and failure alike, so a lost answer is counted too and can't hold
            // back the board.
            WebTextRequest.Request(WebURLUtil.Address(WebURLUtil.MAIN_SERVER, key, parameter), End, End).Owner.Survive();

            void End(WebTextRequest request)
            {
                if (request.error != "") Log.Info($"No answer about a board: {request.error}");
                else if (!read(request.text)) Log.Warning("A board cannot be read");
                if (--awaited == 0) loadEnd(board);
            }
        }
    }

    bool ReadRows(string reply)
    {
        // One null row spoils the whole list, so that no null gets into Rows.
        if (Json.ReadOrNull<MissionActOtherPlayerData[]>(reply) is not { } rows || rows.Contains(null!)) return false;
        Rows = [.. rows];
        return true;
    }

    bool ReadUnsortedRows(string reply)
    {
        if (!ReadRows(reply)) return false;
        Rows = [.. Rows!.OrderBy(row => row.rankValue)];
        return true;
    }

    bool ReadRecord(string reply)
    {
        if (MissionActPlayerData.MapJson(reply) is not { } record) return false;
        Own = (record.rank, record.highestScore);
        return true;
    }

    bool ReadHistory(string reply)
    {
        History = Json.ReadOrNull<MissionActHistoryData>(reply);
        if (History != null) Own = (History.preRank, History.preScore);
        return History != null;
    }

    bool ReadBest(string reply)
    {
        // The score comes first: "5200_17" becomes place 17 with 5200 points. An empty reply has
        // only one part and is refused.
        if (reply.Split('_') is not [var best, var rank]) return false;
        Own = (CommonTools.ParseInt(rank), CommonTools.ParseInt(best));
        return true;
    }
}
