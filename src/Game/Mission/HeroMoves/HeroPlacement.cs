namespace Linxi.Game;

/// <summary>Puts the hero somewhere without a walk.</summary>
static class HeroPlacement
{
    static HeroController Hero => HeroController.INSTANCE!;

    /// <summary>Takes him off his seat, if he has one.</summary>
    /// <param name="angles">Of his body; null if it stays turned as it is.</param>
    public static void Place(Vector3 position, Vector3? angles = null)
    {
        HeroSeat.Leave();
        Hero.agent.On = false;
        Hero.Owner.Position = position;
        if (angles != null) Hero.Owner.Euler = angles.Value;
        Hero.agent.On = true;
    }

    /// <summary>Where he stands on the ground nearest to a point; null without any.</summary>
    public static Vector3? OnGround(Vector3 point, float within) =>
        Navigation.Nearest(point, within) is { } ground ? ground + Vector3.UnitY * Hero.agent.BaseOffset : null;
}
