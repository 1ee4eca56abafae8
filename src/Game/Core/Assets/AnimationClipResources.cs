namespace Linxi.Game;

/// <summary>The clips of cameras by name. Each is a file below "AnimationClip/" that moves a node called "camera".</summary>
public static class AnimationClipResources
{
    const string Dir = "AnimationClip/";

    /// <summary>Null with a warning when the clip is missing.</summary>
    public static ClipSet? Get(string name)
    {
        var clip = Assets.Get<ClipSet>(Dir + name);
        if (clip == null) Log.Warning("Animation Cilp Not Exist : " + name);
        return clip;
    }
}
