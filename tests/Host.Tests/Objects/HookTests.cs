/*
 * Checks in which order and in which step components get their hooks. All probes of a test write
 * to the one list calls, as object name and hook, and Expect compares that list and empties it, so
 * each Expect covers only what happened since the one before.
 */
namespace Linxi.Host.Tests;

public sealed class HookTests : IDisposable
{
    readonly HostRun run = new();
    readonly List<string> calls = [];

    public void Dispose() => run.Dispose();

    /// <summary>
    /// Active is set before the probe is added, so an inactive object gives it no hook at all.
    /// </summary>
    Probe Make(string name, SceneObject? parent = null, bool active = true) =>
        new SceneObject(name, parent) { Active = active }.Add(new Probe { Calls = calls });

    void Expect(string expected)
    {
        Assert.Equal(expected, string.Join(' ', calls));
        calls.Clear();
    }

    [Fact]
    public void A_tree_lives_through_its_hooks_in_order()
    {
        var parent = Make("a", active: false).Owner;
        var child = Make("b", parent);
        Expect("");

        parent.Active = true;
        // The whole tree is created before any of it is enabled, so in Enabled a component can
        // count on the others.
        Expect("a.Created b.Created a.Enabled b.Enabled");
        run.Step();
        Expect("a.Started b.Started a.Step b.Step a.LateStep b.LateStep");

        child.On = false;
        child.On = true;
        Expect("b.Disabled b.Enabled");

        // Destroy only marks the tree: it lives through one more full step and goes at the end of
        // it.
        parent.Destroy();
        Assert.NotNull(child.Alive());
        run.Step();
        Expect("a.Step b.Step a.LateStep b.LateStep a.Disabled b.Disabled a.Destroyed b.Destroyed");
        Assert.Null(child.Alive());
        Assert.Null(parent.Alive());
    }

    [Fact]
    public void What_is_created_in_a_step_starts_in_the_next_and_what_is_deactivated_gets_no_more_hooks()
    {
        var first = Make("a");
        var second = Make("b");
        run.Step();
        calls.Clear();
        first.OnHook = _ =>
        {
            // Cleared first, so that this runs in a's Step alone and not again in its LateStep.
            first.OnHook = null;
            second.Owner.Active = false;
            Make("c");
        };

        run.Step();
        // b loses its Step in the very step that deactivates it, while c is created at once but
        // has to wait for Started.
        Expect("a.Step b.Disabled c.Created c.Enabled a.LateStep");
        run.Step();
        Expect("c.Started a.Step c.Step a.LateStep c.LateStep");
    }

    [Fact]
    public void What_was_never_created_gets_no_Destroyed()
    {
        Make("a", active: false).Owner.DestroyNow();
        Expect("");
    }

    [Fact]
    public void An_error_in_a_hook_is_logged_with_its_path_and_the_step_goes_on()
    {
        run.ExpectsErrors = true;
        // Throws in Step only, so exactly one error is expected, and it names the object by its
        // path.
        Make("b", new SceneObject("a")).OnHook = hook => _ = hook == "Step" ? throw new InvalidOperationException("boom") : 0;
        Make("c");
        run.Step();
        Assert.Contains("c.Step", calls);
        Assert.Matches("a/b.*boom", Assert.Single(run.TakeErrors()));
    }

    [Fact]
    public void A_delayed_destruction_counts_game_time()
    {
        var target = new SceneObject("a");
        target.Destroy(1);
        Time.Scale = 0.5f;
        // At half speed one second of game time takes two seconds of the run.
        Assert.Equal(2, run.Until(() => target.IsDestroyed), 0.02);
    }

    [Fact]
    public void A_step_of_an_idle_scene_allocates_nothing()
    {
        for (int i = 0; i < 50; i++)
            new SceneObject("a").Add<Spinner>();
        // Lets the first steps do their one-time work, such as Started, before the measurement.
        run.Step(3);
        long before = GC.GetAllocatedBytesForCurrentThread();
        run.Step(100);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    sealed class Spinner : Component
    {
        /// <summary>
        /// Turns its object in each step, so the measured steps include changes of position data.
        /// </summary>
        protected override void Step() => Owner.Euler += Vector3.UnitY;
    }
}
