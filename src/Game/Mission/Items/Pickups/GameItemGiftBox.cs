namespace Linxi.Game;

/// <summary>Bursts at any hit and gives coins, or else bullets. Parameters: coins, bullets; empty for random coins.</summary>
public sealed class GameItemGiftBox : GameItemInteractive
{
    const int MinRandomCoins = 10, MaxRandomCoins = 30;
    static readonly Vector3 ExtraGravity = new(0, -3, 0);

    public int coinCount, bulletCount;

    RigidBody? body;
    bool isBoomed;

    protected override void Created() => body = Owner.Get<RigidBody>();

    public override void Show()
    {
        base.Show();
        if (behaviour == "") coinCount = Rng.Gameplay.Range(MinRandomCoins, MaxRandomCoins);
        else Parameters.Read(ref coinCount).Read(ref bulletCount);
    }

    protected override void Step() => body?.AddForce(ExtraGravity);

    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet) => Boom();

    // The box pays at once and the pop-up is only visual, so that nothing is lost if the mission ends meanwhile.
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
