namespace Linxi.Game;

/// <summary>One slot of the cap exchange. It keeps a copy of its offer, as the server's list may change.</summary>
public sealed class CapExchangeData
{
    readonly string itemKey, countKey, offerKey;

    CapExchangeItem? copy;

    internal CapExchangeData(int postion)
    {
        this.postion = postion;
        itemKey = $"capexchange_item{postion}";
        countKey = $"capexchange_buycount{postion}";
        offerKey = $"capexchange_offer{postion}";
        itemIndex = Preferences.Get(itemKey, -1);
        currentBuyCount = Preferences.Get(countKey, 0);
        copy = Json.ReadOrNull<CapExchangeItem>(Preferences.Get(offerKey, ""));
    }

    /// <summary>The number of the slot, from 1 to 6.</summary>
    public int postion { get; }

    /// <summary>The index of the offer in the server's list; −1 for an empty slot.</summary>
    public int itemIndex { get; private set; }

    public int currentBuyCount { get; private set; }

    /// <summary>The offer in the slot. A restored backup has only its index, so it is looked up in the server's list.</summary>
    public CapExchangeItem? itemdata =>
        itemIndex < 0 ? null : copy?.index == itemIndex ? copy : CapExchange.allList.Find(offer => offer.index == itemIndex);

    public int valueRemain => Math.Max((itemdata?.buyCount ?? 0) - currentBuyCount, 0);

    public bool CanBuy => valueRemain > 0 && itemdata is { price: > 0, IsOwned: false };

    /// <summary>Buys the offer that the player sees now. If another one is drawn before he agrees, nothing is bought.</summary>
    public Deal? Buy()
    {
        if (itemdata is not { } offer) return null;
        return new Deal(new(MoneyType.Cap, offer.price), () => itemdata == offer && CanBuy, Deliver);

        void Deliver()
        {
            currentBuyCount++;
            Save();
            GrantedRewards.Give(offer.rewardString);
        }
    }

    internal void Draw(CapExchangeItem? offer)
    {
        (copy, itemIndex, currentBuyCount) = (offer, offer?.index ?? -1, 0);
        Save();
    }

    /// <summary>Restores the slot from a backup.</summary>
    internal void Restore(int item, int bought)
    {
        (copy, itemIndex, currentBuyCount) = (null, item, bought);
        Save();
    }

    void Save()
    {
        Preferences.Set(itemKey, itemIndex);
        Preferences.Set(countKey, currentBuyCount);
        Preferences.Set(offerKey, copy == null ? "" : Json.Write(copy));
    }
}
