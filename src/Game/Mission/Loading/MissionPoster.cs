namespace Linxi.Game;

/// <summary>The poster, title and goal of the mission on the loading screen.</summary>
public sealed class MissionPoster : Component
{
    public LatePicture poster;
    public Label titleLabel, goalLabel;

    /// <summary>The line below the title. A mission outside of the catalogue has neither.</summary>
    public Sprite rule;

    protected override void Created()
    {
        if (GameStgLoader.stgConfig is not { } mission) return;
        poster.Show(mission.PosterPath);
        titleLabel.Word = mission.TitleKey;
        goalLabel.Word = mission.descriptionkey;
        rule.On = titleLabel.Shown.Length > 0;
    }

    // Frees the GPU memory for the mission.
    protected override void Destroyed() => poster.Owner.Require<Image>().Texture?.Dispose();
}
