namespace Linxi.Game;

/// <summary>Walks the hero to a point on the navigation mesh.</summary>
public sealed class HeroMoveNode : LogicNode
{
    public Vector3 heroMovePosition;

    /// <summary>The view's rotation on arrival, with <see cref="isEndChangeRot"/>.</summary>
    public Vector3 heroMoveRotation;

    public bool isRun;

    /// <summary>
    /// Whether the hero's body turns towards the view before he sets off, or away from it with <see cref="isBack"/>.
    /// </summary>
    public bool isStartChangeRot;
    public bool isBack;

    /// <summary>Whether the view turns with the hero's path, instead of staying where the player points it.</summary>
    public bool isRuningChangeRot;

    public bool isEndChangeRot;
    public float speed = 10;

    HeroWalk? walk;
    float preheroYRotate;

    public override bool HoldsHero => true;

    public override void ForceStop()
    {
        if (isActive && !isWaiting) HeroWalk.Stop();
        base.ForceStop();
    }

    protected override void OnUpdateStart()
    {
        if (isStartChangeRot) HeroWalk.TurnBody(isBack);
        preheroYRotate = Hero.Owner.LocalEuler.Y;
        GameWeapon.Current?.ReleaseAim();
        walk = new HeroWalk(heroMovePosition, speed, isRun);
        GameSlowMotion.INSTANCE.StopAllExcept(GameSlowMotion.Inject);
    }

    protected override void OnUpdate()
    {
        if (!isRuningChangeRot) KeepView();
        if (!walk!.HasArrived()) return;
        HeroWalk.Stop();
        DoFinish();
        if (isEndChangeRot) Rig.TurnTowards(Quaternion.FromEuler(heroMoveRotation).Rotate(Vector3.UnitZ));
    }

    void KeepView()
    {
        float turned = Hero.Owner.LocalEuler.Y - preheroYRotate;
        preheroYRotate += turned;
        if (turned != 0) Rig.mainCameraTrans.LocalEuler -= Vector3.UnitY * turned;
    }
}
