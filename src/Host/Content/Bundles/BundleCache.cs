/*
 * Keeps downloaded bundles on the disk, in one content folder per version, each with a checksum
 * file that marks it as complete. Unpack and Open do their file work in the background through
 * AddToContent, which indexes the folder in Assets only if that work succeeded; after that Bundles
 * can find it. Unpack leaves just one version of a name, and Open compares the folder with its
 * stored checksum.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Linxi.Host;

/// <summary>Downloaded bundles, by name and version. Once one is opened, it is found and loaded like those that ship.</summary>
public static class BundleCache
{
    const long LargestBundle = 512 << 20;
    const string VersionFolder = "version";

    /// <summary>
    /// Looks only for the checksum file; whether the contents still match it is tested in Open.
    /// </summary>
    public static bool Has(string name, int version) => Bundles.IsBundleName(name) && File.Exists(ChecksumOf(name, version));

    /// <summary>Adds a cached bundle to the content. A damaged one is deleted, and the load fails.</summary>
    public static Load Open(string name, int version) => AddToContent(name, version, () =>
    {
        string folder = FolderOf(name, version);
        // The folder is tested first because Checksum throws when there is none to enumerate.
        if (Directory.Exists(folder) && File.ReadAllText(ChecksumOf(name, version)) == Checksum(folder)) return;
        // Without its checksum the bundle no longer counts for Has. The folder itself stays until
        // the next Unpack of that name.
        File.Delete(ChecksumOf(name, version));
        throw new InvalidDataException($"The downloaded bundle \"{name}\" was damaged");
    });

    /// <summary>Unpacks a downloaded zip, deletes it, and adds the bundle to the content.</summary>
    public static Load Unpack(string zip, string name, int version) => AddToContent(name, version, () =>
    {
        if (!Bundles.IsBundleName(name)) throw new InvalidDataException($"\"{name}\" is no name of a bundle");
        string folder = FolderOf(name, version), fresh = folder + ".new";
        try
        {
            // Unpacking goes to a folder beside the final one, so a bad zip fails before any older
            // version is deleted.
            Unpack(zip, fresh);
            // Directory.Move fails if its target exists, so this has to come before it, even for
            // the same version.
            DeleteAllVersions(name);
            Directory.Move(fresh, folder);
            // Written last, so an unpacking that breaks off earlier leaves nothing that Has would
            // accept.
            File.WriteAllText(ChecksumOf(name, version), Checksum(folder));
        }
        catch (Exception error) when (error is NotSupportedException or ArgumentException)
        {
            // Background turns an InvalidDataException into a LoadFailure, but not the two types
            // caught here.
            throw new InvalidDataException("The download is no sound zip file", error);
        }
        finally
        {
            if (Directory.Exists(fresh)) Directory.Delete(fresh, recursive: true);
            File.Delete(zip);
        }
    });

    static Load AddToContent(string name, int version, Action prepare)
    {
        string folder = FolderOf(name, version);
        var load = Background.Run(() =>
        {
            prepare();
            return folder;
        });
        // Assets keeps its index in a dictionary without a lock, so indexing is kept out of the
        // background work.
        load.Then(caller: null, () =>
        {
            if (load.Failure == null) Assets.Index(ContentFolderOf(version), folder);
        });
        return load;
    }

    static void DeleteAllVersions(string name)
    {
        foreach (string contentFolder in Directory.GetDirectories(DownloadCache.Folder, VersionFolder + "*"))
        {
            // The checksum goes first, so that a deletion that fails halfway leaves no bundle that
            // seems complete.
            File.Delete(ChecksumIn(contentFolder, name));
            string folder = FolderIn(contentFolder, name);
            if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        }
    }

    static void Unpack(string zip, string target)
    {
        using var archive = ZipFile.OpenRead(zip);
        var names = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        // One allowance for all entries together: after a file of 500 MiB, 12 MiB are left.
        long room = LargestBundle;
        Directory.CreateDirectory(target);
        foreach (var entry in archive.Entries.Where(entry => !entry.FullName.EndsWith('/')))
        {
            if (!entry.FullName.Split('/').All(DownloadCache.IsFileName) || !names.Add(entry.FullName))
                throw new InvalidDataException("The download holds a file with a forbidden name");
            if (entry.Length > room) throw TooLarge();
            string path = Path.Combine(target, entry.FullName);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using var source = entry.Open();
            using var file = File.Create(path);
            room -= Copy(source, file, room);
        }
    }

    // The sizes stated in a zip file can't be trusted.
    static long Copy(Stream source, Stream target, long room)
    {
        byte[] buffer = new byte[64 << 10];
        long copied = 0;
        while (source.Read(buffer) is > 0 and var count)
        {
            copied += count;
            // Tested before writing, so no more than the allowance reaches the disk.
            if (copied > room) throw TooLarge();
            target.Write(buffer, 0, count);
        }
        return copied;
    }

    static InvalidDataException TooLarge() => new("The download is too large when it is unpacked");

    static string Checksum(string folder)
    {
        using var sum = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        // Sorting makes the sum independent of the order in which the file system lists files. The
        // relative path is hashed too, so a renamed file changes the sum.
        foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            sum.AppendData(Encoding.UTF8.GetBytes(Path.GetRelativePath(folder, file)));
            sum.AppendData(File.ReadAllBytes(file));
        }
        return Convert.ToHexString(sum.GetHashAndReset());
    }

    // Laid out as "content" is, so that a bundle's files have the same paths as those of a shipped one.
    static string ContentFolderOf(int version) => Path.Combine(DownloadCache.Folder, VersionFolder + version);

    static string FolderOf(string name, int version) => FolderIn(ContentFolderOf(version), name);

    static string ChecksumOf(string name, int version) => ChecksumIn(ContentFolderOf(version), name);

    static string FolderIn(string contentFolder, string name) => Path.Combine(contentFolder, "bundles", name);

    /// <summary>
    /// Lies outside the bundle's folder, so it is neither hashed nor indexed with it. A name of two
    /// parts still gives one file: "a/b" becomes "a+b.sha256".
    /// </summary>
    static string ChecksumIn(string contentFolder, string name) =>
        Path.Combine(contentFolder, name.Replace('/', '+') + ".sha256");
}
