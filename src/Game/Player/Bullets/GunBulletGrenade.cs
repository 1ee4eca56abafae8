namespace Linxi.Game;

/// <summary>The round of a grenade launcher. It explodes at the first thing that it touches.</summary>
public sealed class GunBulletGrenade : GunBulletBase
{
    const float BlastRange = 5, MaxFlightTime = 7;
    const int HitsOnBoss = 2;

    /// <summary>Times the weapon's damage: its power counts on four victims for each grenade, which rarely finds two.</summary>
    public const float Strength = 2;

    float timer;

    protected override float bulletSpeed => 100;

    /// <param name="isHeadshot">Whether it has hit a head.</param>
    public void Boom(Vector3 point, bool isHeadshot = false)
    {
        Owner.Active = false;
        if (PrefabResources.Spawn("Effect/OilBox_Explosion", point)?.Get<GunGrenadeBoom>() is not { } explosion) return;
        explosion.boomDmg = Strength * baseDmg;
        explosion.boomRange = BlastRange;
        explosion.isHeadshot = isHeadshot;
        explosion.hitsOnBoss = HitsOnBoss;
        explosion.hitZombieAct += () => GameWeapon.Current?.aimPoint?.ShowHit();
        Kills.ScoreBlast(explosion);
        AudioManager.INSTANCE.PlayBlast("Effect/oilbox_boom", point);
    }

    protected override void SetOut()
    {
        timer = 0;

        // Close to a wall the muzzle is already behind it.
        if (GameCameraController.INSTANCE?.mainCameraTrans is { } eye && Vector3.Dot(Owner.Forward, eye.Forward) <= 0)
            Boom(targetPos);
    }

    // The target of the shot doesn't count: the grenade may hit something else on its way.
    protected override void Step()
    {
        timer += Time.Delta;
        float reach = bulletSpeed * Time.Delta;
        if (Physics.Raycast(Owner.Position, Owner.Forward, reach, Shootable) is { } hit)
            Boom(hit.Point, HitTags.PartOf(hit.Object).IsHead);
        else if (timer > MaxFlightTime) Owner.Active = false;
        else Owner.Position += Owner.Forward * reach;
    }
}
