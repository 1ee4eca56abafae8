namespace Linxi.Game;

/// <summary>The poster, title and goal of the mission on the loading screen.</summary>
public sealed class MissionPoster : Component
{
    public Image poster;
    public Label titleLabel, goalLabel;

    /// <summary>The line below the title. A mission outside of the catalogue has neither.</summary>
    public Sprite rule;

    protected override void Created()
    {
        if (GameStgLoader.stgConfig is not { } mission) return;
        poster.Texture = Assets.Get<Texture>(mission.PosterPath) ?? poster.Texture;
        titleLabel.Word = mission.TitleKey;
        goalLabel.Word = mission.descriptionkey;
        rule.On = titleLabel.Shown.Length > 0;
    }

    // Frees the GPU memory for the mission.
    protected override void Destroyed() => poster.Texture?.Dispose();
}
