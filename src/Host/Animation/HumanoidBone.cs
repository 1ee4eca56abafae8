namespace Linxi.Host;

/// <summary>The bones that every humanoid has, whatever its skeleton calls them.</summary>
public enum HumanoidBone
{
    Head,
    Neck,
    Chest,
    Spine,
    LeftHand,
    RightHand,
}
