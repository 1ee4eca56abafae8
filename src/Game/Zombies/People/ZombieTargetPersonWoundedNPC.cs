namespace Linxi.Game;

/// <summary>
/// A wounded bystander. The mission goes on without him: once he has got through, he is gone as soon as nobody looks, and at the
/// latest with its end.
/// </summary>
public sealed class ZombieTargetPersonWoundedNPC : WoundedWalker
{
    const float LieTime = 2, DissolveTime = 2;

    // With room for his shadow.
    static readonly Vector3 Room = new(5);

    float deadTimer;
    bool isDissolving;

    public void BodyFadeEnd() => Owner.Destroy();

    protected override void ProcessArrived()
    {
        if (GameCameraController.INSTANCE is { } rig && !rig.sceneCamera.Sees(Bounds.Around(Owner.Position, Room))) Owner.Destroy();
    }

    protected override void PlayDieAnim()
    {
        agent.On = false;
        deadTimer = LieTime;
        anim.CrossFade("DIE", 0.15f);
        anim.Speed = Rng.Gameplay.Range(0.85f, 1f);
    }

    protected override void Rest()
    {
        deadTimer -= Time.Delta;
        if (!isDissolving && deadTimer <= 0)
        {
            isDissolving = true;
            new ZombieBody(Owner, "").Dissolve(DissolveTime);
        }
        if (deadTimer <= -DissolveTime) BodyFadeEnd();
    }
}
