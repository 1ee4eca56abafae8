namespace Linxi.Game;

/// <summary>An animated advert: a sequence of pictures.</summary>
public sealed class FirstPageAd
{
    public int fps;
    public string marketlink = "";
    public List<FirstPageImage> imagelinks = [];
}

public sealed class FirstPageImage
{
    public string imagelink = "";
}
