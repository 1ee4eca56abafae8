namespace Linxi.Game;

/// <summary>What is heard on a map, for those who have the music on.</summary>
public sealed class MenuMissionSound : Component
{
    protected override void Enabled() => Owner.Require<AudioSource>().On = Profile.musicEnable;
}
