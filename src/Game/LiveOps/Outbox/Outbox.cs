namespace Linxi.Game;

/// <summary>Sends claims, log lines and the backup when they are due, whatever is on the screen.</summary>
public sealed class Outbox : Component
{
    protected override void Step()
    {
        Claims.Step();
        ServerLog.INSTANCE.Step();
        PhoneDataController.Step();
    }
}
