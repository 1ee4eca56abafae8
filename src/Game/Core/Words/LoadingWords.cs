namespace Linxi.Game;

/// <summary>The tips of the loading screens, shown in turn from a random start.</summary>
public static class LoadingWords
{
    static string lastTip = "";

    public static string GetWord()
    {
        var following = ProfileTipsDatas.datas.SkipWhile(tip => tip != lastTip).Skip(1);
        lastTip = lastTip == "" ? ProfileTipsDatas.GetRandomTip() : following.Append(ProfileTipsDatas.datas[0]).First();
        return WordResources.GetWord(lastTip);
    }
}
