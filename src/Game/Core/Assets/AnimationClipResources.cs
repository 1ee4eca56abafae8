namespace Linxi.Game;

/// <summary>Camera animation clips by name. Each is a file below "AnimationClip/" that moves a node called "camera".</summary>
public static class AnimationClipResources
{
    const string Dir = "AnimationClip/";

    /// <summary>Finds a clip by name; null, with a warning, when it is missing.</summary>
    public static ClipSet? Get(string name)
    {
        var clip = Assets.Get<ClipSet>(Dir + name);
        if (clip == null) Log.Warning("Animation Cilp Not Exist : " + name);
        return clip;
    }
}
