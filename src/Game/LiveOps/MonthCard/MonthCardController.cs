namespace Linxi.Game;

/// <summary>
/// The month card: gems at once, and a daily gift for thirty days. The server counts the gifts, and the game keeps a copy.
/// Purchases and gifts that the server hasn't yet confirmed are open claims; until they are answered, only the copy counts. Each
/// claim brings the copy along, by which a server that doesn't know the card registers it.
/// </summary>
public sealed class MonthCardController : Component
{
    public const int MonthCardAmount = 30;
    public const string Bonus = "gold,300", Gift = "gold,30";

    const string QueryString = "q?k=recordmcard&para=";
    const string BuyString = "i?k=buymcard&para=", RecieveString = "q?k=rewardmcard&para=";
    const string BuyBody = " ", RecieveBody = "  ";

    /// <summary>
    /// The number of purchases and gifts since the start. A server's record requested before the last change is outdated.
    /// </summary>
    static int changes;

    DateOnly today;

    public static MonthCardController? INSTANCE { get => field.Alive(); private set; }

    public static MonthCardLocalData localData => field ??= MonthCardLocalData.Load();

    /// <summary>Whether the server has been asked, even if it didn't answer.</summary>
    public static bool isLoaded { get; private set; }

    /// <summary>The number of gifts that the player can take now.</summary>
    public static int canReceiveNumber => OpenClaim == null ? localData.Due : 0;

    /// <summary>The purchase or gift that the server has yet to confirm; null without one.</summary>
    public static Claim? OpenClaim => Claims.Open.FirstOrDefault(IsOfCard);

    /// <summary>Whether no card is running.</summary>
    public static bool CanBuyMonthCard() => localData.Remaining == 0;

    /// <summary>Updates the copy from the server's record.</summary>
    /// <param name="ended">Called once, also when the server doesn't answer.</param>
    public static void LoadData(Action? ended = null)
    {
        int known = changes;
        WebTextRequest.Request(WebURLUtil.Address(WebURLUtil.MAIN_SERVER, QueryString, Profile.userID), End, End).Owner.Survive();

        void End(WebTextRequest request)
        {
            if (request.error != "") Log.Info($"The month card's record is unknown: {request.error}");
            else if (known == changes) ProcessWithLocal(Json.ReadOrNull<MonthCardData>(request.text));
            isLoaded = true;
            ended?.Invoke();
        }
    }

    /// <param name="ended">Called once, whatever the outcome.</param>
    public static void BuyCard(Action ended) =>
        CheckConnection(() => IabController.Purchase(StoreEntry.MonthCard, _ => ended()), failed: ended);

    /// <summary>Adds the days of a card that was paid for. Its gems are in the profile already.</summary>
    public static void AddCard()
    {
        changes++;
        string body = BuyBody + localData;
        localData.Extend(MonthCardAmount);
        Claims.Request(BuyString, Profile.userID, body, reward: "", mayRepeat: true);
    }

    /// <summary>Claims a gift from the server. It is granted with the answer, even if that takes days.</summary>
    /// <param name="ended">Called once, when the claim is on its way or there is no connection.</param>
    public static void RecieveCard(Action ended) => CheckConnection(
        () =>
        {
            if (canReceiveNumber > 0) Claims.Request(RecieveString, Profile.userID, RecieveBody + localData, Gift);
            ended();
        },
        failed: ended);

    protected override void Created()
    {
        if (INSTANCE != null) return;
        INSTANCE = this;
        Claims.Answered += ClaimEnd;
    }

    protected override void Step()
    {
        if (today == ServerClock.Today) return;
        today = ServerClock.Today;
        localData.MendDate();
    }

    protected override void Destroyed() => Claims.Answered -= ClaimEnd;

    static bool IsOfCard(Claim claim) => claim.key is BuyString or RecieveString;

    static void ProcessWithLocal(MonthCardData? data)
    {
        if (data is { IsCard: true } && OpenClaim == null) localData.CopyFrom(data);
    }

    static void CheckConnection(Action connected, Action failed) => WebTextRequest.Request(
        WebURLUtil.Address(WebURLUtil.MAIN_SERVER, "q?k=time"),
        _ => connected(),
        _ =>
        {
            Toast.Show(WordResources.GetWord("card_offline"), 2);
            failed();
        }).Owner.Survive();

    void ClaimEnd(Claim claim, string answer)
    {
        if (!IsOfCard(claim)) return;
        changes++;
        if (claim.key == RecieveString)
        {
            if (answer.StartsWith("done")) localData.Punch();
            else Toast.Show(WordResources.GetWord("card_refused"), 2);
        }
        LoadData();
    }
}
