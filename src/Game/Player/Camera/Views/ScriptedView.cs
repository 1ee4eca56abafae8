namespace Linxi.Game;

/// <summary>
/// Base of the views that show a scene with cameras of their own. One view runs at a time, and the others wait for it. The end of
/// the mission ends it at once, without calling anybody: the script stands still from then on.
/// </summary>
public abstract class ScriptedView : Component
{
    protected const float EffectFade = 0.1f;

    public Template cameraPrefab;

    CameraTakeover? takeover;
    SceneObject? rig;
    Camera[] cameras = [];

    public bool isPlaying => takeover != null;

    /// <summary>The parent of the cameras.</summary>
    protected virtual SceneObject Eye => Owner;

    /// <summary>Whether a request is waiting to be shown.</summary>
    protected abstract bool IsWanted { get; }

    /// <summary>Called once the hero has lost his controls, but not yet the view.</summary>
    protected abstract void Begin();

    /// <summary>Called in every step of the view, pauses excepted.</summary>
    protected abstract void Tick();

    /// <summary>Discards everything that is shown or queued, and removes its screen effects.</summary>
    protected abstract void Clear();

    protected override void Created()
    {
        // Detached, so that the view stays in place while the hero moves.
        Owner.SetParent(null, keepWorldPose: false);
        rig = cameraPrefab.Copy(Eye);
        rig.Active = false;
        cameras = [.. rig.GetAllBelow<Camera>().OrderBy(camera => camera.Depth)];
    }

    protected override void Step()
    {
        if (Time.Stopped) return;
        if (HeroController.INSTANCE is not { IsPlaying: true } hero)
        {
            if (!isPlaying && !IsWanted) return;
            Clear();
            Return();
            return;
        }
        if (isPlaying) Tick();

        // The next view begins in the same step, or the hero's own would flash up between two.
        if (isPlaying || !IsWanted || CameraTakeover.IsRunning || !hero.IsPlaying) return;
        hero.weaponController.LeaveSightsAndInjection();
        takeover = new CameraTakeover(this);
        Begin();
    }

    protected void ShowRig()
    {
        if (rig is not { Active: false }) return;
        rig.Active = true;
        takeover!.Show(cameras);
    }

    /// <summary>Gives the view back to the hero. The click that ended it must not fire.</summary>
    protected void Return()
    {
        GameMenu.INSTANCE?.gameController.ReleaseFire();
        takeover?.GiveBack();
        takeover = null;
        rig?.Active = false;
    }
}
