namespace Linxi.Game;

/// <summary>Plays a sound. Parameters: clip, volume, pitch.</summary>
public sealed class GameItemSound : StgPrefabAbs
{
    public override void Show()
    {
        base.Show();
        string clipName = "";
        float volume = 1, pitch = 1;
        Parameters.Read(ref clipName).Read(ref volume).Read(ref pitch);
        if (clipName != "") AudioManager.INSTANCE.Play(clipName, volume, pitch);
    }
}
