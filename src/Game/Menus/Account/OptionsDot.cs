namespace Linxi.Game;

/// <summary>The dot on the settings, until the player has opened them once.</summary>
public sealed class OptionsDot : RedDot
{
    protected override bool IsDue => !Profile.optionChecked;
}
