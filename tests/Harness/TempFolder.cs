/*
 * Creates a uniquely named directory in the system's temporary folder, resolves names against it,
 * and deletes it with all its content on Dispose.
 */
namespace Linxi.Harness;

/// <summary>A folder for one test's saves or content, removed afterwards.</summary>
public sealed class TempFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("linxi-").FullName;

    public string this[string name] => System.IO.Path.Combine(Path, name);

    public void Write(string name, string text)
    {
        // The name may include subfolders, which WriteAllText does not create.
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(this[name])!);
        File.WriteAllText(this[name], text);
    }

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
