namespace Linxi.Game;

/// <summary>The effects of the items in a mission.</summary>
static class ItemEffects
{
    const float Healing = 50;

    /// <summary>Applies an item. Returns the cooldown in seconds, or null if the item has no effect now.</summary>
    public static float? Apply(string itemName)
    {
        if (HeroController.INSTANCE is not { } hero) return null;
        var weapons = hero.weaponController;
        switch (itemName)
        {
            case "inject" when weapons.CanInject:
                weapons.InjectClick();
                return 20;
            case "bullet" when weapons.nowWeapon != null:
                weapons.DoubleDmgClick();
                return 16;
            case "ammobox" when weapons.nowWeapon != null:
                weapons.AddAmmoBox();
                return 22;
            case "grenade" when GameCameraController.INSTANCE?.gunCamera.Owner is { } eye:
                GameGrenadeNormal.Throw(eye.Position, eye.Forward);
                GameMenu.INSTANCE?.talkController.Talk(WordResources.GetWord("hud_grenade_thrown"));
                return 3;
            case "bloodbox" when hero.hp < HeroController.maxHp:
                hero.hp += Healing;
                GameItemBloodBoxEffect.Show();
                return 5;
            default:
                return null;
        }
    }
}
