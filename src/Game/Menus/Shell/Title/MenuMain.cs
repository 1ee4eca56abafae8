namespace Linxi.Game;

/// <summary>The title page.</summary>
[MenuScreen(0, "main", View = "Town")]
public sealed class MenuMain : MenuPage
{
    const float PlatePadding = 20, LargestPlate = 296;

    public SceneObject btnPackages, btnShare, btnMail, btnMoreGame, buttons;
    public Grid rightGrid;
    public Sprite plate;
    public MenuMainNews news;
    public MissionCard nextMission;

    /// <summary>Whether the page has been shown since the program started.</summary>
    public static bool isShown { get; private set; }

    /// <summary>The map that the player looked at last or, if that is still locked, the furthest open one.</summary>
    static int NextMap => MissionUnlock.IsMapOpen(ProfileStgData.SelectedMap)
        ? ProfileStgData.SelectedMap
        : Math.Min(ProfileStgData.currentBlock, Constants.MAP_NUMBER - 1);

    public override void Show()
    {
        isShown = true;
        base.Show();
    }

    public override void Refresh()
    {
        btnPackages.Active = IabController.IsOpen;
        btnShare.Active = ChinaConfigure.HaveShare;
        btnMail.Active = ChinaConfigure.data.supportAddress != "";
        btnMoreGame.Active = ChinaConfigure.HaveMoreGame && PageBox.IsPage(ChinaConfigure.data.storePage);
        rightGrid.Arrange();
        news.Refresh();
        nextMission.Show(MissionBriefing.For(NextMap, CMissionName.MainLine));
    }

    public override void BackClick()
    {
        AudioManager.INSTANCE.Play("UI/back");
        ActivityMessage.SendClickRequest("EXIT", act: _ => AndroidExitBox.Show());
    }

    /// <summary>Opens one of the best packages, if there is one, and then all offers.</summary>
    public void PackagesClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        int top = PackageDatas.RandomTopPackage();
        SaleDesk.OpenBeforeShop(top < 0 ? null : StoreEntry.Package(top));
    }

    public void MailClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        MailController.SendMail();
    }

    public void ClickShare()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        MenuShare.Share();
    }

    public void ClickMoreGame()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        ActivityMessage.SendClickRequest("MOREGAME");
    }

    /// <summary>Fits the plate to the buttons, whose number changes with events.</summary>
    protected override void Step()
    {
        float height = rightGrid.Rows * rightGrid.Cell.Y + PlatePadding, scale = Math.Min(LargestPlate / height, 1);
        if (plate.Size.Y == height * scale) return;
        plate.Size = plate.Size with { Y = height * scale };
        buttons.LocalScale = new(scale);
    }

    protected override void Created() => NoticeController.NoticesGot += NoticesGot;

    protected override void Destroyed() => NoticeController.NoticesGot -= NoticesGot;

    protected override void ShowEnd()
    {
        base.ShowEnd();
        MenuDailyReward.OpenOnNewDay();
    }

    /// <summary>Refreshes the page, as a festival brings packages and news.</summary>
    void NoticesGot(bool isNew)
    {
        if (Owner.Active) Refresh();
    }
}
