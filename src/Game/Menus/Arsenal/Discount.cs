namespace Linxi.Game;

/// <summary>Formats a discount.</summary>
static class Discount
{
    /// <param name="paid">The part of the price that is left: 0.85 reads "−15%", and in Chinese "8.5折".</param>
    public static string Text(decimal paid) =>
        WordResources.Format("arsenal_cut", Profile.Language == "Chinese" ? $"{10 * paid:0.#}" : $"{100 * (1 - paid):0}");

    /// <param name="tenths">The same part in tenths, as the offer table writes it: "8_5".</param>
    public static string Text(string tenths) => Text(decimal.Parse(tenths.Replace('_', '.')) / 10);
}
