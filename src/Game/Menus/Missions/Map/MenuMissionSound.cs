namespace Linxi.Game;

/// <summary>The sound of a map, which plays only with the music on.</summary>
public sealed class MenuMissionSound : Component
{
    protected override void Enabled() => Owner.Require<AudioSource>().On = Profile.musicEnable;
}
