/*
 * Casts a ray from the stage's camera to the light at intervals and lights it only if nothing is
 * hit.
 */
namespace Linxi.Game;

/// <summary>Hides a light while anything lies between it and the camera.</summary>
public sealed class CoverDetect : Component
{
    const float Interval = 0.2f;

    public SceneObject? hideObj;

    double timmer = -1;

    protected override void Step()
    {
        // Without a light or stage the time isn't noted, so the check is tried again on the next
        // step.
        if (Time.Now - timmer <= Interval || hideObj.Alive() is not { } light || MenuTurntable.Current is not { } stage) return;
        timmer = Time.Now;
        var eye = stage.Owner.GetBelow<MenuStageCamera>()!.Owner.Position;
        var toLight = light.Position - eye;
        light.Active = Physics.Raycast(eye, toLight, toLight.Length(), LayerMask.All) == null;
    }
}
