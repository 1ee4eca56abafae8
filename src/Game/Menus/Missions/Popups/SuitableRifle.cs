namespace Linxi.Game;

/// <summary>Finds the rifle that suits an area, or the next one if the player owns it already.</summary>
static class SuitableRifle
{
    static readonly string[] byArea = ["AK47", "M4", "AUG", "M249", "M60", "Gatling"];

    /// <returns>The rifle, or null for a player who has them all.</returns>
    public static string? For(int area) =>
        byArea.Skip(Math.Clamp(area, 0, byArea.Length - 1)).FirstOrDefault(gun => !ProfileGunData.GetGunData(gun).isOwned);
}
