using System.Collections;

namespace Linxi.Game;

/// <summary>A window that keeps the zombies out; the mission fails soon after it breaks. Parameters: health[,R,G,B].</summary>
public sealed class ZombieTargetBreaks : ZombieTarget
{
    const float FailureDelay = 3;

    public MeshRenderer glass;

    CShatterTool shatterTool => Owner.Require<CShatterTool>();

    public override void Show()
    {
        float health = 0;
        Parameters.Read(ref health);
        if (health > 0) maxBlood = health;
        shatterTool.vertexColor = Parameters.ColorIfCountIs(4);
        glass.Material.SetColor("_MainColor", glass.Material.GetColor("_MainColor") * shatterTool.vertexColor);
        base.Show();
    }

    protected override void OnHealthDepleted() => StartCoroutine(Break());

    IEnumerator Break()
    {
        shatterTool.RemoveAllPoly();
        glass.Owner.Active = false;
        yield return Wait.Seconds(FailureDelay);
        base.OnHealthDepleted();
    }
}
