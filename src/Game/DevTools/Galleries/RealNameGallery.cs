namespace Linxi.Game;

/// <summary>The dialogs of an edition that checks real names.</summary>
sealed class RealNameGallery : StateGallery
{
    public override Dictionary<string, Action> States { get; } = new()
    {
        ["realname"] = () => MenuRealName.Open(new()),
        ["realname-buy"] = () => MenuRealName.Open(new(Closed: () => { })),
        ["realname-night"] = () => Tell(WordResources.GetWord("realname_night")),
        ["realname-over"] = () => Tell(WordResources.GetWord("realname_over")),
        ["realname-pay"] = () => Tell(SpendingLimits.Refusal(age: 10, price: 51)!),
    };

    static void Tell(string text) => RealNameController.Told!(new(() => text));
}
