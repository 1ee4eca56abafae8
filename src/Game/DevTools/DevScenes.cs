/*
 * Lists the XML scenes by name in sorted order, leaving out the four that belong to the game
 * itself.
 */
namespace Linxi.Game;

/// <summary>The scenes that only developers see.</summary>
public static class DevScenes
{
    static readonly string[] OfTheGame = [GameSetup.FirstScene, "_menu", "_gameLoader", "_gameUnloader"];

    public static IEnumerable<string> Names =>
        Assets.Files.Where(file => file is { Folder: "Scenes", Extension: ".xml" })
            .Select(file => file.Name).Except(OfTheGame).Order();
}
