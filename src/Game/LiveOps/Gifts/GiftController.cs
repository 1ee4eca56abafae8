namespace Linxi.Game;

/// <summary>
/// Redeems gift codes. The server tells what a code holds, and the game grants it. As the request names no player, the game makes
/// sure that some types work only once.
/// </summary>
public static class GiftController
{
    const float Timeout = 10;
    const int ToastSeconds = 5, ShortToastSeconds = 1;

    /// <summary>The types of gifts that a player can redeem only once.</summary>
    public static HashSet<int> oneGiftList { get; private set; } = [];

    /// <summary>Loads the types that work only once. No code is accepted before.</summary>
    public static void LoadOneGiftControl(Action successAct, Action failAct)
    {
        WebTextRequest.Request(WebURLUtil.Switch("_OneGift_"), End, _ => Fail()).Owner.Survive();

        void End(WebTextRequest request)
        {
            DebugUI.Log("oneGift:" + request.text);
            int[] types = [.. request.text.Split(',').Where(type => int.TryParse(type, out _)).Select(int.Parse)];
            if (types.Length == 0 && request.text != "")
            {
                Fail();
                return;
            }
            oneGiftList = [.. types];
            successAct();
        }

        void Fail()
        {
            Toast.Show(WordResources.GetWord("gift_offline_later"), ShortToastSeconds);
            failAct();
        }
    }

    /// <param name="ended">Called once, when any gift is already in the profile.</param>
    public static void RequestGift(string code, Action ended) => WebTextRequest.Request(
        WebURLUtil.Address(WebURLUtil.GiftCodeServer, "q?k=gift&para=", code.Trim()),
        request =>
        {
            LoadGiftCodeSuccess(request.text);
            ended();
        },
        request =>
        {
            Toast.Show(WordResources.GetWord(request.isRefused ? "gift_wrong" : "gift_offline"), ToastSeconds);
            ended();
        },
        Timeout).Owner.Survive();

    static void LoadGiftCodeSuccess(string reply)
    {
        DebugUI.Log(reply);
        var gift = Json.ReadOrNull<NetWorkGift>(reply);
        if (gift is { type: >= -Constants.GIFTCODE_OFFSET and < Constants.GIFTCODE_OFFSET }) UseGift(gift);
        else Toast.Show(WordResources.GetWord("gift_wrong"), ToastSeconds);
    }

    /// <summary>Grants a gift and counts its use in one save.</summary>
    static void UseGift(NetWorkGift gift)
    {
        if (gift.count <= 0) return;
        ref int uses = ref Profile.giftcodeRewadStatus[gift.type + Constants.GIFTCODE_OFFSET];
        if (uses > 0 && oneGiftList.Contains(gift.type))
        {
            Toast.Show(WordResources.GetWord("gift_once"), ShortToastSeconds);
            return;
        }
        uses = CommonTools.Add(uses, 1);
        Profile.UpdateGiftCode();
        if (GiftItem.RewardOf(gift) is { Length: > 0 } reward) GrantedRewards.Give(reward);
        else OperatorGift.Use(gift.type);
    }
}
