namespace Linxi.Game;

/// <summary>The glow of bright areas over time. A file holds key frames "time spread multiplier #color".</summary>
public sealed class BloomCurve(string called, BloomItem[] bloomItems) : IAsset<BloomCurve>
{
    public static string[] Extensions { get; } = [".bloom"];
    public static string Folder => "Curves";

    public string name => called;

    /// <summary>The key frames: at least two, in the order of their times.</summary>
    public BloomItem[] bloomItems { get; } = CheckInit(bloomItems);

    public static BloomCurve Read(ContentFile file) => new(file.Name, Array.ConvertAll(
        file.ReadText().Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries), ReadItem));

    static BloomItem ReadItem(string line) => line.Split(' ') is [var time, var spread, var multiplier, var color]
        ? new(Values.Number(time), Values.Number(spread), Values.Number(multiplier), Color.Parse(color))
        : throw new FormatException("key frames of the form \"time spread multiplier #color\"");

    /// <summary>Checks the order of the key frames. Fewer than two are replaced by a second without glow.</summary>
    static BloomItem[] CheckInit(BloomItem[] items)
    {
        if (items.Length < 2) return [new(0, 0.5f, 0, Color.White), new(1, 0.5f, 0, Color.White)];
        bool rises = items.Zip(items.Skip(1)).All(pair => pair.First.frameTime < pair.Second.frameTime);
        return rises ? items : throw new FormatException("key frames in the order of their times");
    }
}
