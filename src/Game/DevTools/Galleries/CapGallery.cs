using System.Collections;

namespace Linxi.Game;

/// <summary>The cap exchange with goods that are sold out, and without a server.</summary>
sealed class CapGallery : StateGallery
{
    const float AnswerSeconds = 0.5f;

    public override Dictionary<string, Action> States { get; } = new()
    {
        ["caps-bought"] = () =>
        {
            Profile.Cap = 500;
            CapExchange.RequestForCaps(BuyOut, _ => { });
            Menu.INSTANCE!.Go("caps");
        },
        ["caps-away"] = () =>
        {
            Menu.INSTANCE!.Go("caps");
            Menu.INSTANCE.StartCoroutine(LoseServer());
        },
    };

    static IEnumerator LoseServer()
    {
        // The page asks for new goods as it opens.
        yield return Wait.Seconds(AnswerSeconds);
        CapExchange.allList.Clear();
        Menu.INSTANCE!.RefreshAll();
        Menu.INSTANCE.Top!.Owner.GetBelow<ListStatus>()!.Tell("caps_offline_2", () => { });
    }

    static void BuyOut()
    {
        foreach (var slot in CapExchange.Slots.Take(2))
            while (slot.CanBuy) slot.Buy()!.Accept();
        while (GrantedRewards.Take() != null) { }
    }
}
