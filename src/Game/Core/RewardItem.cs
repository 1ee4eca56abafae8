namespace Linxi.Game;

/// <summary>One "kind,info" of a reward string. The info is an amount, or for a skin the name of its weapon.</summary>
public readonly record struct RewardItem(string Kind, string Info)
{
    public int? Amount => int.TryParse(Info, out int amount) ? amount : null;

    public bool IsSkin => Kind.Equals("texture", StringComparison.OrdinalIgnoreCase);

    /// <summary>Whether the info repeats the kind, as in "P90,P90". Weapons are written so, or with an amount.</summary>
    public bool IsNamedTwice => Kind.Equals(Info, StringComparison.OrdinalIgnoreCase);

    public static IEnumerable<RewardItem> Parse(string reward) =>
        from item in reward.Split(';')
        let fields = item.Split(',')
        where !string.IsNullOrWhiteSpace(fields[0])
        select new RewardItem(fields[0], fields.ElementAtOrDefault(1) ?? "");

    public override string ToString() => $"{Kind},{Info}";
}
