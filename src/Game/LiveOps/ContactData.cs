namespace Linxi.Game;

/// <summary>The contacts through which players reach the developers.</summary>
public sealed class ContactData
{
    static readonly string Key = SaveEntries.Key("Contact");

    public string QQ = "";
    public string Tel = "";
    public string Mail = "";
    public string QQs = "";
    public string WeiXinPublic = "";

    /// <summary>Loads the contacts that the server sent last; empty ones if it never did.</summary>
    public static void LoadContactData() => NoticeDatas.contactData = Read(Preferences.Get(Key, "")) ?? new ContactData();

    public static void SaveContactData() => Preferences.Set(Key, Json.Write(NoticeDatas.contactData));

    /// <summary>Parses contacts; null when the text is no such record.</summary>
    public static ContactData? Read(string json) => Json.ReadOrNull<ContactData>(json);
}
