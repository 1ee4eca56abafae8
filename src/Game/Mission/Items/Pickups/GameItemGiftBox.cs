namespace Linxi.Game;

/// <summary>Bursts at any hit and gives coins, or else bullets. Text: coins, bullets; empty for a handful of coins.</summary>
public sealed class GameItemGiftBox : GameItemInteractive
{
    static readonly Vector3 ExtraWeight = new(0, -3, 0);

    public int coinCount, bulletCount;

    RigidBody? body;
    bool isBoomed;

    protected override void Created() => body = Owner.Get<RigidBody>();

    public override void Show()
    {
        base.Show();
        if (behaviour == "") coinCount = Rng.Play.Range(10, 30);
        else Fields.Read(ref coinCount).Read(ref bulletCount);
    }

    protected override void Step() => body?.AddForce(ExtraWeight);

    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet) => Boom();

    // The box grants and the pop-up only shows, so a mission that ends in between loses nothing.
    void Boom()
    {
        if (isBoomed) return;
        isBoomed = true;
        AudioManager.INSTANCE.Play("Effect/gifthit");
        PrefabResources.Spawn("Effect/GiftBoxBoom", Owner.Position);
        if (coinCount > 0)
        {
            Profile.UpdateCash(coinCount);
            GameMenuAddCoinEffect.Show(coinCount, isAdd: false);
        }
        else if (bulletCount > 0)
        {
            GameWeapon.Current?.currentBullet += bulletCount;
            GameMenuAddBulletEffect.Show(bulletCount, isAdd: false);
        }
        Owner.Active = false;
        Owner.Destroy();
    }
}
