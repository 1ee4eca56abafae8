namespace Linxi.Game;

/// <summary>Finds out what a shared picture would earn.</summary>
public sealed class ShareStart : MenuStart
{
    public override int Order => 200;

    public override void Run() => ShareManager.GetData();
}
