/*
 * Puts one status in place of the rows: Wait shows the spinner, Tell a word and, if it was given
 * an action, a retry button.
 */
namespace Linxi.Game;

/// <summary>Shows in place of a list's rows that they load, are missing or failed.</summary>
public sealed class ListStatus : Component
{
    public SceneObject spinner;
    public Label label;
    public Button retryButton;

    Action? retry;

    public void Wait() => Show("list_loading", isLoading: true);

    public void Tell(string word, Action? orRetry = null)
    {
        // Set before Show, which reads it; without an action, an earlier one is dropped.
        retry = orRetry;
        Show(word, isLoading: false);
    }

    public void RetryClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        retry?.Invoke();
    }

    void Show(string word, bool isLoading)
    {
        Owner.Active = true;
        label.Word = word;
        spinner.Active = isLoading;
        retryButton.Owner.Active = !isLoading && retry != null;
    }
}
