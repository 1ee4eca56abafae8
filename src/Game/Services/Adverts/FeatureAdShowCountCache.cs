namespace Linxi.Game;

/// <summary>Counts how often each featured advert was shown, to limit it.</summary>
public static class FeatureAdShowCountCache
{
    const string Prefix = "HouseFeatureAdShowCount_";

    public static int GetShowCount(string package) => Preferences.Get(Prefix + package, 0);

    public static void AddShowCount(string package) => SetShowCount(package, GetShowCount(package) + 1);

    public static void SetShowCount(string package, int count) => Preferences.Set(Prefix + package, count);
}
