namespace Linxi.Game;

/// <summary>A row of tabs that is dragged sideways and snaps. The one that rests in the middle is chosen.</summary>
public sealed class TabStrip : Component
{
    const float TapSeconds = 0.35f, TapPart = 0.5f, SnapSeconds = 0.2f, SnapPart = 0.75f;
    const float Shakes = 0.75f, SecondsAhead = 0.2f, SpeedKept = 0.6f;

    public RowList list;
    public TweenDragPanel slider;
    public float spacing = 200;

    /// <summary>
    /// If above 0, the strip is aligned to the left with room for this many tabs, and dragging it chooses none.
    /// </summary>
    public int fromLeft;

    /// <summary>Called with the index of a tab that the player has chosen.</summary>
    public Operation? change;

    /// <summary>Called when Enter is pressed on the chosen tab.</summary>
    public Operation? enter;

    StripTab[] tabs = [];

    /// <summary>The tab that will be chosen when the strip comes to rest.</summary>
    int target;

    int count;
    float speed;

    public int Chosen { get; private set; }

    bool HasFocus => Focus.Current?.Owner.GetAbove<TabStrip>() == this;

    /// <summary>Fills the strip and moves it to a tab without calling <see cref="change"/>.</summary>
    public void Show<TTab, TItem>(IReadOnlyList<TItem> items, int chosen, Action<TTab, TItem> fill) where TTab : class
    {
        bool hadFocus = HasFocus;
        list.Show(items, fill);
        count = items.Count;
        tabs = [.. list.grid.Owner.Children.Where(row => row != list.rowTemplate).Select(row => row.Require<StripTab>())];
        foreach (var (index, tab) in tabs.Index())
            tab.index = index;
        slider.On = false;
        slider.offset = RestOf(chosen);
        Mark(target = chosen);

        // The tab that had the focus may be one too many now.
        if (hadFocus && !HasFocus) TakeFocus();
    }

    /// <summary>Slides to a tab, which is chosen on the way.</summary>
    public void Choose(int index)
    {
        if (index == target || index < 0 || index >= count) return;
        AudioManager.INSTANCE.Play("UI/tab");
        Slide(RestOf(index), index, TapSeconds, TapPart, UITweener.Method.DampOut);
    }

    public void Turn(int by) => Choose(target + by);

    /// <summary>Gives the chosen tab the keyboard focus.</summary>
    public void TakeFocus()
    {
        if (Chosen < tabs.Length) Focus.Current = tabs[Chosen].Owner.Get<Control>();
    }

    internal void Drag(float by)
    {
        slider.On = false;
        slider.offset += by;
        speed = by / Time.RealDelta;
    }

    internal void Release()
    {
        if (slider.On && speed == 0) return;
        int index = TabAt(slider.offset + speed * SecondsAhead);
        speed = 0;
        float rest = fromLeft > 0 ? -spacing * Math.Min(index, Math.Max(count - fromLeft, 0)) : RestOf(index);
        Slide(rest, fromLeft > 0 ? Chosen : index, SnapSeconds, SnapPart, UITweener.Method.EaseInOut);
    }

    internal void Click(int index)
    {
        if (index != Chosen) Choose(index);
        else if (ActionButton.IsByKey) enter?.Invoke(Owner);
    }

    // The speed of a drag fades while the strip is held still, so that a slow release doesn't throw it.
    protected override void Step() => speed = Math.Abs(speed) < spacing ? 0 : speed * SpeedKept;

    void Slide(float offset, int index, float seconds, float part, UITweener.Method method)
    {
        target = index;
        var slide = TweenDragPanel.Begin(slider.Owner, seconds, offset);
        slide.method = method;
        slide.dampShakTimes = Shakes;
        slide.partFactor = part;
        slide.tweenPartDelegate = () => Arrive(index);
        slide.Play(true);
    }

    void Arrive(int index)
    {
        if (index == Chosen) return;
        Mark(index);
        change?.Invoke(Owner, index);
    }

    void Mark(int index)
    {
        Chosen = index;
        foreach (var tab in tabs)
            tab.SetChosen(tab.index == index);

        // Mouse and wheel choose without the focus. It follows, so that Enter acts on what the page shows.
        if (fromLeft == 0 && HasFocus) TakeFocus();
    }

    float RestOf(int index) =>
        -spacing * (fromLeft > 0 ? Math.Clamp(index + 2 - fromLeft, 0, Math.Max(count - fromLeft, 0)) : index);

    /// <summary>The tab nearest to an offset or, in a strip aligned to the left, the one before it.</summary>
    int TabAt(float offset)
    {
        float place = -offset / spacing;
        return Math.Clamp((int)(fromLeft > 0 ? MathF.Floor(place) : MathF.Ceiling(place - 0.5f)), 0, Math.Max(count - 1, 0));
    }
}
