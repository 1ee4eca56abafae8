namespace Linxi.Game;

/// <summary>A crate that takes several hits and drops an item. Parameters: health; "cash", "bullet" or "blood"; count.</summary>
public sealed class GameItemItemBox : GameItemInteractive
{
    public float hp = 10;
    public string itemName = "bullet";
    public int count = 1;

    bool isBoomed;

    public override void Show()
    {
        base.Show();
        Parameters.Read(ref hp).Read(ref itemName).Read(ref count);
    }

    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet)
    {
        if (isBoomed) return;
        hp -= dmg;
        if (isHitByBullet) Surface.LooseWood.ShowImpact(postion, -forceDir);
        if (hp <= 0) Boom();
    }

    void Boom()
    {
        isBoomed = true;
        switch (itemName)
        {
            case "cash": Profile.UpdateCash(count); break;
            case "bullet": HeroController.INSTANCE?.weaponController.AddBullet(count); break;
            case "blood": HeroController.INSTANCE?.hp += count; break;
        }
        PrefabResources.Spawn("Effect/BoxBrokenEffect", Owner.Position + new Vector3(0, 0.6f, 0), Owner.Rotation);
        AudioManager.INSTANCE.PlayAt("Effect/box_broken", Owner.Position);
        Owner.Active = false;
        Owner.Destroy();
    }
}
