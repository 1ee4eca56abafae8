namespace Linxi.Game;

/// <summary>Lets the player choose the slot for a weapon or an item.</summary>
public sealed class EquipPanel : BoxPanel
{
    public Image gun1Texture, gun2Texture;
    public Sprite item1Sprite, item2Sprite;

    string chosen = "";

    bool IsItem => ProfileItemConfigs.GetItemData(chosen) != null;

    public override void Show(string detail)
    {
        chosen = detail;
        ShowSlot(gun1Texture, item1Sprite, IsItem ? Profile.Item1Name : Profile.Gun1Name);
        ShowSlot(gun2Texture, item2Sprite, IsItem ? Profile.Item2Name : Profile.Gun2Name);
    }

    public void Slot1Click() => Equip(isFirst: true);

    public void Slot2Click() => Equip(isFirst: false);

    void ShowSlot(Image gun, Sprite item, string name)
    {
        gun.Owner.Active = !IsItem && name != "";
        item.Owner.Active = IsItem && name != "";
        if (gun.Owner.Active) gun.Texture = MenuWeaponLoader.Picture(name);
        if (item.Owner.Active) item.Image = $"gamemenu_{name}";
    }

    void Equip(bool isFirst)
    {
        if (!TakesClicks) return;
        if (IsItem) Profile.EquipItem(chosen, isFirst);
        else Profile.EquipGun(chosen, isFirst);
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/button2");
        Accept();
    }
}
