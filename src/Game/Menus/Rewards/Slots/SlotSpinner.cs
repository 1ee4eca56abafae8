namespace Linxi.Game;

/// <summary>
/// One reel. It kicks back, turns ever faster and stops at the prize that it was given. All other cells are only for show.
/// </summary>
public sealed class SlotSpinner : Component
{
    const float ShutterSeconds = 1 / 48f;
    const float BounceSeconds = 0.5f, Bounce = 26, BounceRate = 38, BounceDamping = 9;

    public int index;

    /// <summary>The number of cells that pass in one spin.</summary>
    public int spinDist = 101;

    /// <summary>Speeds in cells per second, and the acceleration between them.</summary>
    public float startSpeed = -3, maxSpeed = 10, acc = 10;

    /// <summary>The seconds from the start of a spin to its sound.</summary>
    public float rollDelay;

    /// <summary>The cells, from the pay line downwards and then from the top.</summary>
    public List<SlotCell> cells = [];
    public ParticleSystem particleSampler;

    SlotDataItem prize = new();
    AudioSource? roll;
    int currentIndex = 1;
    float speed, currentCount, sinceStop = BounceSeconds, rollTimer;

    public Action? spinEndDelegate { get; set; }

    public bool isSpinning { get; private set; }

    /// <summary>The cell on the pay line.</summary>
    public SlotCell Current => cells[currentIndex];

    public void Spin(SlotDataItem to)
    {
        (isSpinning, prize, speed, currentCount, rollTimer) = (true, to, startSpeed, 0, 0);
    }

    protected override void Created()
    {
        foreach (var cell in cells) cell.Show(SlotDatas.Draw(index, Rng.Cosmetic));
        Place(0);
    }

    protected override void Step()
    {
        if (isSpinning) Turn();
        else if (sinceStop < BounceSeconds) Settle();
    }

    protected override void Disabled()
    {
        if (!isSpinning) return;
        Current.Show(prize);
        End();
        Place(0);
    }

    void Turn()
    {
        rollTimer += Time.RealDelta;
        if (rollTimer >= rollDelay) roll ??= AudioManager.INSTANCE.Play("UI/slot_roll", Vector3.Zero, loop: true);

        speed = Math.Min(speed + Time.RealDelta * acc, maxSpeed);
        float before = MathF.Ceiling(currentCount);
        currentCount += Math.Min(1, speed * Time.RealDelta);
        if (MathF.Ceiling(currentCount) > before)
        {
            if (currentCount >= spinDist)
            {
                Stop();
                return;
            }
            currentIndex = (currentIndex + cells.Count - 1) % cells.Count;
            cells[(currentIndex + cells.Count - 1) % cells.Count].Show(Next(spinDist - currentCount));
        }
        // Before its first cell, the reel only leans back. After that, the cell on the pay line has just come from above.
        Place(currentCount <= 0 ? -currentCount : 1 - (currentCount - MathF.Floor(currentCount)));
        foreach (var cell in cells) cell.Smear(speed * ShutterSeconds * SlotCell.Height);
    }

    SlotDataItem Next(float remaining) => remaining switch
    {
        >= 1 and < 2 => prize,
        < 3 => SlotTeaser.Draw(index),
        _ => SlotDatas.Draw(index, Rng.Cosmetic),
    };

    void Stop()
    {
        End();
        sinceStop = 0;
        Place(0);
        particleSampler.Play();
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/boxget", pitch: 0.6f);
        spinEndDelegate?.Invoke();
    }

    void End()
    {
        isSpinning = false;
        roll?.Owner.Destroy();
        roll = null;
        foreach (var cell in cells) cell.Smear(0);
    }

    /// <summary>Lets the drum run a little too far and swing back.</summary>
    void Settle()
    {
        sinceStop += Time.RealDelta;
        float swing = MathF.Exp(-BounceDamping * sinceStop) * MathF.Sin(BounceRate * sinceStop);
        Place(sinceStop < BounceSeconds ? -swing * Bounce / SlotCell.Height : 0);
    }

    /// <param name="shift">The distance of the cells above their places, in cells.</param>
    void Place(float shift)
    {
        // The last cell is behind the drum, and appears where the others would leave a gap.
        ReadOnlySpan<int> places = [0, -1, shift > 0 ? -2 : 2, 1];
        for (int i = 0; i < places.Length; i++)
            cells[(currentIndex + i) % cells.Count].Place((places[i] + shift) * SlotCell.Height);
    }
}
