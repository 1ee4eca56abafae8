namespace Linxi.Game;

/// <summary>Glass or boards that only a trigger breaks, letting out what waits behind. Text: optionally R, G, B.</summary>
public sealed class GameItemBreakThing : StgPrefabAbs
{
    CShatterTool shatterTool => Owner.Require<CShatterTool>();

    public override void Show()
    {
        base.Show();
        shatterTool.vertexColor = Fields.ColorIfCountIs(3);
    }

    public void DoBreak()
    {
        shatterTool.RemoveAllPoly();
        Owner.GetBelow<ParticleSystem>()?.Play();
        AudioManager.INSTANCE.Play("Effect/box_broken");
        ZombieDoor.WakeAll();
    }
}
