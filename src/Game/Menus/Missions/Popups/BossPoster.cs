namespace Linxi.Game;

/// <summary>A pop-up with the wanted poster of an area's boss, which also recommends a rifle for the player's area.</summary>
public abstract class BossPoster : MenuPopup
{
    static readonly (string Name, int Power)[] bosses =
        [("butcher", 521), ("convict", 906), ("spider", 1190), ("doctor", 1454), ("cousin", 1720), ("wolfking", 2200)];

    public Image portrait;
    public Label contentLabel1, contentLabel2;
    public Button buyObj;

    protected abstract int Area { get; }

    /// <summary>The part of the word keys that tells what has happened to the boss.</summary>
    protected abstract string Event { get; }

    protected int Power => Boss.Power;

    (string Name, int Power) Boss => bosses[Math.Clamp(Area, 0, bosses.Length - 1)];

    /// <summary>The rifle for the area that the player has reached, or a better one; null if there is nothing to gain.</summary>
    static string? Rifle
    {
        get
        {
            int area = ProfileStgData.currentBlock;
            if (area >= bosses.Length) return null;
            return WeaponAdvice.New(MissionRules.Of(area, CMissionName.Boss), bosses[area].Power, area);
        }
    }

    public override void Refresh()
    {
        portrait.Texture = Assets.Get<Texture>($"UI/Bosses/{Boss.Name}");
        contentLabel1.Word = $"boss_{Boss.Name}_{Event}";
        contentLabel2.Word = $"boss_{Boss.Name}_{Event}_text";
        buyObj.Owner.Active = Rifle != null && MenuScreens.Find("gun") != null;
        buyObj.Label!.Text = WordResources.Format("boss_rifle", Rifle);
    }

    public void BuyClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        Menu.INSTANCE!.Go($"gun:{Rifle}");
    }
}
