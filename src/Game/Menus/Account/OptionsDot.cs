namespace Linxi.Game;

/// <summary>The settings have never been looked at.</summary>
public sealed class OptionsDot : RedDot
{
    protected override bool IsDue => !Profile.optionChecked;
}
