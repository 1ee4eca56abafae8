namespace Linxi.Game;

/// <summary>A crow that sits at the start of a path of its own, and once scared follows it out of sight.</summary>
public sealed class SingleBirdAdvance : FlyingBird
{
    const float TopSpeed = 15, Turn = 0.05f, WaypointReach = 5;

    ZombiePath path = null!;
    GameItemBirdsBorn birdsBorn = null!;
    int currentIndex = 1;
    bool isFly;

    Vector3 currentDest => path.nodeList[currentIndex].position;

    public void Init(ZombiePath ownPath, GameItemBirdsBorn group)
    {
        (path, birdsBorn) = (ownPath, group);
        anim.CrossFade(Idle);
        anim[Idle].NormalizedTime = Rng.Gameplay.Value;
        if (path.positionCount < 2)
        {
            Log.Warning($"Failed: the path of {Owner.Path} needs two points");
            return;
        }
        Owner.Position = path.nodeList[0].position;
        Owner.Rotation = Quaternion.LookRotation((currentDest - Owner.Position).Flat);
    }

    public void DoFly()
    {
        if (isFly || path.positionCount < 2) return;
        isFly = true;
        anim.CrossFade(Flap, 1);
        collider.On = false;
        PlayTakeOff();
    }

    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet) =>
        birdsBorn.NotifyBirds(Owner.Position);

    protected override void Step()
    {
        if (!isFly) return;
        var toWaypoint = currentDest - Owner.Position;
        FlyTowards(toWaypoint, Turn);
        speed = MeshBakerUtil.Damp(speed, TopSpeed, 0.1f, 0.5f);
        if (toWaypoint.Length() > WaypointReach) return;
        if (currentIndex < path.positionCount - 1) currentIndex++;
        else
        {
            isFly = false;
            Owner.Destroy();
        }
    }
}
