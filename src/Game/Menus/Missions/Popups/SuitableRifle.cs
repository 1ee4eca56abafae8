namespace Linxi.Game;

/// <summary>The rifle that an area calls for. Whoever has it already is pointed at the next.</summary>
static class SuitableRifle
{
    static readonly string[] byArea = ["AK47", "M4", "AUG", "M249", "M60", "Gatling"];

    /// <returns>Null for a player who has them all.</returns>
    public static string? For(int area) =>
        byArea.Skip(Math.Clamp(area, 0, byArea.Length - 1)).FirstOrDefault(gun => !ProfileGunData.GetGunData(gun).isOwned);
}
