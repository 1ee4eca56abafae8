namespace Linxi.Game;

/// <summary>A walker whose trunk bursts open when a shot there kills it.</summary>
public sealed class ZombieBoomer : ZombieWalkerSlow
{
    Texture? texture;

    public override void Hit(float dmg, Vector2 attackedBlend, Vector2 attackedForce, float basePower)
    {
        bool isKill = !isDead && hp > 0 && dmg >= hp;
        base.Hit(dmg, attackedBlend, attackedForce, basePower);
        if (isKill && attackedBlend == Vector2.Zero && texture != null) BurstOpen(texture);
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
