namespace Linxi.Host;

/// <summary>
/// Thrown while reading a file that refers to a damaged one without a stand-in. So a level fails to load without its model,
/// rather than opening empty.
/// </summary>
sealed class UnreadableFile(ContentFile file) : Exception($"The file {file} is damaged");
