namespace Linxi.Game;

/// <summary>One sound. Text: clip, volume, pitch.</summary>
public sealed class GameItemSound : StgPrefabAbs
{
    public override void Show()
    {
        base.Show();
        string clipName = "";
        float volume = 1, pitch = 1;
        Fields.Read(ref clipName).Read(ref volume).Read(ref pitch);
        if (clipName != "") AudioManager.INSTANCE.Play(clipName, volume, pitch);
    }
}
