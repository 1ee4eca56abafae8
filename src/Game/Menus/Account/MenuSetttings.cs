namespace Linxi.Game;

/// <summary>The settings. Each change takes effect at once and is saved.</summary>
[MenuScreen(1002, "settings")]
public sealed class MenuSetttings : MenuPopup
{
    const float MaxSensitivity = 2, HeightWithoutButtons = 396;

    public CheckBox musicCheck, soundCheck, notifyCheck, notify1Check;
    public Slider sensitiveSlider;
    public Label nameLabel, sensitiveLabel;
    public MenuSettingsLanguageItem currentItem;

    /// <summary>Shown while a phone number is linked.</summary>
    public Sprite signupNotice;
    public Sprite back;

    /// <summary>Buttons to other screens. Those whose screen this edition lacks are hidden.</summary>
    public Grid buttons;

    bool isSignupPhoneShow;

    public override void Refresh()
    {
        musicCheck.Checked = Profile.musicEnable;
        soundCheck.Checked = Profile.soundEnable;
        notifyCheck.Checked = Profile.notificationEnable;
        notify1Check.Checked = Profile.notification1Enable;
        sensitiveSlider.Value = Profile.sensitive / MaxSensitivity;
        ShowSensitivity();
        nameLabel.Text = Profile.userName;
        currentItem.Set(Profile.Language);
        signupNotice.On = PhoneDataController.IsBound;
        ArrangeButtons();
        if (Profile.optionChecked) return;
        Profile.optionChecked = true;
        Profile.UpdateTips();
    }

    public void MusicClick(bool isOn)
    {
        Profile.musicEnable = isOn;
        if (isOn) AudioManager.INSTANCE.PlayBG("Bg/menu");
        else AudioManager.INSTANCE.StopBG();
        Save();
    }

    public void SoundClick(bool isOn)
    {
        Profile.soundEnable = isOn;
        Save();
    }

    public void NotificationClick(bool isOn)
    {
        Profile.notificationEnable = isOn;
        Save();
    }

    public void Notification1Click(bool isOn)
    {
        Profile.notification1Enable = isOn;
        Save();
    }

    public void SensitiveChange(float alpha)
    {
        Profile.sensitive = alpha * MaxSensitivity;
        ShowSensitivity();
    }

    /// <summary>Saves the sensitivity. Each write waits for the disk, which would make the thumb stutter.</summary>
    public void SensitiveRelease(float alpha) => Profile.UpdateSettings();

    public void EditNameClick()
    {
        AudioManager.INSTANCE.Play("UI/button2");
        PlayerName.Ask();
    }

    public void ClearClick()
    {
        AudioManager.INSTANCE.Play("UI/button2");
        MessageBox.Show(MessageBox.TAG_CLEAR_CACHE, onOk: ClearDownloads);
    }

    public void AssistClick()
    {
        AudioManager.INSTANCE.Play("UI/button2");
        if (ChinaConfigure.data.supportAddress == "") ProblemReport.Tell();
        else MessageBox.Show(MessageBox.TAG_ASSIST, onOk: ShowProfile);
    }

    public void ClickLicense() => ShowPage("agreement_license", WordResources.GetWord("agreement_license_text"));

    public void ClickPrivacy() => ShowPage("agreement_privacy", PrivacyText.Text);

    /// <summary>Refreshes once the server has said that it keeps backups.</summary>
    protected override void Step()
    {
        if (isSignupPhoneShow != Profile.isSignupPhoneShow) Refresh();
    }

    /// <summary>Shows the profile as a text that the player can send to the support.</summary>
    internal static void ShowProfile() => MailController.ShowMessage(new ProfileAdapter().ToJsonString(isForSupport: true));

    /// <summary>Deletes downloaded files, keeps what ships with the game, and reloads the animations.</summary>
    static void ClearDownloads()
    {
        LocomotionResources.Clear();
        AssetBundleStorer.ReleaseAll();
        DownloadCache.Clear();
        LocomotionResources.LoadAll();
        Menu.INSTANCE?.RefreshAll();
        Toast.Show(WordResources.GetWord("settings_cleared"), 2);
    }

    static void ShowPage(string title, string text)
    {
        AudioManager.INSTANCE.Play("UI/button2");
        new Box { Title = WordResources.GetWord(title), Text = text, Ok = WordResources.GetWord("box_close") }.Show();
    }

    static void Save()
    {
        Profile.UpdateSettings();
        AudioManager.INSTANCE.Play("UI/tab");
    }

    void ArrangeButtons()
    {
        // The server's answer, or a gift code, may have opened a route since.
        isSignupPhoneShow = Profile.isSignupPhoneShow;
        foreach (var button in buttons.Owner.GetAllBelow<RouteButton>())
            button.Check();
        buttons.Arrange();
        int shown = buttons.Owner.Children.Count(button => button.Active), rows = (shown + buttons.Columns - 1) / buttons.Columns;
        back.Size = back.Size with { Y = HeightWithoutButtons + rows * buttons.Cell.Y };
        window.LocalPosition = new(0, back.Size.Y / 2, 0);
    }

    void ShowSensitivity() => sensitiveLabel.Text = $"{GameCameraController.Sensitivity * 100:0}%";
}
