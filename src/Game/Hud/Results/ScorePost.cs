namespace Linxi.Game;

/// <summary>
/// Sends the score of an activity while the result is shown. Continue waits for it; what can't be sent is kept.
/// </summary>
public sealed class ScorePost : Component
{
    const int Attempts = 3;

    /// <summary>Shown in place of Continue while the score is sent.</summary>
    public SceneObject spinner;
    public Button continueButton;
    public Label noteLabel;

    public bool IsSending { get; private set; }

    /// <param name="activity">The id of the activity; empty after any other mission.</param>
    public void Send(string activity)
    {
        if (activity == "" || ActScores.INSTANCE.GetScoreData(activity) is not { } score) return;
        Show(isSending: true, "act_score_sending");
        ActScores.INSTANCE.Post(score, Attempts, answer =>
        {
            if (!IsDestroyed) Show(isSending: false, $"act_score_{answer}");
        });
    }

    void Show(bool isSending, string word)
    {
        IsSending = isSending;
        spinner.Active = isSending;
        continueButton.Owner.Active = !isSending;
        noteLabel.Word = word;
    }
}
