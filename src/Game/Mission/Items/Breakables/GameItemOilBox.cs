namespace Linxi.Game;

/// <summary>A barrel that burns, explodes and dissolves. Parameters: damage, range, health, health at which it ignites.</summary>
public sealed class GameItemOilBox : GameItemInteractive, IPreloadsGraphics
{
    const float FadeTime = 5, DestroyTime = 4, DissolveSeconds = 3;
    const float ImpulsePerForce = 5;
    const float PushedAside = 0.5f;
    static readonly Vector3 ExplosionImpulse = new(0, 20, 0);

    public Renderer meshRenderer;
    public Texture brokenTexture;
    public RigidBody rig;
    public SceneObject fireObj;
    public ParticleSystem partSys;

    public float boomDmg = 100, boomRange = 10;
    public float hp = 100, burnHp = 75, burnSpeed = 50;

    /// <summary>Whether shots and blasts only light it, so that it burns for the same time whatever the weapon.</summary>
    public bool hasFuse;

    bool isBurned, isExploded;
    float timer;
    Vector3 place;

    void IPreloadsGraphics.PreloadGraphics()
    {
        foreach (var renderer in Owner.GetAllBelow<MeshRenderer>())
            if (renderer.SharedMaterial is { } material && CanDissolve(material))
                Graphics.WarmUp(ShaderData.MakeDissolving(new(material), ShaderData.Prop), renderer.Mesh);
    }

    public override void Show()
    {
        base.Show();
        Parameters.Read(ref boomDmg).Read(ref boomRange).Read(ref hp).Read(ref burnHp);
    }

    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet)
    {
        if (isHitByBullet) Surface.LooseMetal.ShowImpact(postion - forceDir * 0.1f, -forceDir, Owner);
        if (isExploded) return;
        if (rig.Kinematic) place = Owner.Position;
        rig.Kinematic = false;
        rig.AddImpulse(force * forceDir * ImpulsePerForce, postion);
        if (!hasFuse) Damage(dmg);
        else if (!isBurned) Damage(hp - burnHp);
    }

    protected override void Step()
    {
        // Wherever a blast has pushed it, it could close a doorway for good.
        if (!rig.Kinematic && Vector3.Distance(Owner.Position, place) > PushedAside) Owner.Get<NavObstacle>()?.On = false;
        if (!isExploded && isBurned) Damage(burnSpeed * Time.Delta);
        else if (isExploded && (timer += Time.Delta) >= FadeTime) Fade();
    }

    static bool CanDissolve(Material material) => material.Shader.Name.StartsWith(ShaderData.Prop, StringComparison.Ordinal);

    void Damage(float amount)
    {
        hp -= amount;
        if (!isBurned && hp <= burnHp) Burn();
        if (hp <= 0) Boom();
    }

    void Burn()
    {
        isBurned = true;
        fireObj.Active = true;
        partSys.Emitting = true;
    }

    void Boom()
    {
        isExploded = true;
        partSys.Emitting = false;
        meshRenderer.Material.SetTexture(Material.MainTexture, brokenTexture);
        if (PrefabResources.Spawn("Effect/OilBox_Explosion", Owner.Position)?.Get<GunGrenadeBoom>() is { } explosion)
        {
            explosion.boomDmg = boomDmg;
            explosion.boomRange = boomRange;
            Kills.ScoreBlast(explosion);
        }
        rig.AddImpulse(ExplosionImpulse);
        Owner.Get<NavObstacle>()?.On = false;
        AudioManager.INSTANCE.PlayBlast("Effect/oilbox_boom", Owner.Position);
    }

    void Fade()
    {
        On = false;
        Owner.Destroy(DestroyTime);
        Owner.Get<BlobShadow>()?.On = false;
        if (!CanDissolve(meshRenderer.Material)) return;
        ShaderData.MakeDissolving(meshRenderer.Material, ShaderData.Prop);
        TweenMatDissolve.Begin(meshRenderer.Owner, DissolveSeconds, 1).ignoreTimeScale = false;
    }
}
