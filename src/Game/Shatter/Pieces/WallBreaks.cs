/*
 * Bundles several broken-off pieces into one falling slab and releases them on first contact or
 * after five seconds. Carry must fill the slab first; Burst then hands each piece its push
 * direction and lets it fly alone.
 */
namespace Linxi.Game;

/// <summary>A slab that falls as one and bursts into its pieces where it first hits something.</summary>
public sealed class WallBreaks : WallBreak, IContactListener
{
    const float LongestFall = 5;

    readonly List<WallBreak> items = [];

    public void Carry(List<WallBreak> pieces)
    {
        foreach (var piece in pieces)
        {
            piece.Owner.Active = false;
            piece.Owner.SetParent(Owner, keepWorldPose: true);
            piece.Owner.LocalScale = MIN_SCALE_V3;
            items.Add(piece);
        }
    }

    void IContactListener.ContactBegan(Contact contact) => Burst(-contact.Normal);

    protected override void Step()
    {
        time += Time.Delta;
        if (time > enablePhysicsTime) mcollider.On = true;
        if (time > LongestFall) Burst(dir);
    }

    void Burst(Vector3 from)
    {
        // A contact and the time limit can both ask for a burst; End switches the slab off, so
        // only the first counts.
        if (!Owner.Active) return;
        foreach (var piece in items)
        {
            piece.dir = from;
            piece.DoShow();
        }
        // Comes last: DoShow has detached the pieces by now, so they outlive the slab.
        End();
    }
}
