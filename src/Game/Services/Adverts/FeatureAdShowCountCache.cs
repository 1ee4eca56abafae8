namespace Linxi.Game;

/// <summary>How often each featured advert was shown, so that none is shown for ever.</summary>
public static class FeatureAdShowCountCache
{
    const string Prefix = "HouseFeatureAdShowCount_";

    public static int GetShowCount(string package) => Preferences.Get(Prefix + package, 0);

    public static void AddShowCount(string package) => SetShowCount(package, GetShowCount(package) + 1);

    public static void SetShowCount(string package, int count) => Preferences.Set(Prefix + package, count);
}
