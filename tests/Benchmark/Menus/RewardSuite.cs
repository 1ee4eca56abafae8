/*
 * Times the opening of the achievements in fresh runs, then steps the slot machine in a run of its
 * own. Spin is called once per step and starts a new spin when the last has ended.
 */
namespace Linxi.Benchmark;

/// <summary>The screens that give something away every day.</summary>
sealed class RewardSuite : ISuite
{
    public IEnumerable<Measurement> Measure()
    {
        // The first opening also compiles the code.
        OpenAchievements();
        yield return new("the first opening of the achievements", OpenAchievements(), null, 100);

        using var run = MenuVisit.Begin(SampleProfile.Rich);
        Menu.INSTANCE!.Go("slots");
        run.Play(1);
        yield return Measurement.Of("a step of a spin of the slot machine", () => Spin(run), budget: 1);
    }

    static double OpenAchievements()
    {
        using var run = MenuVisit.Begin(SampleProfile.Rich);
        return MenuVisit.Open(run, "achievements");
    }

    static void Spin(HeadlessRun run)
    {
        var machine = (MenuSlot)Menu.INSTANCE!.Top!;
        if (!machine.isSpinning)
        {
            // Set before each spin, so that they all begin from the same count.
            Profile.dailyCasinoCount = 20;
            machine.SpinClick();
        }
        run.Step();
    }
}
