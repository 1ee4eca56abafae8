using System.Xml.Linq;

namespace Linxi.Game;

/// <summary>Gives the hero an item. Scripts may contain it, but no dealer executes it.</summary>
public sealed class StgEventHeroGet(ScriptNode node) : StgEventAbs(StgEventType.HeroGet)
{
    public readonly int code = node["CD"].Int;
    public readonly int count = node["CT"].Int;

    protected override XElement[] Data => [ScriptNode.Of("CD", code), ScriptNode.Of("CT", count)];
}
