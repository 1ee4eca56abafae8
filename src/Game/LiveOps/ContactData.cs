namespace Linxi.Game;

/// <summary>How players reach the people behind the game.</summary>
public sealed class ContactData
{
    static readonly string Key = SaveEntries.Key("Contact");

    public string QQ = "";
    public string Tel = "";
    public string Mail = "";
    public string QQs = "";
    public string WeiXinPublic = "";

    /// <summary>What the server last sent; empty texts without that.</summary>
    public static void LoadContactData() => NoticeDatas.contactData = Read(Preferences.Get(Key, "")) ?? new ContactData();

    public static void SaveContactData() => Preferences.Set(Key, Json.Write(NoticeDatas.contactData));

    /// <summary>Null when the text is no such record.</summary>
    public static ContactData? Read(string json) => Json.ReadOrNull<ContactData>(json);
}
