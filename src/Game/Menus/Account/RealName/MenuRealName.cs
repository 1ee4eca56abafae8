/*
 * Runs the real-name form as a panel in the box that Open builds. Pressing OK leads to MayAccept,
 * which checks the input, starts the request and keeps the box open. The answer reaches End, which
 * either accepts the box itself or makes the form usable again. The static field holds the latest
 * box, so that a new one replaces it and RealNameView can hold back its messages while it is open.
 */
namespace Linxi.Game;

/// <summary>Asks for the player's name and identity number, on the first screen and in the menu. Neither is stored.</summary>
public sealed class MenuRealName : BoxPanel
{
    const string Reward = "energypackB,4;grenade,3;boxcopper,3";

    static Box? open;

    public TextBox userName, userCode;

    bool isSending;

    public static bool IsOpen => open is { IsEnded: false };

    public static void Open(RealNameRequest request)
    {
        open?.Close();
        // A request without a Closed action makes cancelling quit the game, and the button's label
        // says so.
        open = new Box
        {
            Title = WordResources.GetWord("realname_title"),
            Text = WordResources.GetWord("realname_text"),
            Note = ServerText.Of("realname_place", WebURLUtil.Server),
            Panel = "Menu/Dialogs/RealName",
            // Without a menu, nothing could show the reward.
            PanelDetail = Menu.INSTANCE == null ? "" : Reward,
            Ok = WordResources.GetWord("realname_verify"),
            Cancel = WordResources.GetWord(request.Closed == null ? "menu_quit" : "box_close"),
            Accepted = request.Ended,
            Cancelled = request.Closed ?? RealNameController.ExitGame,
        };
        open.Show();
    }

    public override void Show(string detail) => Focus.Current = userName;

    public void SubmitName() => Focus.Current = userCode;

    public void SubmitCode() => View?.OkClick();

    /// <summary>Sends what was typed. The box stays open until the server answers.</summary>
    public override bool MayAccept()
    {
        // Another press during a request would send the data twice.
        if (isSending) return false;
        if (!RealNameCheck.IsSound(userName.Text, userCode.Text))
        {
            Toast.Show(WordResources.GetWord("realname_wrong"), 1);
            return false;
        }
        SetSending(true);
        RealNameCheck.Verify(userName.Text, userCode.Text, Box.PanelDetail, End);
        return false;
    }

    void End(RealNameAnswer answer)
    {
        Toast.Show(WordResources.GetWord(answer switch
        {
            RealNameAnswer.Verified => "realname_done",
            RealNameAnswer.Pending => "realname_waits",
            RealNameAnswer.Refused => "realname_refused",
            _ => "phone_offline",
        }), 1);
        // Pending closes the box just as Verified does. After a refusal or a failed connection,
        // the typed text stays for another try.
        if (answer is RealNameAnswer.Verified or RealNameAnswer.Pending)
        {
            userName.Text = userCode.Text = "";
            Box.Accept();
        }
        else if (!IsDestroyed) SetSending(false);
    }

    void SetSending(bool isSending)
    {
        this.isSending = isSending;
        View?.okButton.Usable = !isSending;
    }
}
