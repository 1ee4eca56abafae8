/*
 * Asks for confirmation after a click and ends the tutorial only if the player accepts.
 */
namespace Linxi.Game;

/// <summary>The button that offers to skip the tutorial.</summary>
public sealed class MenuTutorialSkipper : Component
{
    public void SkipClick()
    {
        AudioManager.INSTANCE.Play("UI/tab");
        // The tutorial is looked up on acceptance, so nothing happens if it is gone by then.
        new Box
        {
            Title = WordResources.GetWord("hint_skip"),
            Text = WordResources.GetWord("hint_skip_text"),
            Ok = WordResources.GetWord("hint_skip_ok"),
            Cancel = WordResources.GetWord("box_cancel"),
            Accepted = () => Tutorial.INSTANCE?.EndTutorial(),
        }.Show();
    }
}
