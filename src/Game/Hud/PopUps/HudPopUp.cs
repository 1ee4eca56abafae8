namespace Linxi.Game;

/// <summary>Base of the HUD's pop-ups, which hide automatically, on real time.</summary>
public abstract class HudPopUp : Component
{
    protected const string MedalSound = "Effect/medal";

    /// <summary>The highest place of its picture, below the goal and a boss's bar.</summary>
    const float Ceiling = 175;

    const float Margin = 100;

    /// <summary>What it leaves free around the health mark of somebody whom the hero protects.</summary>
    static readonly Vector2 MarkRoom = new(236, 196);

    /// <summary>Where it looks for room, the nearest place first, and of two equally near ones the higher.</summary>
    static readonly Vector2[] detours =
    [
        .. from x in Enumerable.Range(-12, 25) from y in Enumerable.Range(-12, 25)
           let detour = 20 * new Vector2(x, y)
           orderby detour.LengthSquared(), -y
           select detour,
    ];

    /// <summary>Seconds until the pop-up hides.</summary>
    public float delay = 2;

    bool isHiding;

    protected float timer { get; private set; }

    /// <summary>
    /// Creates a pop-up, whose fields the caller can set before it starts. Returns null without a HUD or without the template.
    /// </summary>
    /// <param name="taken">The places to keep free, besides those of the health marks.</param>
    protected static T? Open<T>(
        string template, Vector2 position, string? sound = null, SceneObject? parent = null, params Rect[] taken)
        where T : HudPopUp
    {
        if ((parent ?? GameMenu.INSTANCE?.effect2PanelTrans) is not { } panel) return null;
        if (PrefabResources.Get(template) is not { } sample) return null;
        var picture = sample.Child("stamp")?.LocalPosition.AsVector2() ?? default;
        if (parent == null) position = FreePlace(position + picture, taken) - picture;
        var popUp = sample.Copy(panel);
        popUp.LocalPosition = new Vector3(position, 0);
        popUp.Active = true;
        if (sound != null) AudioManager.INSTANCE.PlayMerged(sound, ignoreTimeScale: true);
        return popUp.Get<T>();
    }

    /// <summary>The position on the HUD over a point of the level.</summary>
    protected static Vector2 Over(Vector3 worldPoint) =>
        GameCameraController.INSTANCE is { } rig ? UICamera.Project(rig.sceneCamera, worldPoint) : Vector2.Zero;

    /// <summary>The place nearest to the wanted one at which a picture is seen whole and covers nothing that it shouldn't.</summary>
    static Vector2 FreePlace(Vector2 wanted, Rect[] taken)
    {
        taken = [.. taken, .. HealthMarks()];
        var corner = UICamera.Size / 2 - new Vector2(Margin);
        Vector2 Inside(Vector2 place) => Vector2.Clamp(place, -corner, corner with { Y = Ceiling });
        wanted = Inside(wanted);
        return detours.Select(detour => Inside(wanted + detour))
            .FirstOrDefault(place => !taken.Any(rect => rect.Contains(place)), wanted);
    }

    static IEnumerable<Rect> HealthMarks()
    {
        foreach (var mark in ZombieTarget.targets.Select(target => target.Alive()?.Owner.GetBelow<TargetHealthBar>()?.Owner))
        {
            if (mark == null || GameCameraController.INSTANCE?.mainCameraTrans is not { } eye) continue;
            if (Vector3.Dot(mark.Position - eye.Position, eye.Forward) <= 0) continue;
            var place = Over(mark.Position);
            yield return Rect.Around(place with { Y = Math.Min(place.Y, (Marker.Ceiling - 0.5f) * UICamera.Height) }, MarkRoom);
        }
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
