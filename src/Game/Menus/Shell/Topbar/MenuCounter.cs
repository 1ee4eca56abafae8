/*
 * Show writes the first amount at once and animates later changes, then sets the width of its
 * TopbarPart from the number of digits.
 */
namespace Linxi.Game;

/// <summary>Shows the player's amount of one kind of money, and counts up and down.</summary>
public sealed class MenuCounter : Component
{
    const float CountSeconds = 0.6f, PulseSeconds = 0.35f;
    const float DigitWidth = 11;
    const int FewestDigits = 3;

    static readonly Vector3 PulseScale = new(1.3f, 1.3f, 1);

    /// <summary>Holds the icon, to which money flies.</summary>
    public SceneObject mark;
    public Label label;

    int? shown;

    public void Show(int amount)
    {
        if (shown == null) label.Text = $"{amount}";
        else if (shown != amount) CountTo(amount);
        shown = amount;
        // Short amounts still take three digits: 45 reserves 33 beyond the label's position, and
        // 1200 reserves 44.
        int digits = Math.Max($"{amount}".Length, FewestDigits);
        Owner.Require<TopbarPart>().width = label.Owner.LocalPosition.X + digits * DigitWidth;
    }

    void CountTo(int amount)
    {
        // Starts from the number on the label, not from the last amount, so an interrupted count
        // goes on without a jump.
        var count = UITweener.Begin<TweenLabelNumber>(label.Owner, CountSeconds);
        (count.from, count.to) = (CommonTools.ParseInt(label.Text), amount);
        var pulse = UITweener.Begin<TweenScale>(mark, PulseSeconds);
        (pulse.from, pulse.to, pulse.method) = (PulseScale, Vector3.One, UITweener.Method.BackOut);
    }
}
