namespace Linxi.Game;

/// <summary>The button of one item: its picture, how many are left, and the cool-down.</summary>
public sealed class GameMenuItemView : Component, IWidgetListener
{
    const float talkInterval = 1, EmptyAlpha = 0.35f;

    public Sprite bottomSprite, itemSprite;
    public Label numLabel;

    static double lastTalkTime = double.NegativeInfinity;

    Sprite[] shades = [];
    double cooledAt;
    float cooldownTime = 1;

    public Action<GameMenuItemView>? clickDelegate { get; set; }
    public string itemName { get; private set; } = "";

    // By the clock and not by steps: it runs on while a pause has the button switched off.
    public bool isCooling => Time.Real < cooledAt;

    static string NotNow => WordResources.GetWord("hud_item_not_now");

    public void SetItemName(string? name)
    {
        if (ProfileItemConfigs.GetItemData(name ?? "") is not { } item)
        {
            Owner.Active = false;
            return;
        }
        itemName = item.name;
        itemSprite.Picture = "gamemenu_" + itemName;
        itemSprite.SizeToPixels();
        itemSprite.Alpha = item.countSafe > 0 ? 1 : EmptyAlpha;
        numLabel.Text = $"{item.countSafe}";
    }

    public void OnClick()
    {
        if (isCooling) Complain(NotNow);
        else clickDelegate?.Invoke(this);
    }

    /// <summary>Spends one item if it takes effect, and then tells the seconds of the cool-down.</summary>
    public float? Use()
    {
        if (ProfileItemConfigs.GetItemData(itemName) is not { } item) return null;
        bool isUsedUp = item.countSafe < 1;
        if (isUsedUp || ItemEffects.Apply(itemName) is not { } coolDown)
        {
            Complain(isUsedUp ? WordResources.Format("hud_item_used_up", WordResources.GetWord(item.desc)) : NotNow);
            return null;
        }

        item.countSafe--;
        Profile.UpdateItem(itemName);
        Profile.itemUseCount++;
        SetItemName(itemName);
        RecordUse();
        return coolDown;
    }

    public void CoolDown(float cd)
    {
        (cooldownTime, cooledAt) = (cd, Time.Real + cd);
        if (shades.Length == 0) shades = [Shade(bottomSprite, grey: 0.4f), Shade(itemSprite, grey: 0.6f)];
        Step();
    }

    protected override void Step()
    {
        foreach (var shade in shades)
        {
            shade.Owner.Active = isCooling;
            shade.FillAmount = (float)(cooledAt - Time.Real) / cooldownTime;
        }
    }

    void RecordUse()
    {
        int block = ProfileStgData.selectedCurrentBlock;
        int? mission = GameStgLoader.missionName switch
        {
            CMissionName.MainLine => ProfileStgData.Id(block, ProfileStgData.GetStgData(block).mainMissionIndex),
            CMissionName.Boss => block,
            _ => null,
        };
        if (mission != null) RecordUtil.recordEvent("USE_ITEM", $"{mission};{itemName}");
    }

    static Sprite Shade(Sprite original, float grey)
    {
        var shade = original.Owner.Copy(original.Owner.Parent).Require<Sprite>();
        shade.Color = new Color(grey, grey, grey);
        shade.Fill = SpriteFill.Round;
        shade.Depth = original.Depth + 1;
        return shade;
    }

    static void Complain(string sentence)
    {
        if (Time.Real - lastTalkTime < talkInterval) return;
        lastTalkTime = Time.Real;
        GameMenu.INSTANCE?.talkController.Talk(sentence);
    }
}
