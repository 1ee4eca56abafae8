namespace Linxi.Host;

/// <summary>
/// Thrown while reading a file that refers to a damaged one without a stand-in, or to a missing template. So a level fails to
/// load without its model, rather than opening empty.
/// </summary>
sealed class UnreadableFile(string file) : Exception($"The file {file} is missing or damaged");
