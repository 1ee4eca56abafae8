namespace Linxi.Game;

/// <summary>
/// Texts with the game's name and version, and how to reach its makers. Contacts that are left empty have no line.
/// </summary>
static class ContactText
{
    static ContactData Contact => NoticeDatas.contactData;

    public static string GameStatus => Lines(
        ("game_name", ChinaConfigure.GameName, true),
        ("game_version", ChinaConfigure.VersionName, true),
        ("contact_qq", Contact.QQ, true),
        ("contact_tel", Contact.Tel, true),
        ("contact_mail", Contact.Mail, true),
        ("contact_group", Contact.QQs, ChinaConfigure.HaveQQ),
        ("contact_wechat", Contact.WeiXinPublic, ChinaConfigure.HaveWeiXin));

    public static string Complain => Lines(
        ("complain_qq", Contact.QQ, true),
        ("complain_tel", Contact.Tel, true),
        ("complain_mail", Contact.Mail, true),
        ("contact_group", Contact.QQs, ChinaConfigure.HaveQQ),
        ("contact_wechat", Contact.WeiXinPublic, ChinaConfigure.HaveQQ)) is var lines and not ""
        ? lines
        : WordResources.GetWord("complain_nobody");

    static string Lines(params (string Word, string Value, bool IsOn)[] all) => string.Join('\n',
        from line in all
        where line.IsOn && !string.IsNullOrWhiteSpace(line.Value)
        select WordResources.Format(line.Word, line.Value));
}
