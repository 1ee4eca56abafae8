namespace Linxi.Game;

/// <summary>One line of a conversation: "speaker|sentence|delay|speaker's word key|sentence's word key".</summary>
public readonly record struct TalkLine(string Speaker, string Sentence, float Delay)
{
    public static TalkLine Parse(string line) => line.Split('|') switch
    {
        [var speaker, var sentence, var delay, var speakerKey, var sentenceKey] =>
            new(Word(speakerKey, speaker), Word(sentenceKey, sentence), Seconds(delay)),
        [var speaker, var sentence, var delay, ..] => new(speaker, sentence, Seconds(delay)),
        [var speaker, var sentence] => new(speaker, sentence, 0),
        _ => new("", line, 0),
    };

    static string Word(string key, string written) => WordResources.GetWord(key.Trim()) is { Length: > 0 } word ? word : written;

    static float Seconds(string text) => Values.NumberOrNull(text) ?? 0;
}
