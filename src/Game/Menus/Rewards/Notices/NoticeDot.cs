namespace Linxi.Game;

/// <summary>The dot on the notice board while the server has sent a notice that the player hasn't seen.</summary>
public sealed class NoticeDot : RedDot
{
    protected override bool IsDue => NoticeDatas.HaveNewNotice;
}
