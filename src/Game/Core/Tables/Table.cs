namespace Linxi.Game;

/// <summary>Base of the data tables: finds their asset, and reports errors with file and line.</summary>
public abstract class Table(ContentFile file)
{
    /// <param name="line">Counted from 0.</param>
    public void Report(int line, string problem) => file.Report(line + 1, problem);

    protected static TextAsset? Find(string path)
    {
        var asset = Assets.Get<TextAsset>(path);
        if (asset == null) Log.Error("Not Exist TextAsset Resource : " + path);
        return asset;
    }
}
