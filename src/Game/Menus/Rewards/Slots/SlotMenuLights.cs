namespace Linxi.Game;

/// <summary>The ring of bulbs around the slot machine. Green, red and yellow chase each other round it.</summary>
public sealed class SlotMenuLights : Component
{
    const float Acc = 5, BlinkSeconds = 0.12f;

    static readonly Color[] colours = [new(0.3f, 1, 0.35f), new(1, 0.2f, 0.12f), new(1, 0.72f, 0.2f)];

    public SceneObject bulb;

    /// <summary>The number of bulbs along the width and the height.</summary>
    public int columns = 11, rows = 7;
    public Vector2 size;

    readonly List<SlotBulb> bulbs = [];
    float speed = 1.5f, targetSpeed = 1.5f, timer, blinkSeconds;
    int index;

    /// <summary>Sets how many bulbs the light moves each second.</summary>
    public void SetSpeed(float target) => targetSpeed = target;

    /// <summary>Blinks with all bulbs at once, for a great prize.</summary>
    public void Blink(float seconds) => blinkSeconds = seconds;

    protected override void Created()
    {
        for (int i = 0; i < 2 * (columns + rows - 2); i++)
        {
            var copy = bulb.Copy(Owner);
            copy.LocalPosition = new(PlaceOf(i), 0);
            copy.Active = true;
            bulbs.Add(copy.Get<SlotBulb>()!);
        }
        Show();
    }

    protected override void Step()
    {
        speed += Math.Clamp(targetSpeed - speed, -Acc * Time.RealDelta, Acc * Time.RealDelta);
        timer += Time.RealDelta * speed;
        if (blinkSeconds > 0) ShowBlink();
        else if (timer >= 1) Turn();
    }

    void Turn()
    {
        timer = 0;
        index++;
        Show();
    }

    void Show()
    {
        for (int i = 0; i < bulbs.Count; i++)
        {
            int pattern = (index + bulbs.Count - 1 - i) % (2 * colours.Length);
            bulbs[i].Show(colours[pattern / 2], isLit: pattern % 2 == 1);
        }
    }

    void ShowBlink()
    {
        blinkSeconds -= Time.RealDelta;
        bool isLit = (int)(blinkSeconds / BlinkSeconds) % 2 == 0;
        foreach (var (i, one) in bulbs.Index()) one.Show(colours[i % colours.Length], isLit);
    }

    /// <summary>The position of a bulb, clockwise from the upper left corner.</summary>
    Vector2 PlaceOf(int i)
    {
        int right = columns - 1, down = rows - 1;
        var (x, y) = i < right ? (i, 0)
            : i < right + down ? (right, i - right)
            : i < 2 * right + down ? (2 * right + down - i, down)
            : (0, 2 * (right + down) - i);
        return new((x / (float)right - 0.5f) * size.X, (0.5f - y / (float)down) * size.Y);
    }
}
