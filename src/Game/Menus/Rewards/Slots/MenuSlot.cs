/*
 * Runs a spin from the click to its prize. SpinClick has SlotMachine draw the result into `spin`,
 * then starts the reels, which call SpinEnd as they stop; the last one starts ShowPrize, and
 * TellPrize clears `spin` and reveals the rewards. The field doubles as the running flag, so while
 * it is set, neither another spin nor the close button works. The reels only play out a result
 * that is already fixed.
 */
using System.Collections;

namespace Linxi.Game;

/// <summary>The slot machine. A spin's prize is in the profile before the reels turn.</summary>
[MenuScreen(1013, "slots")]
public sealed class MenuSlot : MenuPopup, IConditionalScreen
{
    const float IdleLights = 1.5f, SpinLights = 10;
    const float FactorSeconds = 0.5f, RewardSeconds = 0.6f, WeaponSeconds = 1.8f;

    public List<SlotSpinner> spinners = [];
    public SlotMenuLights lights;
    public SlotMenuSpinButton spinBtn;
    public SlotRollBar rollBar;
    public Label remainCountLabel;

    SlotSpin? spin;

    /// <summary>Whether a spin runs, from the click until its prize is shown.</summary>
    public bool isSpinning => spin != null;

    public static bool Answers(string detail) => SlotDatas.IsComplete;

    public override void Show()
    {
        Profile.CheckDay();
        base.Show();
        AudioManager.INSTANCE.PlayBG("UI/slots_music");
    }

    public override void Hide()
    {
        base.Hide();
        AudioManager.INSTANCE.PlayBG("Bg/menu");
    }

    public override void Refresh()
    {
        spinBtn.Owner.Active = isSpinning || Profile.dailyCasinoCount > 0;
        spinBtn.SetState(isSpinning ? SlotButtonState.Spinning
            : SlotMachine.isFirstSpin ? SlotButtonState.Free
            : SlotButtonState.Paid);
        remainCountLabel.Text = WordResources.Format("slots_left", Profile.dailyCasinoCount);
    }

    public override void CloseClick()
    {
        if (!isSpinning) base.CloseClick();
    }

    public void SpinClick()
    {
        if (isSpinning || Profile.dailyCasinoCount == 0) return;
        AudioManager.INSTANCE.Play("UI/button2");
        // The callback has to fill `spin` before a successful call returns, because the next line
        // reads it.
        if (!MessageBox.Make(SlotMachine.Spin(drawn => spin = drawn))) return;
        foreach (var (reel, prize) in spinners.Zip(spin!.Items)) reel.Spin(prize);
        lights.SetSpeed(SpinLights);
        rollBar.SetRoll();
        Refresh();
    }

    protected override void Created()
    {
        foreach (var reel in spinners) reel.spinEndDelegate = SpinEnd;
    }

    protected override void Disabled()
    {
        // A reel that is disabled stops without calling spinEndDelegate, so SpinEnd would not come
        // and the prize has to be told here.
        if (isSpinning) TellPrize();
    }

    void SpinEnd()
    {
        // Each reel clears its isSpinning before it calls this, so only the last to stop gets
        // past.
        if (spinners.Exists(reel => reel.isSpinning)) return;
        lights.SetSpeed(IdleLights);
        StartCoroutine(ShowPrize(spin!));
    }

    IEnumerator ShowPrize(SlotSpin won)
    {
        Menu.Lock(this);
        Menu.INSTANCE!.watched = this;
        if (won.Weapon != "")
        {
            lights.Blink(WeaponSeconds);
            // With the 0.6 s wait below, the 1.2 s here fill the 1.8 s of blinking; a factor adds
            // another 0.5 s.
            yield return Wait.Seconds(WeaponSeconds - RewardSeconds);
        }
        if (won.Factor > 1)
        {
            foreach (var cell in spinners.Select(reel => reel.Current)) cell.Flash();
            yield return Wait.Seconds(FactorSeconds);
            foreach (var cell in spinners.Select(reel => reel.Current)) cell.Multiply(won.Factor);
        }
        yield return Wait.Seconds(RewardSeconds);

        // Whoever left the page meanwhile has been told, and may have begun another spin.
        if (spin == won) TellPrize();
    }

    void TellPrize()
    {
        spin = null;
        Menu.INSTANCE?.watched = null;
        GrantedRewards.Reveal();
        Menu.Unlock(this);
        Refresh();
    }
}
