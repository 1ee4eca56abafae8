namespace Linxi.Server;

/// <summary>The entries of the main page's banner.</summary>
sealed class News(CalendarFolder calendar)
{
    readonly List<NewsEntry> entries = calendar.ReadList<NewsEntry>("news.json");

    public string Read(RequestContext context) => Json.Write(entries.Running(context.Now).Select(running => new
    {
        TITLE = running.Entry.Title.For(context),
        CONTENT = running.Entry.Text.For(context),
        DESCRIPTION = "",
        IMG = running.Entry.Picture,
        URL = running.Entry.Opens,
        SPECIAL = "",
    }));
}

/// <param name="Opens">The link: a web address, or "item:", "gun:" or "sku:" and a name.</param>
sealed record NewsEntry(LocalizedText Title, LocalizedText Text, string Picture, string Opens = "") : IScheduled
{
    public Schedule? When { get; init; }
}
