using System.Collections;

namespace Linxi.Game;

/// <summary>Holds a weapon up on its stage to show one of its parts, which glows, and changes its skin.</summary>
public sealed class MenuUpgradeGunShow : Component
{
    const float MoveSeconds = 2, TurnSeconds = 1, GlowSpeed = 2.5f, GlowPulse = 0.3f;
    const float BurnSeconds = 0.75f;

    /// <summary>The colours of the parts in a weapon's mask, by <see cref="GunAccessType"/>.</summary>
    static readonly Vector4[] accColor =
        [new(1, 0, 0, 1), new(0, 1, 0, 1), new(0, 0, 1, 1), new(1, 1, 0, 1), new(1, 0, 1, 1), new(0, 1, 1, 1)];

    public MenuWeaponLoader loader;

    Texture? nextSkin;
    float glow;

    public bool IsShowingPart { get; private set; }

    /// <summary>The skin that is shown or about to be.</summary>
    public int Skin { get; private set; }

    Material Material => loader.normalMat!;

    public void SetAcc(int part) => SetAcc(part, loader.accPoses[part]);

    public void SetAcc(int part, GunPose pose)
    {
        IsShowingPart = true;
        Material.SetTexture(MenuWeaponLoader.PartMaskProperty, loader.PartMask);
        Material.SetVector("_PatternColor", accColor[part]);
        glow = 0;
        MoveTo(pose);
    }

    public void ResetAcc()
    {
        IsShowingPart = false;
        MoveTo(new(Vector3.Zero, Vector3.Zero, Vector3.One));
    }

    /// <summary>Burns another skin across the weapon. A burn that is still running ends at once.</summary>
    public void ShowSkin(int level)
    {
        EndBurn();
        Skin = level;
        nextSkin = loader.Skin(level);
        StartCoroutine(Burn(nextSkin, level));
    }

    protected override void Created()
    {
        Skin = loader.textureLevel;
        MenuGunLight.SetGunLight(Owner, Skin);
    }

    protected override void Step()
    {
        Material.SetVector("_CombPath", new(Owner.Position, 0.26f / Owner.WorldScale.X));
        glow = Geometry.MoveTowards(glow, IsShowingPart ? 1 : 0, Time.RealDelta * GlowSpeed);
        Material.SetFloat("_Glow", glow * (1 - GlowPulse * (0.5f + 0.5f * MathF.Sin((float)Time.Real * 4))));
        if (glow == 0) Material.SetTexture(MenuWeaponLoader.PartMaskProperty, null);
    }

    // Waits for the texture, which another thread decodes.
    IEnumerator Burn(Texture? skin, int level)
    {
        while (Graphics.IsWarmingUp) yield return null;
        if (skin != nextSkin) yield break;
        AudioManager.INSTANCE.Play("UI/diss");
        Material.SetTexture("_DissTex", Assets.Get<Texture>("Diss"));
        Material.SetTexture(MenuWeaponLoader.NextSkinProperty, skin);
        var burn = Owner.GetOrAdd<TweenMatCombine>();
        burn.SetMaterial(Material);
        (burn.from, burn.to, burn.duration) = (0, 1, BurnSeconds);
        burn.onFinished = _ => EndBurn();
        burn.Replay();
        MenuGunLight.SetGunLight(Owner, level);
    }

    void EndBurn()
    {
        if (nextSkin != null) Material.SetTexture(Material.MainTexture, nextSkin);
        Material.SetTexture(MenuWeaponLoader.NextSkinProperty, null);
        nextSkin = null;
    }

    void MoveTo(GunPose pose)
    {
        TweenPosition.Begin(Owner, MoveSeconds, pose.Position).method = UITweener.Method.ExponentialOut;
        TweenRotation.Begin(Owner, TurnSeconds, pose.Euler).method = UITweener.Method.ExponentialOut;
        TweenScale.Begin(Owner, TurnSeconds, pose.Scale).method = UITweener.Method.ExponentialOut;
    }
}
