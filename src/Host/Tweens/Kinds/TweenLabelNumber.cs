namespace Linxi.Host;

/// <summary>Counts the label of its object up or down.</summary>
public sealed class TweenLabelNumber : UITweener
{
    public int from;
    public int to;
    public string prefix = "";
    public string suffix = "";

    public Label cachedLabel => field ??= Owner.Require<Label>();

    protected override void OnUpdate(float factor, bool isFinished)
    {
        int number = factor >= 1 ? to : factor <= 0 ? from : (int)(from + ((double)to - from) * factor);
        cachedLabel.Text = $"{prefix}{number}{suffix}";
    }
}
