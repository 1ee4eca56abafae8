namespace Linxi.Game.Tests;

public sealed class MoneyTests : IDisposable
{
    readonly SavedGame game = new SavedGame().Start();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_reward_grants_and_saves_every_kind_whatever_its_case()
    {
        Profile.Grant("cash,500;GOLD,10;silver,x;cap,2;ENERGYPACKS,2;m4,1;xmas1300,Xmas1300;texture,dragon;,;unicorn,3");
        Assert.Equal(["Unknown reward \"unicorn,3\""], game.Run.Warnings);

        game.Start();
        Assert.Equal((1300, 10, 10, 2), (Profile.Cash, Profile.Gold, Profile.Silver, Profile.Cap));
        Assert.Equal(2, ProfileItemConfigs.GetItemData("energypackS")!.countSafe);
        Assert.Equal(["M629", "M4", "Xmas1300"], ProfileGunConfigs.OwnedArray);
        Assert.Equal(5, ProfileGunData.GetGunData("Dragon").textureState);
    }

    [Theory]
    [InlineData(199_999_200, 200_000_000)]
    [InlineData(199_999_201, 199_999_999)]
    [InlineData(int.MaxValue, 199_999_999)]
    public void Coins_stop_at_their_limit(int gain, int balance)
    {
        Profile.UpdateCash(gain);
        Assert.Equal(balance, Profile.Cash);
    }

    [Fact]
    public void Other_goods_never_become_debts_and_a_reward_takes_nothing()
    {
        const string Much = "gold,2147483647;silver,2147483647;cap,2147483647;grenade,2147483647";
        Profile.Grant($"{Much};{Much}");
        Assert.Empty(game.Run.Warnings);
        Profile.Grant("gold,-7;cash,-1;grenade,-2");
        Assert.Equal(3, game.Run.Warnings.Count);

        game.Start();
        Assert.All([Profile.Gold, Profile.Silver, Profile.Cap, ProfileItemConfigs.GetItemData("grenade")!.countSafe],
            owned => Assert.Equal(int.MaxValue, owned));
        Assert.Equal((800, 0), (Profile.Cash, Profile.useGemCount));
    }

    [Fact]
    public void Spending_is_recorded_at_the_true_time()
    {
        game.Run.Play(3);
        long now = new DateTimeOffset(Clock.Utc).ToUnixTimeMilliseconds();
        Profile.UpdateGold(-30);
        MoneyRecords.Recharge(0.99m);

        game.Start();
        Assert.Equal(30, Profile.useGemCount);
        Assert.Equal(30, MoneyRecords.INSTANCE.GetGemAmount($"{now}", $"{now}"));
        Assert.Equal(0, MoneyRecords.INSTANCE.GetGemAmount("999", $"{now - 1}"));
        Assert.Equal(0.99f, MoneyRecords.INSTANCE.GetRMBAmount("999", $"{now}"));
    }

    [Fact]
    public void The_latest_spendings_stay_whatever_a_clock_that_was_ahead_has_added()
    {
        var entries = MoneyRecords.INSTANCE.gemRecord.recordList;
        entries.AddRange(Enumerable.Range(1, 2500).Select(time => new RecordData { Time = $"{time}", Amount = "1" }));
        entries.Add(new() { Time = "9999999999999", Amount = "1" });
        MoneyRecords.ConsumeGems(30);
        Assert.Equal(1998 + 30, MoneyRecords.INSTANCE.GetGemAmount("1", "9999999999998"));
    }

    [Theory]
    [InlineData("RMBRecord")]
    [InlineData("GemRecord")]
    [InlineData("PURCHASE_TIMES")]
    public void An_unreadable_record_is_kept_under_a_second_key(string name)
    {
        string damaged = CommonTools.EncodeString("{\"recordList\":[{\"Ti");
        Preferences.Set(CommonTools.EncodeString(name), damaged);
        MoneyRecords.Recharge(6);
        PurchaseTimesData.INSTANCE.AddCashPurchaseTimes(0);

        Assert.Equal(damaged, Preferences.Get(CommonTools.EncodeString(name + "Damaged"), ""));
        Assert.Single(MoneyRecords.INSTANCE.rmbRecord.recordList);
        Assert.Equal(1, PurchaseTimesData.INSTANCE.GetCashPurchaseTimes(0));
    }

    [Theory]
    [InlineData("null")]
    [InlineData("[null]")]
    public void A_record_without_its_list_or_an_entry_does_not_stop_a_payment_half_way(string list)
    {
        Preferences.Set(CommonTools.EncodeString("GemRecord"), CommonTools.EncodeString($"{{\"recordList\":{list}}}"));
        Profile.UpdateGold(-3);
        Assert.Single(MoneyRecords.INSTANCE.gemRecord.recordList);
    }

    [Fact]
    public void A_pack_pays_its_bonus_once_and_afterwards_only_in_a_sale()
    {
        Assert.Equal(540, CurrencyDatas.GetCurrencyAmount(CurrencyType.Gem, 2, 0));
        PurchaseTimesData.INSTANCE.AddGoldPurchaseTimes(2);

        game.Start();
        Assert.Equal(360, CurrencyDatas.GetCurrencyAmount(CurrencyType.Gem, 2, 0));
        Assert.Equal(54000, CurrencyDatas.GetCurrencyAmount(CurrencyType.Gold, 3, 0));
        DiscountData.Current.CASH1 = "0.2";
        Assert.Equal(7800, CurrencyDatas.GetCurrencyAmount(CurrencyType.Gold, 1, 0));
    }

    [Fact]
    public void A_counter_that_the_record_lacks_counts_as_bought()
    {
        Preferences.Set(CommonTools.EncodeString("PURCHASE_TIMES"), CommonTools.EncodeString("{\"packetItem22\":0}"));
        Assert.Equal([0, 0, 1], new[] { 16, 22, 23 }.Select(PurchaseTimesData.INSTANCE.GetPackagePurchaseTimes));
    }

    [Theory]
    [InlineData(true, 500, 3)]
    [InlineData(false, 500, 2)]
    [InlineData(true, 99999, 6)]
    public void The_suggested_pack_is_one_that_is_on_offer(bool thirdParty, int lacking, int pack)
    {
        ChinaConfigure.data.haveThirdPay = thirdParty;
        Assert.Equal(pack, CurrencyDatas.GetCurrencyForSomeMoney(CurrencyType.Gem, lacking).index);
    }

    [Fact]
    public void A_masked_value_comes_back_and_an_edited_one_does_not()
    {
        Assert.All(["", "25", new string('x', 300), "名字 and more"], text =>
            Assert.Equal(text, CEncryptTool.DecodeString(CEncryptTool.EncodeString(text))));
        string masked = CEncryptTool.EncodeObject(25);
        Assert.Equal((36, 25), (masked.Length, CEncryptTool.DecodeInt(masked, -1)));
        Assert.Equal(-1, CEncryptTool.DecodeInt(masked[..4] + (char)(masked[4] + 1) + masked[5..], -1));
        Assert.Equal(-1, CEncryptTool.DecodeInt(masked[..31], -1));
    }
}
