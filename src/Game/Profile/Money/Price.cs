namespace Linxi.Game;

/// <summary>The currencies by the numbers that dialogs are opened with.</summary>
public enum MoneyType { Cash = 0, Gold = 1, Silver = 2, Cap = 10001 }

/// <summary>An amount of one currency.</summary>
public readonly record struct Price(MoneyType Money, int Amount)
{
    /// <summary>The amount that the player lacks; 0 if he can pay.</summary>
    public int Missing => Math.Max(Amount - Balance, 0);

    /// <summary>The amount with the currency's icon, as markup for a label.</summary>
    public string Text => Marked("");

    /// <summary>The name of the currency's sprite.</summary>
    public string Icon => $"gamemenu_{Money.ToString().ToLowerInvariant()}";

    int Balance => Money switch
    {
        MoneyType.Cash => Profile.Cash,
        MoneyType.Gold => Profile.Gold,
        MoneyType.Silver => Profile.Silver,
        _ => Profile.Cap,
    };

    /// <param name="tag">The markup before the number, such as a colour.</param>
    public string Marked(string tag) => $"[@{Icon}] {tag}{Amount:N0}";

    /// <summary>Pays the price if the player has enough money. Deliver what was bought in the same step.</summary>
    public bool Pay()
    {
        if (Amount < 0 || Missing > 0) return false;
        Action<int> update = Money switch
        {
            MoneyType.Cash => Profile.UpdateCash,
            MoneyType.Gold => Profile.UpdateGold,
            MoneyType.Silver => Profile.UpdateSilver,
            _ => Profile.UpdateCap,
        };
        update(-Amount);
        return true;
    }
}
