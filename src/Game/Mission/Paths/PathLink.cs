namespace Linxi.Game;

/// <summary>An edge as content writes it: the id of the point that it leads to, and what is special about the way.</summary>
public readonly record struct PathLink(string Id, bool IsJump, bool HaveObstacle, bool IsPathNormalUp)
{
    const string Jump = "jump", Blocked = "blocked", Upright = "upright";

    public static PathLink Parse(string text)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 0 || words.Skip(1).Except([Jump, Blocked, Upright]).Any())
            throw new FormatException($"the id of a point, and after it nothing, \"{Jump}\", \"{Blocked}\" or \"{Upright}\"");
        return new(words[0], words.Contains(Jump), words.Contains(Blocked), words.Contains(Upright));
    }
}
