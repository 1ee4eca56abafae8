/*
 * The one active panel of four is the state of this screen: Show picks the first and SetMode makes
 * each later change. Linking runs from UploadClick through the server's check to the bound panel.
 * Restoring runs from RestoreClick through Fetch to Compare, which holds the fetched profile until
 * AcceptClick applies it. Both requests can end after the screen has gone, so their callbacks
 * check that it is alive before they touch its widgets.
 */
namespace Linxi.Game;

/// <summary>
/// Links a phone number, which turns backups on, and then shows the state of the backup. The route "phone:restore" asks for
/// the code of a backup instead, and shows what is in it before anything changes.
/// </summary>
[MenuScreen(1102, "phone")]
public sealed class MenuSignupPhone : MenuPopup, IConditionalScreen
{
    const string RestoreDetail = "restore";
    const int SignsInGroup = 4;

    /// <summary>The states of this screen, of which one is shown.</summary>
    public SceneObject signupObject, boundObject, restoreObject, compareObject;
    public TextBox signupPhoneNumber, restoreCodeNumber;
    public Label signupPlace, numberLabel, uploadLabel, codeLabel, boundPlace, restorePlace;
    public ProfileSummary own, copied;

    /// <summary>
    /// The upload time last drawn, null while the label says pending. Step compares it with the
    /// current one to redraw only on a change.
    /// </summary>
    DateTime? shownUpload;
    ProfileAdapter? backup;

    /// <summary>
    /// Splits the code for reading: "ABCDEFGHIJ" becomes "ABCD EFGH IJ", the last group taking what
    /// is left.
    /// </summary>
    static string GroupedCode =>
        string.Join(' ', PhoneDataController.RestoreCode.Chunk(SignsInGroup).Select(group => new string(group)));

    /// <summary>
    /// The restore route opens on either flag, the plain route only on the first; neither opens
    /// without IsAvailable.
    /// </summary>
    public static bool Answers(string detail) => PhoneDataController.IsAvailable
        && (Profile.isSignupPhoneShow || detail == RestoreDetail && PhoneDataController.isShowRestore);

    public override void Show()
    {
        signupPhoneNumber.Text = restoreCodeNumber.Text = "";
        // The route's detail goes first, so a player with a linked number can still enter a code.
        SetMode(Detail == RestoreDetail ? restoreObject : PhoneDataController.IsBound ? boundObject : signupObject);
        base.Show();
    }

    public override void Refresh()
    {
        signupPlace.Text = Place("phone_place");
        boundPlace.Text = Place("phone_code");
        restorePlace.Text = Place("restore_ask");
        numberLabel.Text = Profile.userPhoneNumber;
        codeLabel.Text = GroupedCode;
        shownUpload = PhoneDataController.LastUpload;
        uploadLabel.Text = shownUpload is { } time
            ? $"{time.ToLocalTime():yyyy-MM-dd HH:mm}"
            : WordResources.GetWord("phone_pending");
        own.Show(Profile.userName, Profile.Exp, ProfileStgData.currentBlock, Profile.Cash, Profile.Gold);
        if (backup != null) copied.Show(backup.userName, backup.Exp, backup.currentBlock, backup.Cash, backup.Gold);
    }

    /// <summary>
    /// From the comparison, back leads to the code entry instead of closing the screen.
    /// </summary>
    public override void BackClick()
    {
        if (compareObject.Active) CancelClick();
        else base.BackClick();
    }

    public void UploadClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        string number = signupPhoneNumber.Text.Trim();
        if (PhoneDataController.IsPhoneNumber(number)) UploadPhone(number);
        else Toast.Show(WordResources.GetWord("phone_wrong"), 1);
    }

    public void CopyClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        Clipboard.Copy(GroupedCode);
    }

    public void RestoreClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        if (PhoneDataController.ParseCode(restoreCodeNumber.Text) is not { } code)
        {
            Toast.Show(WordResources.GetWord("restore_wrong"), 1);
            return;
        }
        Menu.Lock(this);
        PhoneDataController.Fetch(code, found =>
        {
            // Unlocking comes before the check for a living screen; otherwise a screen that has
            // gone would leave its lock behind.
            Menu.Unlock(this);
            if (found != null && this.Alive() != null) Compare(found);
        });
    }

    /// <summary>Restores the backup and reloads the menu, so that nothing in it still shows the old profile.</summary>
    public void AcceptClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        // A restore that returns false leaves the comparison open and the menu unlocked.
        if (backup == null || !PhoneDataController.Restore(backup)) return;
        Menu.Lock(this);
        // Read after the restore, so the setting is the one now in the profile.
        if (!Profile.musicEnable) AudioManager.INSTANCE.StopBG();
        new SceneObject(nameof(MenuLoader)).Add(new MenuLoader()).StartLoad();
    }

    public void CancelClick()
    {
        AudioManager.INSTANCE.Play("UI/back");
        SetMode(restoreObject);
    }

    internal void Compare(ProfileAdapter found)
    {
        // Set before Refresh, which fills the second summary only when there is a backup.
        backup = found;
        SetMode(compareObject);
        Refresh();
    }

    protected override void Step()
    {
        if (boundObject.Active && shownUpload != PhoneDataController.LastUpload) Refresh();
    }

    static string Place(string word) => ServerText.Of(word, WebURLUtil.MAIN_SERVER);

    /// <summary>
    /// The part must be one of the four, or all of them are hidden.
    /// </summary>
    void SetMode(SceneObject part)
    {
        foreach (var other in new[] { signupObject, boundObject, restoreObject, compareObject })
            other.Active = other == part;
    }

    void UploadPhone(string number)
    {
        Menu.Lock(this);
        string address = WebURLUtil.Address(WebURLUtil.MAIN_SERVER, "q?k=checkaccount&para=", number);
        // End serves success and failure alike and judges by the text: "ok" links, an empty text
        // means offline, another answer means taken.
        WebTextRequest.Request(address, End, End).Owner.Survive();

        void End(WebTextRequest request)
        {
            Menu.Unlock(this);
            bool isAccepted = request.text.Trim() == "ok";
            Toast.Show(WordResources.GetWord(isAccepted ? "phone_bound" : request.text == "" ? "phone_offline" : "phone_taken"),
                1);
            if (!isAccepted) return;
            // Saved and uploaded before the check for a living screen, so an accepted number
            // counts even if the player has left.
            Profile.userPhoneNumber = number;
            Profile.UpdateBase();
            PhoneDataController.ImmediateUpload();
            if (this.Alive() == null) return;
            SetMode(boundObject);
            Menu.INSTANCE!.RefreshAll();
        }
    }
}
