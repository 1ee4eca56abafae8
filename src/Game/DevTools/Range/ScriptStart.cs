namespace Linxi.Game;

/// <summary>Lets a developers' scene open with a stage script.</summary>
public sealed class ScriptStart : Component
{
    public string script = "";
    public string[] weapons = [];

    protected override void Started() => MissionChoice.Named(script).Start(weapons);
}
