namespace Linxi.Game;

/// <summary>States of the pages and the bars around them, such as a close-up, waiting and empty lists.</summary>
sealed class ShellGallery : StateGallery
{
    const float WaitingSeconds = 1.2f;

    public override Dictionary<string, Action> States { get; } = new()
    {
        ["closeup"] = () =>
        {
            Menu.INSTANCE!.Go("loadout");
            ((MenuFirstpage)Menu.INSTANCE.Top!).ToggleView();
        },
        ["update"] = () => Menu.INSTANCE!.Owner.Require<MenuVersionChecker>().Show(),
        ["waiting"] = () => Menu.Lock(new SceneObject("request").Add(new DestroySelf { destroyTime = WaitingSeconds })),
        ["list-loading"] = () => ShowList(list => list.ShowLoading()),
        ["list-failed"] = () => ShowList(list => list.ShowFailed(() => { })),
        ["list-empty"] = () => ShowList(list =>
        {
            list.emptyWord = "list_empty";
            list.Show<MenuSettingsLanguageItem, int>([], (_, _) => { });
        }),
    };

    static void ShowList(Action<RowList> change)
    {
        Menu.INSTANCE!.Go("language");
        change(Menu.INSTANCE.Top!.Owner.GetBelow<RowList>()!);
    }
}
