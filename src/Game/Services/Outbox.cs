namespace Linxi.Game;

/// <summary>Sends claims and log lines when they are due, whatever is on the screen.</summary>
public sealed class Outbox : Component
{
    protected override void Step()
    {
        Claims.Step();
        ServerLog.INSTANCE.Step();
    }
}
