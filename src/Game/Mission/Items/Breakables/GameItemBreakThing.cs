namespace Linxi.Game;

/// <summary>Glass or boards that a trigger breaks, which wakes the zombies behind. Parameters: optionally R, G, B.</summary>
public sealed class GameItemBreakThing : StgPrefabAbs
{
    /// <summary>The glass or boards; null once the last piece is gone.</summary>
    CShatterTool? shatterTool => Owner.GetBelow<CShatterTool>();

    public override void Show()
    {
        base.Show();
        shatterTool?.vertexColor = Parameters.ColorIfCountIs(3);
    }

    public void DoBreak()
    {
        shatterTool?.RemoveAllPoly();
        Owner.GetBelow<ParticleSystem>()?.Play();
        ZombieDoor.WakeAll();
    }
}
