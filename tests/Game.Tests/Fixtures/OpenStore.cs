namespace Linxi.Game.Tests;

/// <summary>Opens every offer that there is: festivals, maps and sales.</summary>
static class OpenStore
{
    static readonly string[] festivals = ["duanwu", "zhongqiu", "shengdan", "chunjie", "qita"];

    public static IEnumerable<string> Skus => field ??= Read();

    /// <summary>Finds an entry, after all has been done that puts it on offer.</summary>
    public static StoreEntry Find(string sku)
    {
        Festivals(hours: 24);
        ProfileStgData.currentBlock = 1;
        var entry = StoreEntry.Find(sku)!;
        int block = entry.Goods == StoreGoods.Package ? Array.IndexOf(SaleControl.salePackageIndex, entry.Index) : -1;
        if (block >= 0) SaleControl.DebugWeapon(block);
        return entry;
    }

    /// <summary>Starts all festivals an hour ago.</summary>
    public static void Festivals(int hours)
    {
        long now = NoticeDatas.GetApplicationMilliSecond(NoticeDatas.ApplicationNowTime), hour = 3600_000;
        string time = $"{now - hour}_{now + hours * hour}";
        Assert.True(NoticeDatas.MapJson(Json.Write(festivals.Select((name, id) => new Notice
        {
            id = id, type = (int)NoticeType.FESTIVAL, noticeTitle = name,
            msg = $$"""{"festvalName":"{{name}}","time":"{{time}}"}""",
        }))));
    }

    static string[] Read()
    {
        using var run = new GameRun();
        return [.. StoreEntry.All.Select(entry => entry.Sku)];
    }

    sealed class Notice
    {
        public int id, priority, type;
        public string noticeTitle = "", msg = "";
    }
}
