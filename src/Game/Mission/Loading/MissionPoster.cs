namespace Linxi.Game;

/// <summary>Announces the mission that is being loaded with its picture, title and goal.</summary>
public sealed class MissionPoster : Component
{
    public Image picture;
    public Label titleLabel, goalLabel;

    protected override void Created()
    {
        if (GameStgLoader.stgConfig is not { } mission) return;
        ReleasePicture();
        picture.Texture = Assets.Get<Texture>(mission.PosterPath) ?? picture.Texture;
        titleLabel.Word = mission.TitleKey;
        goalLabel.Word = mission.descriptionkey;
    }

    protected override void Destroyed() => ReleasePicture();

    // The graphics card has better things to hold during the mission.
    void ReleasePicture() => picture.Texture?.Dispose();
}
