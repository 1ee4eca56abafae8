namespace Linxi.Game;

/// <summary>Base of the HUD's pop-ups, which hide automatically, on real time.</summary>
public abstract class HudPopUp : Component
{
    protected const string MedalSound = "Effect/medal";

    /// <summary>How far its middle stays from the health mark of somebody whom the hero protects.</summary>
    static readonly Vector2 Room = new(120, 100);

    /// <summary>Seconds until the pop-up hides.</summary>
    public float delay = 2;

    bool isHiding;

    protected float timer { get; private set; }

    /// <summary>
    /// Creates a pop-up, whose fields the caller can set before it starts. Returns null without a HUD or without the template.
    /// </summary>
    protected static T? Open<T>(string template, Vector2 position, string? sound = null, SceneObject? parent = null)
        where T : HudPopUp
    {
        if (parent == null) position = ClearOfHealthMarks(position);
        parent ??= GameMenu.INSTANCE?.effect2PanelTrans;
        if (parent == null || PrefabResources.Get(template)?.Copy(parent) is not { } popUp) return null;
        popUp.LocalPosition = new Vector3(position, 0);
        popUp.Active = true;
        if (sound != null) AudioManager.INSTANCE.PlayMerged(sound, ignoreTimeScale: true);
        return popUp.Get<T>();
    }

    /// <summary>The position on the HUD over a point of the level.</summary>
    protected static Vector2 Over(Vector3 worldPoint) =>
        GameCameraController.INSTANCE is { } rig ? UICamera.Project(rig.sceneCamera, worldPoint) : Vector2.Zero;

    static Vector2 ClearOfHealthMarks(Vector2 position)
    {
        foreach (var mark in ZombieTarget.targets.Select(target => target.Alive()?.Owner.GetBelow<TargetHealthBar>()?.Owner))
        {
            if (mark == null || GameCameraController.INSTANCE?.mainCameraTrans is not { } eye) continue;
            if (Vector3.Dot(mark.Position - eye.Position, eye.Forward) <= 0) continue;
            var place = Over(mark.Position);
            var distance = Vector2.Abs(position - place);
            if (distance.X < Room.X && distance.Y < Room.Y) position.Y = place.Y + Room.Y;
        }
        return position;
    }

    protected virtual void Hide() => Owner.Destroy();

    protected override void Step()
    {
        timer += Time.RealDelta;
        if (isHiding || timer < delay) return;
        isHiding = true;
        Hide();
    }
}
