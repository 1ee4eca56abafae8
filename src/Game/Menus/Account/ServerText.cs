namespace Linxi.Game;

/// <summary>
/// Texts that tell where the player's data goes. Each has a form for the server inside the program, and one that names a server
/// elsewhere.
/// </summary>
static class ServerText
{
    public static string Of(string word, string server) => server.StartsWith(WebURLUtil.BuiltInServer)
        ? WordResources.GetWord(word)
        : WordResources.Format($"{word}_server", new Uri(server).Host);
}
