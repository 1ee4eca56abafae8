using System.Text.Json.Serialization;

namespace Linxi.Game;

/// <summary>How a player uses an item.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<ItemUse>))]
public enum ItemUse
{
    /// <summary>The item is taken into missions.</summary>
    Carry,

    /// <summary>The item is eaten for energy.</summary>
    Eat,

    /// <summary>The item is a box to open.</summary>
    Open,

    /// <summary>The item is a festival gift to unwrap.</summary>
    Draw,
}
