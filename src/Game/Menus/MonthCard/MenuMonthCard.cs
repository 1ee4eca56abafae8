/*
 * Draws the card's gifts, price buttons and waiting marks from one snapshot of
 * MonthCardController's state. Step compares that snapshot with the present state and calls
 * Refresh when they differ, so changes made elsewhere reach the screen. Buying and receiving set
 * isAsking, which shows the card as busy until the controller calls AskEnd.
 */
namespace Linxi.Game;

/// <summary>The month card as a ration card: a hole is punched for each gift that was taken.</summary>
[MenuScreen(1127, "month-card")]
public sealed class MenuMonthCard : MenuPopup, IConditionalScreen
{
    const float SecondsBetweenGifts = 1;

    public RowList holes;
    public Label labelRemain, labelNotice;
    public Button RewardButton, buyButton, renewButton;
    public SceneObject Rewarded, pending, loadingCircle;

    bool isAsking;
    /// <summary>
    /// Starts at negative infinity so that the first click passes the interval test however early
    /// it comes.
    /// </summary>
    double lastRecieveTime = double.NegativeInfinity;
    (int, int, int, Claim?, bool) shown;

    static (int, int, int, Claim?, bool) State
    {
        get
        {
            var card = MonthCardController.localData;
            var claim = MonthCardController.OpenClaim;
            bool isBusy = !MonthCardController.isLoaded || claim is { isSending: true };
            return (card.recievedCount, card.totalCount, MonthCardController.canReceiveNumber, claim, isBusy);
        }
    }

    /// <summary>Whether the card can be bought or still has gifts.</summary>
    public static bool Answers(string detail) => StoreEntry.MonthCard.IsListed || MonthCardController.localData.Remaining > 0;

    public override void Refresh()
    {
        shown = State;
        var (taken, total, due, claim, isBusy) = shown;
        // State leaves isAsking out, so Step can't notice it; Ask and AskEnd therefore call
        // Refresh themselves.
        isBusy |= isAsking;
        loadingCircle.Active = isBusy;
        pending.Active = !isBusy && claim != null;
        RewardButton.Owner.Active = !isBusy && due > 0;
        // Shown when gifts remain but none is due and no claim is open.
        Rewarded.Active = !isBusy && claim == null && due == 0 && taken < total;

        labelRemain.Text = $"{total - taken}/{total}";
        labelNotice.Text = NoticeDatas.contactData.QQ;
        // A total of 0 offers the first purchase and a higher one the renewal, so the two buttons
        // don't appear together.
        ShowPrice(buyButton, "card_buy", isBusy, isDue: total == 0);
        ShowPrice(renewButton, "card_renew", isBusy, isDue: total > 0);

        // A renewed card continues on a second side.
        int punched = taken % MonthCardController.MonthCardAmount;
        // Days count from 0 here and from 1 on the holes. If a side held 30, then 32 taken and 1
        // due would punch holes 1 and 2 and mark hole 3 as due.
        holes.Show<MonthCardHole, int>(Enumerable.Range(0, MonthCardController.MonthCardAmount),
            (hole, day) => hole.Show(day + 1, isPunched: day < punched, isDue: day >= punched && day < punched + due));
    }

    public void BuyCard()
    {
        AudioManager.INSTANCE.Play("UI/button2");
        Ask();
        MonthCardController.BuyCard(AskEnd);
    }

    public void RecieveCard()
    {
        if (Time.Real - lastRecieveTime < SecondsBetweenGifts) return;
        lastRecieveTime = Time.Real;
        AudioManager.INSTANCE.Play("UI/button2");
        Ask();
        MonthCardController.RecieveCard(AskEnd);
    }

    protected override void Step()
    {
        if (shown != State) Refresh();
    }

    static void ShowPrice(Button button, string word, bool isBusy, bool isDue)
    {
        button.Owner.Active = isDue && StoreEntry.MonthCard.IsListed;
        button.Usable = !isBusy;
        button.Label!.Text = WordResources.Format(word, Till.PriceText(StoreEntry.MonthCard.Price));
    }

    void Ask()
    {
        isAsking = true;
        Refresh();
    }

    void AskEnd()
    {
        isAsking = false;
        // The answer may arrive after the pop-up is gone, when there is nothing left to draw.
        if (!IsDestroyed) Refresh();
    }
}
