using System.Text.Json.Serialization;

namespace Linxi.Game;

/// <summary>What a player does with an item.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<ItemUse>))]
public enum ItemUse
{
    /// <summary>Takes it into missions.</summary>
    Carry,

    /// <summary>Gets energy from it.</summary>
    Eat,

    /// <summary>Opens the box.</summary>
    Open,

    /// <summary>Unwraps the gift of a festival.</summary>
    Draw,
}
