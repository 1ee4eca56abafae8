namespace Linxi.Game;

/// <summary>An advert whose pictures follow each other.</summary>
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
