namespace Linxi.Game;

/// <summary>The hats that enemies wear in festive seasons.</summary>
static class FestiveHat
{
    const string Mount = "HatOffSet";

    /// <summary>The template of the current season's hat; null in ordinary times.</summary>
    public static string? Template => Constants.DecorateType switch
    {
        Constants.DecType_Christmas => "Zombie/christmas_hat",
        Constants.DecType_Chinese => "Zombie/chinese_hat",
        _ => null,
    };

    public static void PutOn(SceneObject zombie)
    {
        if (Template != null && zombie.Find(Mount) is { } mount && mount.Children.Count == 0)
            PrefabResources.Spawn(Template, parent: mount);
    }
}
