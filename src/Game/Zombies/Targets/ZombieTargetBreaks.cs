using System.Collections;

namespace Linxi.Game;

/// <summary>A window that keeps the zombies out; the mission fails soon after it breaks. Parameters: health[,R,G,B].</summary>
public sealed class ZombieTargetBreaks : ZombieTarget
{
    const float FailureDelay = 3;

    List<CShatterTool> Glasses => Owner.GetAllBelow<CShatterTool>();

    public override void Show()
    {
        Parameters.ReadPositive(ref maxBlood);
        Glasses.ForEach(glass => glass.vertexColor = Parameters.ColorIfCountIs(4));
        base.Show();
    }

    protected override void OnHealthDepleted() => StartCoroutine(Break());

    IEnumerator Break()
    {
        Glasses.ForEach(glass => glass.RemoveAllPoly());
        yield return Wait.Seconds(FailureDelay);
        base.OnHealthDepleted();
    }
}
