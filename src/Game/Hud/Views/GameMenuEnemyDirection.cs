namespace Linxi.Game;

/// <summary>Manages the enemies' off-screen indicators, and the button that turns to the nearest enemy behind.</summary>
public sealed class GameMenuEnemyDirection : Component
{
    // Angles are counted to the left, up to 360, so whoever has an indicator on the right is beyond it.
    const float TurnMinAngle = 80;
    const float MinTurnInterval = 1, TurnSeconds = 0.5f, TurnScatter = 10;

    public SceneObject centerRoot, sampleView, turnButtonObj;

    readonly List<GameMenuEnemyDirectionView> viewList = [];

    /// <summary>The angle to which the button turns, or 0 while nobody calls for it.</summary>
    float maxZombieAngle;

    /// <summary>The pitch to which it turns for an enemy on another floor.</summary>
    float zombiePitch;

    double lastTurnTime = double.NegativeInfinity;

    public void TurnClick()
    {
        if (Time.Real - lastTurnTime <= MinTurnInterval || GameCameraController.INSTANCE is not { canMove.IsOpen: true } rig)
            return;
        lastTurnTime = Time.Real;
        var eye = rig.mainCameraTrans;
        float yaw = Rng.Gameplay.Range(-TurnScatter, TurnScatter) - maxZombieAngle;
        // The view rises or falls only to somebody who would be at its edge otherwise, or beyond it.
        float pitch = zombiePitch - eye.Forward.Pitch;
        if (Math.Abs(pitch) < TurnScatter) pitch = 0;
        rig.TurnTo(eye.LocalEuler + new Vector3(pitch, yaw, 0), TurnSeconds);
    }

    protected override void Step()
    {
        var zombies = StgZombieBornDealer.zombies;
        while (viewList.Count < zombies.Count)
            viewList.Add(sampleView.Copy(centerRoot).Require<GameMenuEnemyDirectionView>());

        maxZombieAngle = 0;
        float nearest = float.MaxValue;
        for (int i = 0; i < viewList.Count; i++)
        {
            var view = viewList[i];
            view.SetZombie(i < zombies.Count && GameMenu.IsUndecided ? zombies[i].Alive() : null);
            if (view.targetAngle <= TurnMinAngle || view.dist >= nearest) continue;
            maxZombieAngle = view.targetAngle;
            zombiePitch = view.pitch;
            nearest = view.dist;
        }
        turnButtonObj.Active = maxZombieAngle > 0;
    }
}
