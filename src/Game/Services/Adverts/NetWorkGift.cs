namespace Linxi.Game;

/// <summary>What a server grants for a gift code: the type of the reward, and its amount where the type has none.</summary>
public sealed class NetWorkGift
{
    public int type, count;
}
