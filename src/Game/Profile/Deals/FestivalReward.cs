namespace Linxi.Game;

/// <summary>The loot table of festival gifts: lines of a weight and a reward.</summary>
public static class FestivalReward
{
    const string TablePath = "GameData/Configs/FestivalReward";

    static RandomList<string>? rewards;

    public static RandomList<string> festivalPackageReward => rewards ??= Read();

    public static string Draw() => festivalPackageReward.RandomValue() ?? "";

    static RandomList<string> Read()
    {
        var read = new RandomList<string>();
        var table = TextTable.Open(TablePath, '\t');
        for (int line = 0; line < table?.Count; line++)
            read.Add(table.Number(line, 0), table.Row(line).ElementAtOrDefault(1) ?? "");
        return read;
    }
}
