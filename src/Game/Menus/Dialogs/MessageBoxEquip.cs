/*
 * Show keeps the name in chosen and draws what the two slots hold now; a click then puts chosen
 * into one of them and accepts the box. Whether chosen has item data decides between item slots
 * and gun slots, in drawing as in equipping. So chosen has to be set before anything reads IsItem.
 */
namespace Linxi.Game;

/// <summary>Lets the player choose the slot for a weapon or an item.</summary>
public sealed class MessageBoxEquip : BoxPanel
{
    public Image gun1Texture, gun2Texture;
    public Sprite item1Sprite, item2Sprite;
    public SceneObject addSpriteObj1, addSpriteObj2;
    public Button slot1, slot2;

    string chosen = "";

    bool IsItem => ProfileItemConfigs.GetItemData(chosen) != null;

    public override void Show(string detail)
    {
        chosen = detail;
        // An item that is used up passes through Left as an empty name, so its slot appears free;
        // gun names are taken as they stand.
        ShowSlot(gun1Texture, item1Sprite, addSpriteObj1, IsItem ? Left(Profile.Item1Name) : Profile.Gun1Name);
        ShowSlot(gun2Texture, item2Sprite, addSpriteObj2, IsItem ? Left(Profile.Item2Name) : Profile.Gun2Name);
        // Enter replaces nothing while a slot is free.
        Focus.Current = addSpriteObj2.Active && !addSpriteObj1.Active ? slot2 : slot1;
    }

    public void Slot1Click() => Equip(isFirst: true);

    public void Slot2Click() => Equip(isFirst: false);

    /// <summary>The item, or empty if the player has used the last one.</summary>
    static string Left(string item) => ProfileItemConfigs.IsOwned(item) ? item : "";

    /// <summary>
    /// An empty name means a free slot, which shows only the add object. Otherwise either the gun
    /// or the item picture is active, and only that one is loaded.
    /// </summary>
    void ShowSlot(Image gun, Sprite item, SceneObject add, string name)
    {
        gun.Owner.Active = !IsItem && name != "";
        item.Owner.Active = IsItem && name != "";
        add.Active = name == "";
        if (gun.Owner.Active) gun.Texture = MenuWeaponLoader.Picture(name);
        if (item.Owner.Active) item.Image = $"gamemenu_{name}";
    }

    void Equip(bool isFirst)
    {
        if (!TakesClicks) return;
        if (IsItem) Profile.EquipItem(chosen, isFirst);
        else Profile.EquipGun(chosen, isFirst);
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/button2");
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/equip");
        Box.Accept();
    }
}
