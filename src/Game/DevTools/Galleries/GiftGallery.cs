namespace Linxi.Game;

/// <summary>The dialog that asks for a gift code.</summary>
sealed class GiftGallery : StateGallery
{
    public override Dictionary<string, Action> States { get; } = new()
    {
        ["gift-code"] = () =>
        {
            Menu.INSTANCE!.Go("settings");
            Menu.INSTANCE.Top!.Owner.GetBelow<GiftButton>()!.GiftClick();
        },
    };
}
