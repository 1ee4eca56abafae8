namespace Linxi.Game;

/// <summary>An unseen target that stands for a piece of the scenery, such as a barricade. Its text is its health.</summary>
public sealed class ZombieTargetNull : ZombieTarget
{
    public override void Show()
    {
        if (Fields.Count == 1) Fields.Read(ref maxBlood);
        base.Show();
    }
}
