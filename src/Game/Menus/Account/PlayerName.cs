namespace Linxi.Game;

/// <summary>Asks for the player's name, checks it and tells it to the server.</summary>
public static class PlayerName
{
    public static void Ask() => Ask(typed => Change(typed));

    /// <summary>
    /// Asks for a name before the first activity, whose board shows it. Whoever cancels keeps the current name.
    /// </summary>
    public static void AskOnce()
    {
        if (Profile.isUserNameChanged) return;
        Ask(typed =>
            {
                if (!Change(typed) && typed.Trim() != "") AskOnce();
            },
            cancel: () => Change(Profile.userName));
    }

    static void Ask(Action<string> submit, Action? cancel = null)
    {
        string title = WordResources.GetWord("settings_name_box"), hint = WordResources.GetWord("settings_name_text");
        AndroidInputNameBox.Show(Profile.userName, title, hint, submit, cancel);
    }

    /// <summary>Saves the name and sends it to the server. Refuses one that is empty, too long or indecent.</summary>
    public static bool Change(string typed)
    {
        string name = string.Concat(typed.Where(character => !char.IsControl(character))).Trim();
        if (name.EnumerateRunes().Count() is 0 or > AndroidInputNameBox.LongestName) return false;
        if (BadWord.ContainBad(name))
        {
            Toast.Show(WordResources.GetWord("settings_name_bad"), 3);
            return false;
        }
        Profile.userName = name;
        Profile.isUserNameChanged = true;
        Profile.UpdateBase();
        Menu.INSTANCE?.RefreshAll();
        string address = WebURLUtil.Address(WebURLUtil.MAIN_SERVER, "i?k=addPlayer&para=", Profile.userID);
        WebTextRequestPost.Request(address, name, null, null).Owner.Survive();
        return true;
    }
}
