/*
 * Copies a sample dot as often as needed and keeps all copies, hiding surplus ones for reuse.
 * SetIndex must follow SetCount, which doesn't colour new dots.
 */
namespace Linxi.Game;

/// <summary>A row of dots, one for each page. That of the current page is lit.</summary>
public sealed class MenuMainIndexer : Component
{
    const float Distance = 14;

    static readonly Color grayColor = new(0.4f, 0.4f, 0.4f);

    public Sprite itemSampleTrans;

    readonly List<Sprite> itemList = [];

    public void SetCount(int count)
    {
        while (itemList.Count < count) itemList.Add(itemSampleTrans.Owner.Copy(Owner).Get<Sprite>()!);
        foreach (var (index, item) in itemList.Index())
        {
            item.Owner.Active = index < count;
            // Centres the visible dots: three lie at −14, 0 and 14, two at −7 and 7.
            item.Owner.LocalPosition = new((index - (count - 1) / 2f) * Distance, 0, 0);
        }
    }

    public void SetIndex(int index)
    {
        foreach (var (place, item) in itemList.Index())
            item.Color = place == index ? Color.White : grayColor;
    }
}
