namespace Linxi.Game;

/// <summary>Begins the daily tasks and allowances anew.</summary>
public sealed class NewDay : MenuStart
{
    public override int Order => 0;

    public override void Run() => Profile.CheckDay();
}
