namespace Linxi.Game;

/// <summary>The rewards for each rank at the end of an activity, and the player's own rank.</summary>
public sealed class MenuMissionActRank : Component
{
    const string CountKey = "q?k=playerNum&para=";

    /// <summary>Ranks beyond this are shown as a percentage of all players.</summary>
    const int LastPlaceToTell = 200;

    public RowList list;
    public DraggablePanel scroll;
    public Label rankLabel;
    public SceneObject loadingCircle;

    MissionActData activity = null!;

    public void Set(MissionActData shown)
    {
        activity = shown;
        var bands = shown.RANK_REWARDS_INFOS;
        list.Show<MenuMissionActRankItem, int>(Enumerable.Range(0, bands.Count),
            (item, index) => item.Set(bands.ElementAtOrDefault(index - 1), bands[index]));
    }

    public void Load()
    {
        var asked = activity;
        loadingCircle.Active = true;
        rankLabel.Text = "";
        WebTextRequest.Request(WebURLUtil.Address(WebURLUtil.MAIN_SERVER, CountKey, $"{activity.AREA_ID_INT}"), End, End);

        void End(WebTextRequest request)
        {
            if (IsDestroyed || asked.ACT_ID != activity.ACT_ID) return;
            loadingCircle.Active = false;
            int players = request.error == "" ? CommonTools.ParseInt(request.text) : 0, rank = activity.Player.rank;
            if (players <= 0) Log.Info($"The number of players is unknown: {request.error}");
            rankLabel.Text = players <= 0 ? WordResources.GetWord("act_rank_failed")
                : rank <= LastPlaceToTell ? ActText.Rank(rank)
                : WordResources.Format("act_rank_percent", MathF.Round(100f * rank / players));
        }
    }
}
