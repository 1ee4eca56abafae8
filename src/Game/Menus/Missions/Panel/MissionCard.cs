namespace Linxi.Game;

/// <summary>The card of a mission: its picture and title.</summary>
public sealed class MissionCard : Component
{
    const float FadeSeconds = 0.25f;

    public Image poster;
    public Label kindLabel, titleLabel;
    public SceneObject lockObj;

    string shown = "", wanted = "";

    /// <summary>The picture of the mission, shown as soon as it has been decoded.</summary>
    Texture? picture;

    public void Show(MissionBriefing mission)
    {
        bool isChallenge = mission.Kind == CMissionName.WeaponLearn;
        kindLabel.Word = $"mission_kind_{mission.Kind}";
        titleLabel.Text = mission.IsSecret ? WordResources.GetWord($"map_{mission.Map}")
            : isChallenge ? mission.Gun1.Name
            : WordResources.GetWord(mission.Config.TitleKey);
        lockObj.Active = mission.IsSecret;
        wanted = mission.IsSecret ? ""
            : isChallenge ? ProfileGunConfigs.AssetPath(mission.Gun1.Name, "ui1")
            : mission.Config.CardPath;
    }

    /// <summary>Loads the picture in the step after the choice, so that choosing stays quick.</summary>
    protected override void Step()
    {
        if (wanted != shown) Read();
        if (picture == null || picture == poster.Texture || !Graphics.IsReady(picture)) return;
        poster.Texture = picture;
        TweenAlpha.Begin(poster.Owner, FadeSeconds, 1);
    }

    protected override void Destroyed() => picture?.Dispose();

    void Read()
    {
        shown = wanted;
        picture?.Dispose();
        poster.Texture = null;
        poster.Alpha = 0;
        picture = wanted == "" ? null : Assets.Get<Texture>(wanted);
        if (picture != null) Graphics.Upload(picture);
    }
}
