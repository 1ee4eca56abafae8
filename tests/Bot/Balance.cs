namespace Linxi.Bot;

/// <summary>Sums up how the missions of each area and kind went, or how they went with each weapon.</summary>
static class Balance
{
    public static void Print(IEnumerable<Outcome> outcomes, bool byWeapon)
    {
        Console.WriteLine($"{"",-22} {"trials",6} {"won",5}  lowest                  health of winners");
        foreach (var list in outcomes.GroupBy(outcome => ListOf(outcome.Mission) + (byWeapon ? $" {outcome.Weapon}" : "")))
        {
            var (lowest, share) = list.GroupBy(outcome => outcome.Mission)
                .Select(mission => (mission.Key, Won(mission))).MinBy(mission => mission.Item2);
            Console.WriteLine($"{list.Key,-22} {list.Count(),6} {Won(list),5:0 %}  {lowest,-16} {share,5:0 %}"
                + (list.Where(IsWon).Select(outcome => outcome.Health) is var health && health.Any() ? $" {health.Average(),4:0}" : ""));
        }
    }

    /// <summary>The list to which a mission belongs, by its name: "Town_00" for "Town_00_03".</summary>
    static string ListOf(string mission) => mission.LastIndexOf('_') is > 0 and var end ? mission[..end] : mission;

    static double Won(IEnumerable<Outcome> outcomes) => outcomes.Average(outcome => IsWon(outcome) ? 1 : 0);

    static bool IsWon(Outcome outcome) => outcome.Verdict == Verdict.Won;
}
