namespace Linxi.Game;

/// <summary>A line of a <see cref="ConversationNode"/>.</summary>
public sealed class Say : Component, IValidatable
{
    /// <summary>The word keys of the speaker's name and of the line.</summary>
    public string who = "", words = "";

    /// <summary>The time until the next line.</summary>
    public float seconds = 3;

    public string? ValidationError => new[] { who, words }.FirstOrDefault(key => WordResources.GetWord(key) == "") is { } unknown
        ? $"there is no word \"{unknown}\""
        : null;

    public string ToTalkLine() => $"||{seconds}|{who}|{words}";
}
