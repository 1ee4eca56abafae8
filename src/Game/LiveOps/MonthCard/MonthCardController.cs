namespace Linxi.Game;

/// <summary>
/// The month card: gems at once, and some more on each of thirty days. The server counts the gifts, and the game keeps a copy.
/// What the player has done and the server hasn't yet confirmed is an open claim; until it is answered, only the copy counts.
/// </summary>
public sealed class MonthCardController : Component
{
    public const int MonthCardAmount = 30;
    public const string Bonus = "gold,300", Gift = "gold,30";

    const string queryString = "q?k=recordmcard&para=";
    const string buyString = "i?k=buymcard&para=", recieveString = "q?k=rewardmcard&para=";
    const string BuyBody = " ", RecieveBody = "  ";

    /// <summary>
    /// Purchases and gifts since the start: a record that was asked for before the last of them is out of date.
    /// </summary>
    static int changes;

    DateOnly today;

    public static MonthCardController? INSTANCE { get => field.Alive(); private set; }

    public static MonthCardLocalData localData => field ??= MonthCardLocalData.Load();

    /// <summary>The server has been asked once, whatever it said.</summary>
    public static bool isLoaded { get; private set; }

    /// <summary>The gifts that the player can take now.</summary>
    public static int canReceiveNumber => OpenClaim == null ? localData.Due : 0;

    /// <summary>A purchase or a gift that the server has yet to confirm.</summary>
    public static Claim? OpenClaim => Claims.Open.FirstOrDefault(IsOfCard);

    /// <summary>Whether no card is running.</summary>
    public static bool CanBuyMonthCard() => localData.Remaining == 0;

    /// <summary>Asks the server for its record.</summary>
    /// <param name="ended">Called once, whatever it says.</param>
    public static void LoadData(Action? ended = null)
    {
        int known = changes;
        WebTextRequest.Request(WebURLUtil.Address(WebURLUtil.MAIN_SERVER, queryString, Profile.userID), End, End).Owner.Survive();

        void End(WebTextRequest request)
        {
            if (request.error != "") Log.Info($"The month card's record is unknown: {request.error}");
            else if (known == changes) ProcessWithLocal(Json.ReadOrNull<MonthCardData>(request.text));
            isLoaded = true;
            ended?.Invoke();
        }
    }

    /// <param name="ended">Called once, however it ends.</param>
    public static void BuyCard(Action ended) =>
        CheckConnection(() => IabController.Purchase(StoreEntry.MonthCard, _ => ended()), failed: ended);

    /// <summary>Adds the days of a card that has been paid. Its gems are in the profile already.</summary>
    public static void AddCard()
    {
        changes++;
        localData.Extend(MonthCardAmount);
        Claims.Request(buyString, Profile.userID, BuyBody, reward: "", mayRepeat: true);
    }

    /// <summary>Asks the server for a gift. It comes with the answer, even if that takes days.</summary>
    /// <param name="ended">Called once: the question is on its way, or there is no connection.</param>
    public static void RecieveCard(Action ended) => CheckConnection(
        () =>
        {
            if (canReceiveNumber > 0) Claims.Request(recieveString, Profile.userID, RecieveBody, Gift);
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

    static bool IsOfCard(Claim claim) => claim.key is buyString or recieveString;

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
        if (claim.key == recieveString)
        {
            if (answer.StartsWith("done")) localData.Punch();
            else Toast.Show(WordResources.GetWord("card_refused"), 2);
        }
        LoadData();
    }
}
