/*
 * Reads the text of each child of CS as one unsplit dialogue line, and writes the lines back as C
 * elements in order.
 */
using System.Xml.Linq;

namespace Linxi.Game;

/// <summary>Dialogue lines in the format "name|sentence|seconds|name key|sentence key".</summary>
public sealed class StgEventConversation(ScriptNode node) : StgEventAbs(StgEventType.Conversation)
{
    public readonly List<string> contents = [.. node["CS"].Children.Select(line => line.Text)];

    protected override XElement[] Data => [new XElement("CS", contents.Select(line => ScriptNode.Of("C", line)))];
}
