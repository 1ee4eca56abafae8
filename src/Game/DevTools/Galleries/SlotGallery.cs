namespace Linxi.Game;

/// <summary>The slot machine while it turns, with factors and with a weapon, without gems, and at the end of the day.</summary>
sealed class SlotGallery : StateGallery
{
    /// <summary>The length of a spin whose prize shows in time for the picture.</summary>
    const int FewCells = 2;

    public override Dictionary<string, Action> States { get; } = new()
    {
        ["slots-paid"] = () => Open(),
        ["slots-spinning"] = () => Spin(played: 60),
        ["slots-factors"] = () => Spin(played: 49, cells: FewCells),
        ["slots-weapon"] = () => Spin(played: 29, cells: FewCells),
        ["slots-short"] = () =>
        {
            Profile.Gold = 15;
            Open().SpinClick();
        },
        ["slots-closed"] = () =>
        {
            Profile.dailyCasinoCount = 0;
            Open();
        },
    };

    static MenuSlot Open(int played = 1)
    {
        SlotMachine.SetPlayed(played);
        Menu.INSTANCE!.Go("slots");
        return (MenuSlot)Menu.INSTANCE.Top!;
    }

    static void Spin(int played, int? cells = null)
    {
        (Profile.Gold, Profile.dailyCasinoCount) = (500, 20);
        ProfileGunData.GetGunData("M60").isOwned = false;
        var machine = Open(played);
        foreach (var reel in machine.spinners) reel.spinDist = cells ?? reel.spinDist;
        machine.SpinClick();
    }
}
