namespace Linxi.Game;

/// <summary>Changes between the two scenes that compare a few casters of shadows with very many.</summary>
public sealed class SMenu : Component
{
    public void General() => Scenes.Load("GeneralScene");

    public void ManyShadows() => Scenes.Load("ManyShadowsScene");
}
