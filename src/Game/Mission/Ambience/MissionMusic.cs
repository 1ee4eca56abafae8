namespace Linxi.Game;

/// <summary>A level's background music. It stops when the mission has ended, before the jingle of the result screen.</summary>
public sealed class MissionMusic : Component
{
    public string clipName = "";

    bool isPlaying;

    protected override void Step()
    {
        bool shouldPlay = Profile.musicEnable && HeroController.INSTANCE is { IsPlaying: true };
        if (shouldPlay == isPlaying) return;
        isPlaying = shouldPlay;
        if (shouldPlay) AudioManager.INSTANCE.PlayBG(clipName);
        else AudioManager.INSTANCE.StopBG();
    }
}
