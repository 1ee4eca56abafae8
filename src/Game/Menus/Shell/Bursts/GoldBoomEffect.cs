namespace Linxi.Game;

/// <summary>Celebrates money above everything else: coins, gems and silver burst, rain, or fly to their counters.</summary>
public sealed class GoldBoomEffect : Component
{
    const int Most = 30, MostRain = 25;

    public GoldBoomEffectItem sampleTrans;
    public GoldBoomEffectItemFall fsampleTrans;
    public GoldBoomEffectItemTrace tsampleTrans;
    public GoodsFlight goodsTrans;

    /// <summary>The number of icons that suits an amount.</summary>
    public static int CountFor(MoneyType money, int amount)
    {
        int worth = money switch { MoneyType.Cash => 100, MoneyType.Gold => 3, _ => 2 };
        return (int)Math.Clamp(((long)amount + worth - 1) / worth, 0, Most);
    }

    /// <summary>The number of icons that suits a gain, which is more than for a payment.</summary>
    public static int RainFor(MoneyType money, int amount) =>
        (int)Math.Clamp(money == MoneyType.Cash ? ((long)amount + 29) / 30 : amount, 0, MostRain);

    /// <summary>Lets icons burst out of a point of the world.</summary>
    public void Show(MoneyType money, int count, Vector3 from) => Make(sampleTrans, money, count, _ => Here(from));

    /// <summary>Lets icons rain from above the window onto its lower part.</summary>
    public void ShowFall(MoneyType money, int count)
    {
        float side = UICamera.Width / 2;
        Make(fsampleTrans, money, count, _ => new(Rng.Cosmetic.Range(-side, side), Rng.Cosmetic.Range(500f, 800), 0));
    }

    /// <summary>Lets icons burst out of one point of the world and fly to another.</summary>
    public void ShowTrace(MoneyType money, int count, Vector3 from, Vector3 to) => Make(tsampleTrans, money, count, icon =>
    {
        icon.targetPos = Here(to).AsVector2();
        return Here(from);
    });

    /// <summary>Lets goods rise side by side and fly to a point of the world.</summary>
    public void ShowGoods(string[] pictures, Vector3 to)
    {
        foreach (var (place, picture) in pictures.Index())
        {
            var flight = goodsTrans.Owner.Copy(Owner).Get<GoodsFlight>()!;
            flight.Owner.Active = true;
            flight.Fly(picture, place - (pictures.Length - 1) / 2f, Here(to));
        }
    }

    Vector3 Here(Vector3 point) => Owner.ToLocal(point) with { Z = 0 };

    void Make<T>(T template, MoneyType money, int count, Func<T, Vector3> place) where T : SpinningIcon
    {
        if (count <= 0) return;
        for (int i = 0; i < count; i++)
        {
            var icon = template.Owner.Copy(Owner).Get<T>()!;
            icon.prefix = money switch { MoneyType.Cash => "", MoneyType.Gold => "gem", _ => "silver" };
            icon.Owner.LocalPosition = place(icon);
            icon.Owner.Active = true;
        }
        AudioManager.INSTANCE.PlayMerged("Effect/coin_show", ignoreTimeScale: true);
    }
}
