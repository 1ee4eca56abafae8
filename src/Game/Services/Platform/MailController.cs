namespace Linxi.Game;

/// <summary>Opens mails to the support of this edition, if it has any, and shows messages that are too long for a dialog.</summary>
public static class MailController
{
    const string Subject = "QHVD Feedback";

    public static void SendMail()
    {
        string address = ChinaConfigure.data.supportAddress;
        if (address == "") ProblemReport.Tell();
        else if (IPlatform.Current?.Open($"mailto:{address}?subject={Uri.EscapeDataString(Subject)}") != true)
            Box.Tell("mail_failed", address);
    }

    public static void ShowMessage(string content) => new Box
    {
        Text = content,
        Ok = WordResources.GetWord("box_copy"),
        Cancel = WordResources.GetWord("box_close"),
        Accepted = () => Clipboard.Copy(content),
    }.Show();
}
