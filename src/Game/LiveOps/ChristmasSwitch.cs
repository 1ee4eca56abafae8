namespace Linxi.Game;

/// <summary>A decoration that hangs only in an edition for Christmas.</summary>
public sealed class ChristmasSwitch : Component
{
    protected override void Created() => Owner.Active = Constants.DecorateType == Constants.DecType_Christmas;
}
