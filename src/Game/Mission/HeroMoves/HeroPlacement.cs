namespace Linxi.Game;

/// <summary>Teleports the hero.</summary>
static class HeroPlacement
{
    static HeroController Hero => HeroController.INSTANCE!;

    /// <summary>Moves the hero to a position, out of his seat if he has one.</summary>
    /// <param name="angles">Where he looks, as Euler angles: his body takes the yaw, his eyes the pitch. Null keeps both.</param>
    public static void Place(Vector3 position, Vector3? angles = null)
    {
        HeroSeat.Leave();
        Hero.agent.On = false;
        Hero.Owner.Position = position;
        if (angles is { } look)
        {
            Hero.Owner.Euler = new(0, look.Y, 0);
            var eyes = GameCameraController.INSTANCE!.mainCameraTrans;
            eyes.Get<TweenRotation>()?.On = false;
            eyes.LocalEuler = new(look.X, 0, 0);
        }
        Hero.agent.On = true;
    }

    /// <summary>The hero's position on the ground nearest to a point, or null if no ground is within the distance.</summary>
    public static Vector3? OnGround(Vector3 point, float within) =>
        Navigation.Nearest(point, within) is { } ground ? ground + Vector3.UnitY * Hero.agent.BaseOffset : null;
}
