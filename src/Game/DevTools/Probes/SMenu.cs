namespace Linxi.Game;

/// <summary>Switches between the two scenes that compare a few shadow casters with very many.</summary>
public sealed class SMenu : Component
{
    public void General() => Scenes.Load("GeneralScene");

    public void ManyShadows() => Scenes.Load("ManyShadowsScene");
}
