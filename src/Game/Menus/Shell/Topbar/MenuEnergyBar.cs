/*
 * SetCurrent creates missing cells up to the maximum energy, sets the bar's width and starts the
 * blinking, while Step fills the cells from the stored count.
 */
namespace Linxi.Game;

/// <summary>The energy as a row of cells. The next one fills up while the player waits for it.</summary>
public sealed class MenuEnergyBar : Component
{
    const float CellWidth = 11, BlinkSeconds = 0.3f;
    const int Blinks = 2;

    public SceneObject cellTemplate;

    readonly List<Sprite> fills = [];
    int current = -1;

    /// <summary>Sets the energy, and blinks the cells that are won or lost.</summary>
    public void SetCurrent(int count)
    {
        while (fills.Count < Profile.EnergyMax) fills.Add(AddCell());
        count = Math.Clamp(count, 0, fills.Count);
        Owner.Require<TopbarPart>().width = cellTemplate.LocalPosition.X + fills.Count * CellWidth;
        // A negative current marks the first call, which blinks nothing. Going from 3 to 5 or from
        // 5 to 3 blinks cells 3 and 4.
        if (current >= 0)
            for (int i = Math.Min(current, count); i < Math.Max(current, count); i++)
                Blink(fills[i]);
        current = count;
    }

    protected override void Step()
    {
        for (int i = 0; i < fills.Count; i++)
        {
            // A lost cell stays full while it blinks, or else it would be emptied before its
            // fading could be seen.
            bool isBlinking = fills[i].Owner.Get<TweenUIAlpha>() is { On: true };
            fills[i].FillAmount = i < current || isBlinking ? 1 : i == current ? EnergyRecovery.Progress : 0;
        }
    }

    Sprite AddCell()
    {
        var cell = cellTemplate.Copy(Owner);
        // The new cell isn't in the list yet, so the count is its index and the first cell gets no
        // offset.
        cell.LocalPosition += new Vector3(CellWidth * fills.Count, 0, 0);
        cell.Active = true;
        return cell.Find("fill")!.Require<Sprite>();
    }

    static void Blink(Sprite cell)
    {
        var tween = UITweener.Begin<TweenUIAlpha>(cell.Owner, BlinkSeconds);
        (tween.from, tween.to) = (1, 0);
        tween.style = UITweener.Style.PingPong;
        (tween.isPingPongLoop, tween.PingPongTimes) = (false, Blinks);
    }
}
