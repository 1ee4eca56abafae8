/*
 * Shows an item's stock and turns a click into a use in two stages. OnClick refuses during a
 * cooldown, and otherwise calls clickDelegate, through which GameMenuController checks its gates
 * and calls Use. If Use returns a cooldown, the controller passes it to both buttons, so that
 * using one item blocks the other too. SetItemName has to come first, because Use looks the item
 * up by the stored name.
 */
namespace Linxi.Game;

/// <summary>The button of one item: its icon, the number left, and the cooldown.</summary>
public sealed class GameMenuItemView : Component, IWidgetListener
{
    const float TalkInterval = 1, EmptyAlpha = 0.35f;

    public Sprite bottomSprite, itemSprite;
    public Label numLabel;

    /// <summary>
    /// Static, so that refusals from both buttons share one interval.
    /// </summary>
    static double lastTalkTime = double.NegativeInfinity;

    Sprite[] overlays = [];
    double coolDownEnd;
    float cooldownTime = 1;

    public Action<GameMenuItemView>? clickDelegate { get; set; }
    public string itemName { get; private set; } = "";

    // Based on real time, so it continues while a pause has deactivated the button.
    public bool isCooling => Time.Real < coolDownEnd;

    static string NotNow => WordResources.GetWord("hud_item_not_now");

    public void SetItemName(string? name)
    {
        // A name without item data hides the button but leaves the previous itemName in place.
        if (ProfileItemConfigs.GetItemData(name ?? "") is not { } item)
        {
            Owner.Active = false;
            return;
        }
        itemName = item.name;
        itemSprite.Image = "gamemenu_" + itemName;
        itemSprite.SizeToPixels();
        itemSprite.Alpha = item.countSafe > 0 ? 1 : EmptyAlpha;
        numLabel.Text = $"{item.countSafe}";
    }

    public void OnClick()
    {
        if (isCooling) Complain(NotNow);
        else clickDelegate?.Invoke(this);
    }

    /// <summary>Uses one item. Returns the cooldown in seconds, or null if it had no effect.</summary>
    public float? Use()
    {
        if (ProfileItemConfigs.GetItemData(itemName) is not { } item) return null;
        bool isUsedUp = item.countSafe < 1;
        // The stock is checked first, because Apply carries out the effect at once.
        if (isUsedUp || ItemEffects.Apply(itemName) is not { } coolDown)
        {
            Complain(isUsedUp ? WordResources.Format("hud_item_used_up", WordResources.GetWord(item.desc)) : NotNow);
            return null;
        }

        // The label still shows the old count until the controller calls SetItemName again.
        item.countSafe--;
        Profile.UpdateItem(itemName);
        Profile.itemUseCount++;
        RecordUse();
        return coolDown;
    }

    public void CoolDown(float cd)
    {
        cooldownTime = cd;
        coolDownEnd = Time.Real + cd;
        // The overlays are created at the first cooldown and reused afterwards.
        if (overlays.Length == 0) overlays = [CreateOverlay(bottomSprite, grey: 0.4f), CreateOverlay(itemSprite, grey: 0.6f)];
        Step();
    }

    protected override void Step()
    {
        foreach (var overlay in overlays)
        {
            overlay.Owner.Active = isCooling;
            // Falls from 1 to 0: with 5 of 20 seconds left it is 0.25.
            overlay.FillAmount = (float)(coolDownEnd - Time.Real) / cooldownTime;
        }
    }

    void RecordUse()
    {
        int block = ProfileStgData.selectedCurrentBlock;
        // Boss missions are identified by their block alone; kinds other than these two aren't
        // recorded.
        int? mission = GameStgLoader.missionName switch
        {
            CMissionName.MainLine => ProfileStgData.Id(block, ProfileStgData.GetStgData(block).mainMissionIndex),
            CMissionName.Boss => block,
            _ => null,
        };
        if (mission != null) RecordUtil.recordEvent("USE_ITEM", $"{mission};{itemName}");
    }

    static Sprite CreateOverlay(Sprite original, float grey)
    {
        var overlay = original.Owner.Copy(original.Owner.Parent).Require<Sprite>();
        overlay.Color = new Color(grey, grey, grey);
        overlay.Fill = SpriteFill.Round;
        overlay.Depth = original.Depth + 1;
        return overlay;
    }

    static void Complain(string sentence)
    {
        // A dropped sentence doesn't restart the interval, so repeated clicks can't silence the
        // button for longer.
        if (Time.Real - lastTalkTime < TalkInterval) return;
        lastTalkTime = Time.Real;
        GameMenu.INSTANCE?.talkController.Talk(sentence);
    }
}
