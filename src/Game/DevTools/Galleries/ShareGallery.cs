namespace Linxi.Game;

/// <summary>The strips on shared pictures, the box that shows such a picture, and the question for a rating.</summary>
sealed class ShareGallery : StateGallery
{
    const float Seconds = 1.7f;

    public override Dictionary<string, Action> States { get; } = new()
    {
        ["share-title"] = () => Pose("main", ""),
        ["share-weapon"] = () => Pose("loadout", Profile.Gun1Name),
        ["share-saved"] = () => SharedPicture.Tell(Sample()),
        ["rate-ask"] = RateController.Show,
    };

    static string Sample()
    {
        string file = Path.Combine(DownloadCache.Folder, "Linxi-2026-12-27-183000.jpg");
        Directory.CreateDirectory(DownloadCache.Folder);
        File.WriteAllBytes(file, JpegFile.Encode(Assets.Get<Texture>("UI/Backdrop")!, maxWidth: 512));
        return file;
    }

    static void Pose(string route, string gun)
    {
        Menu.INSTANCE!.Go(route);
        MenuShare.Pose(gun).Owner.Add(new DestroySelf { destroyTime = Seconds });
    }
}
