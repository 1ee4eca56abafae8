namespace Linxi.Game;

/// <summary>Dialogue lines in the format "name|sentence|seconds|name key|sentence key".</summary>
public sealed class StgEventConversation(ScriptNode node) : StgEventAbs(StgEventType.Conversation)
{
    public readonly List<string> contents = [.. node["CS"].Children.Select(line => line.Text)];
}
