namespace Linxi.Game;

/// <summary>Copies texts to the clipboard and tells the player.</summary>
public static class Clipboard
{
    public static void Copy(string text)
    {
        bool isCopied = IPlatform.Current?.Copy(text) == true;
        Toast.Show(WordResources.GetWord(isCopied ? "box_copied" : "box_not_copied"), 1);
    }
}
