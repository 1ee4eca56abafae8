namespace Linxi.Game;

/// <summary>Counts minutes and seconds down in its label, and hides at the end.</summary>
public sealed class Countdown : Component
{
    public Label label;

    /// <summary>The key of the text around the time.</summary>
    public string word = "";

    /// <summary>The end of the countdown, in UTC.</summary>
    public DateTime Until { get; set; }

    int? shownSeconds;

    protected override void Step()
    {
        var left = Until - Clock.Utc;
        label.Alpha = left > TimeSpan.Zero ? 1 : 0;
        if (left <= TimeSpan.Zero || shownSeconds == left.Seconds) return;
        shownSeconds = left.Seconds;
        label.Text = WordResources.Format(word, $"{(int)left.TotalMinutes:00}:{left.Seconds:00}");
    }
}
