namespace Linxi.Game;

/// <summary>The backup's screen: for a new number, once it is linked, and as it restores a copy.</summary>
sealed class BackupGallery : StateGallery
{
    public override Dictionary<string, Action> States { get; } = new()
    {
        ["phone-new"] = () => Open("phone"),
        ["phone-bound"] = () =>
        {
            Profile.userPhoneNumber = "13800138000";
            Open("phone");
            Profile.userPhoneNumber = "";
        },
        ["phone-restore"] = () => Open("phone:restore"),
        ["phone-compare"] = () =>
            Open("phone:restore").Compare(ProfileAdapter.FromJsonData(new ProfileAdapter().ToJsonString())!),
        ["settings-assist"] = MenuSetttings.ShowProfile,
    };

    static MenuSignupPhone Open(string route)
    {
        // The server's answer, which sets this, comes later.
        Profile.isSignupPhoneShow = true;
        Menu.INSTANCE!.Go(route);
        return (MenuSignupPhone)Menu.INSTANCE.Top!;
    }
}
