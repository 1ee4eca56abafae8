namespace Linxi.Game;

/// <summary>A line of a <see cref="ConversationNode"/>.</summary>
public sealed class Say : Component, IValidatable
{
    /// <summary>The words for the speaker's name and for what he says.</summary>
    public string who = "", words = "";

    /// <summary>Until the next line.</summary>
    public float seconds = 3;

    public string? ValidationError => new[] { who, words }.FirstOrDefault(key => WordResources.GetWord(key) == "") is { } unknown
        ? $"there is no word \"{unknown}\""
        : null;

    public string ToTalkLine() => $"||{seconds}|{who}|{words}";
}
