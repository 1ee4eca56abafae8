namespace Linxi.Game;

/// <summary>The slot machine while it turns, with factors and with a weapon, without gems, and at the end of the day.</summary>
sealed class SlotGallery : StateGallery
{
    public override Dictionary<string, Action> States { get; } = new()
    {
        ["slots-paid"] = () => Open(),
        ["slots-spinning"] = () => Spin(played: 60),
        ["slots-factors"] = () => Spin(played: 49),
        ["slots-weapon"] = () => Spin(played: 29),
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

    static void Spin(int played)
    {
        (Profile.Gold, Profile.dailyCasinoCount) = (500, 20);
        ProfileGunData.GetGunData("M60").isOwned = false;
        Open(played).SpinClick();
    }
}
