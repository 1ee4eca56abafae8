namespace Linxi.Game;

/// <summary>Announces the mission that is being loaded with its picture, title and goal.</summary>
public sealed class MissionPoster : Component
{
    public Image picture;
    public Label titleLabel, goalLabel;

    protected override void Created()
    {
        if (GameStgLoader.stgConfig is not { } mission) return;
        picture.Texture = Assets.Get<Texture>($"Missions/{mission.configureName}") ?? picture.Texture;
        titleLabel.Word = mission.configureName + "_title";
        goalLabel.Word = mission.descriptionkey;
    }

    // The graphics card has better things to hold during the mission.
    protected override void Destroyed() => picture.Texture?.Dispose();
}
