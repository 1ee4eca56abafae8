namespace Linxi.Game;

/// <summary>A level's music. It plays until the mission is decided, and so makes way for the sting of the result.</summary>
public sealed class MissionMusic : Component
{
    public string clipName = "";

    bool isPlaying;

    protected override void Step()
    {
        bool isWanted = Profile.musicEnable && HeroController.INSTANCE is { IsPlaying: true };
        if (isWanted == isPlaying) return;
        isPlaying = isWanted;
        if (isWanted) AudioManager.INSTANCE.PlayBG(clipName);
        else AudioManager.INSTANCE.StopBG();
    }
}
