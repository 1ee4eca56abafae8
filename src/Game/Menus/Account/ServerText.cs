namespace Linxi.Game;

/// <summary>
/// Texts that tell where the player's data goes. Each has one form for the built-in server, and one that names a remote server.
/// </summary>
static class ServerText
{
    public static string Of(string word, string server) => server.StartsWith(WebURLUtil.BuiltInServer)
        ? WordResources.GetWord(word)
        : WordResources.Format($"{word}_server", new Uri(server).Host);
}
