namespace Linxi.Game;

/// <summary>A burst of spinning coins.</summary>
public sealed class GameUIGoldBoomEffect : HudPopUp
{
    public SceneObject sampleTrans;
    public int count = 5;

    public static void Show(SceneObject? parent, int count, Vector3 offset) =>
        Open<GameUIGoldBoomEffect>("UI/GameUIGoldBoomEffect", offset.AsVector2(), "Effect/coin_show", parent)?.count = count;

    protected override void Started()
    {
        for (int i = 0; i < count; i++)
            sampleTrans.Copy(Owner).Active = true;
    }
}
