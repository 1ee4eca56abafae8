/*
 * Opens the page where a hint belongs and then begins the hint by name, in that order, so that
 * Tutorial.Begin finds the menu already there.
 */
namespace Linxi.Game;

/// <summary>The hints for a new player, each on the page where it comes.</summary>
sealed class HintGallery : StateGallery
{
    /// <summary>
    /// The route of "hint-part" reads Profile.FirstGun when the state is shown.
    /// </summary>
    public override Dictionary<string, Action> States { get; } = new()
    {
        ["hint-back"] = () => Show("missions", "back"),
        ["hint-spin"] = () => Show("loadout", "spin"),
        ["hint-point"] = () => Show("missions", "point"),
        ["hint-score"] = () => Show("missions", "score"),
        ["hint-upgrade"] = () => Show("missions", "upgrade"),
        ["hint-part"] = () => Show($"upgrade:{Profile.FirstGun}", "part"),
        ["hint-start"] = () => Show("missions", "start"),
    };

    static void Show(string page, string hint)
    {
        Menu.INSTANCE!.Go(page);
        Tutorial.Begin(hint);
    }
}
