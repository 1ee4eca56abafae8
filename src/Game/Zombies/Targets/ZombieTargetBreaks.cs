using System.Collections;

namespace Linxi.Game;

/// <summary>A pane that keeps the zombies out; the mission fails soon after it breaks. Its text: health[,R,G,B].</summary>
public sealed class ZombieTargetBreaks : ZombieTarget
{
    const float FailureDelay = 3;

    public MeshRenderer glass;

    CShatterTool shatterTool => Owner.Require<CShatterTool>();

    public override void Show()
    {
        float health = 0;
        Fields.Read(ref health);
        if (health > 0) maxBlood = health;
        shatterTool.vertexColor = Fields.ColorIfCountIs(4);
        glass.Material.SetColor("_MainColor", glass.Material.GetColor("_MainColor") * shatterTool.vertexColor);
        base.Show();
    }

    protected override void Lost() => Run(Break());

    IEnumerator Break()
    {
        shatterTool.RemoveAllPoly();
        glass.Owner.Active = false;
        yield return Wait.Seconds(FailureDelay);
        base.Lost();
    }
}
