/*
 * Checks the splashes that BloodSequence.Show plays as a series of frames and then keeps for
 * another use. A pool holds ten at most; when all of them play, the oldest starts again at the new
 * place. The edition flags in Profile decide between red, green and no blood, and the tests set
 * them in the middle of a run.
 */
namespace Linxi.Game.Tests;

public sealed class BloodSequenceTests
{
    const string Wound = "Effect/Blood/BloodUI1";

    /// <summary>
    /// Finished splashes stay in the scene for reuse, so only running ones count as playing.
    /// </summary>
    static List<BloodSequence> Playing => [.. Scene.All<BloodSequence>().Where(sequence => sequence.IsRunning)];

    [Fact]
    public void The_eleventh_splash_restarts_the_first_and_finished_ones_are_used_again()
    {
        using var run = new MissionRun();
        for (int i = 1; i <= 10; i++)
            BloodSequence.Show(Wound, new Vector3(i, 2, 0));
        var pool = Playing;
        var first = pool.Single(sequence => sequence.Owner.Position.X == 1);
        // Moves the first splash past frame 0, so that a current of 0 further down proves a
        // restart.
        run.Step(5);

        BloodSequence.Show(Wound, new Vector3(11, 2, 0));
        Assert.Equal(10, Playing.Count);
        Assert.Equal((11, 0), (first.Owner.Position.X, first.current));

        run.Play(0.5f);
        Assert.Empty(Playing);
        BloodSequence.Show(Wound, new Vector3(12, 2, 0));
        // The twelfth must be one of the ten objects from before, not a new one.
        Assert.Contains(Assert.Single(Playing), pool);
        Assert.Empty(run.Warnings);
    }

    [Fact]
    public void Green_blood_has_a_pool_of_its_own_and_no_blood_shows_nothing()
    {
        using var run = new GameRun();
        BloodSequence.Show(Wound, Vector3.Zero);
        // The red splash is finished and free by now, but must not be lent to the green one.
        run.Play(0.5f);

        Profile.isRiverCrab = true;
        BloodSequence.Show(Wound, Vector3.Zero);
        var color = Assert.Single(Playing).sprite.Color;
        Assert.True(color.G > color.R);

        Profile.isNoBlood = true;
        BloodSequence.Show(Wound, Vector3.Zero);
        // The single one is the green splash from before; nothing was added.
        Assert.Single(Playing);
    }

    /// <summary>
    /// A splash takes 15 intervals: 15 × 0.025 = 0.375 s. At a speed of 0.2 it still runs at half
    /// speed, so 0.375 / 0.5 = 0.75 s. An interval of 0.005 is shorter than a step, so several
    /// frames must pass in one.
    /// </summary>
    [Theory]
    [InlineData(0.025f, 1, 0.375f)]
    [InlineData(0.025f, 0.2f, 0.75f)]
    [InlineData(0.005f, 1, 0.075f)]
    [InlineData(0, 1, 0)]
    public void It_ends_in_time_whatever_its_interval_and_at_half_speed_at_the_slowest(
        float interval, float gameSpeed, float seconds)
    {
        using var run = new GameRun();
        Time.Scale = gameSpeed;
        BloodSequence.Show(Wound, Vector3.Zero);
        var sequence = Assert.Single(Playing);
        sequence.interval = interval;

        Assert.Equal(seconds, run.Until(() => sequence.isAvailable), tolerance: 0.04f);
    }

    [Fact]
    public void A_template_that_starts_after_its_last_frame_is_reported()
    {
        using var run =
            new GameRun(("Prefabs/late.xml", """<BloodSequence startIndex="15" sprite="."><Sprite/></BloodSequence>"""));
        run.ExpectsErrors = true;
        Assets.Get<Template>("Prefabs/late");
        Assert.Contains("late.xml:1: startIndex", Assert.Single(run.TakeErrors()));
    }

    [Fact]
    public void A_pool_forgets_what_died_with_its_scene()
    {
        using var run = new GameRun(("Scenes/empty.xml", "<Scene/>"));
        // Fills the pool, so that one which still counted its dead would hand out destroyed
        // splashes below.
        for (int i = 0; i < 10; i++)
            BloodSequence.Show(Wound, Vector3.Zero);
        run.LoadScene("empty");
        Assert.Empty(Playing);

        BloodSequence.Show(Wound, Vector3.Zero);
        BloodSequence.Show(Wound, Vector3.Zero);
        Assert.Equal(2, Playing.Count);
    }
}
