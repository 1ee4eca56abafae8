/*
 * Loads a wound texture for its type at set-up and, on a deadly hit to the trunk, puts it on the
 * renderers and spawns blood at the spine.
 */
namespace Linxi.Game;

/// <summary>A walker whose trunk bursts open when a shot there kills it.</summary>
public sealed class ZombieBoomer : ZombieWalkerSlow
{
    Texture? texture;

    protected override void React(Wound wound)
    {
        base.React(wound);
        // A corpse is excluded, so hits after death don't burst it. Without a texture it dies like
        // its base.
        if (!isDead && wound is { IsDeadly: true, Part: { X: 0, Y: 0 } } && texture != null) BurstOpen(texture);
    }

    protected override void SetProp()
    {
        base.SetProp();
        texture = Assets.Get<Texture>($"Texture/{typeName.Split('_')[0]}/boom");
    }

    void BurstOpen(Texture wound)
    {
        foreach (var renderer in zombieRenderers)
            renderer.Material.SetTexture("_MainTex", wound);
        if (!Profile.isNoBlood && anim.Bone(HumanoidBone.Spine) is { } spine)
            PrefabResources.Spawn("Effect/Blood/BloodSplatLarge" + Profile.RiverCrabString, spine.Position);
    }
}
