namespace Linxi.Game;

/// <summary>The player's options. Each acts and is saved at once.</summary>
[MenuScreen(1002, "settings")]
public sealed class MenuSetttings : MenuPopup
{
    const float MaxSensitivity = 2;
    const int LongestName = 16;

    public CheckBox musicCheck, soundCheck, notifyCheck, notify1Check;
    public Slider sensitiveSlider;
    public Label nameLabel, languageLabel;

    public override void Refresh()
    {
        musicCheck.Checked = Profile.musicEnable;
        soundCheck.Checked = Profile.soundEnable;
        notifyCheck.Checked = Profile.notificationEnable;
        notify1Check.Checked = Profile.notification1Enable;
        sensitiveSlider.Value = Profile.sensitive / MaxSensitivity;
        nameLabel.Text = Profile.userName;
        languageLabel.Text = ProfileLanguageConfigs.LanguagesAppearance[ProfileLanguageConfigs.GetIndex(Profile.Language)];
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
        Profile.UpdateSettings();
    }

    public void EditNameClick()
    {
        AudioManager.INSTANCE.Play("UI/button2");
        string title = WordResources.GetWord("settings_name"), hint = WordResources.GetWord("settings_name_text");
        AndroidInputNameBox.Show(Profile.userName, title, hint, Rename);
    }

    public void ClickLicense() => Box.Tell("agreement_license");

    public void ClickPrivacy() => new Box
    {
        Title = WordResources.GetWord("agreement_privacy"),
        Text = PrivacyText.Text,
        Ok = WordResources.GetWord("box_close"),
    }.Show();

    /// <summary>Takes a name of 1 to 16 characters.</summary>
    void Rename(string typed)
    {
        string name = string.Concat(typed.Where(character => !char.IsControl(character))).Trim();
        if (name.Length is 0 or > LongestName) return;
        if (BadWord.ContainBad(name))
        {
            Toast.Show(WordResources.GetWord("settings_name_bad"), 3);
            return;
        }
        Profile.userName = name;
        Profile.isUserNameChanged = true;
        Profile.UpdateBase();
        Refresh();
    }

    static void Save()
    {
        Profile.UpdateSettings();
        AudioManager.INSTANCE.Play("UI/button2");
    }
}
