namespace Linxi.Host.Tests;

public sealed class HookTests : IDisposable
{
    readonly HostRun run = new();
    readonly List<string> calls = [];

    public void Dispose() => run.Dispose();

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
        Expect("a.Created b.Created a.Enabled b.Enabled");
        run.Step();
        Expect("a.Started b.Started a.Step b.Step a.LateStep b.LateStep");

        child.On = false;
        child.On = true;
        Expect("b.Disabled b.Enabled");

        parent.Destroy();
        Assert.NotNull(child.Alive());
        run.Step();
        Expect("a.Step b.Step a.LateStep b.LateStep a.Disabled b.Disabled a.Destroyed b.Destroyed");
        Assert.Null(child.Alive());
        Assert.Null(parent.Alive());
    }

    [Fact]
    public void What_is_made_in_a_step_starts_in_the_next_and_what_is_switched_off_gets_no_more_of_it()
    {
        var first = Make("a");
        var second = Make("b");
        run.Step();
        calls.Clear();
        first.OnHook = _ =>
        {
            first.OnHook = null;
            second.Owner.Active = false;
            Make("c");
        };

        run.Step();
        Expect("a.Step b.Disabled c.Created c.Enabled a.LateStep");
        run.Step();
        Expect("c.Started a.Step c.Step a.LateStep c.LateStep");
    }

    [Fact]
    public void What_was_never_created_is_not_told_of_its_end()
    {
        Make("a", active: false).Owner.DestroyNow();
        Expect("");
    }

    [Fact]
    public void An_error_in_a_hook_is_logged_with_its_path_and_the_step_goes_on()
    {
        run.ExpectsErrors = true;
        Make("b", new SceneObject("a")).OnHook = hook => _ = hook == "Step" ? throw new InvalidOperationException("boom") : 0;
        Make("c");
        run.Step();
        Assert.Contains("c.Step", calls);
        Assert.Matches("a/b.*boom", Assert.Single(run.TakeErrors()));
    }

    [Fact]
    public void A_delayed_end_counts_game_time()
    {
        var doomed = new SceneObject("a");
        doomed.Destroy(1);
        Time.Scale = 0.5f;
        Assert.Equal(2, run.Until(() => doomed.IsDestroyed), 0.02);
    }

    [Fact]
    public void A_scene_at_rest_makes_no_garbage()
    {
        for (int i = 0; i < 50; i++)
            new SceneObject("a").Add<Spinner>();
        run.Step(3);
        long before = GC.GetAllocatedBytesForCurrentThread();
        run.Step(100);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    sealed class Spinner : Component
    {
        protected override void Step() => Owner.Euler += Vector3.UnitY;
    }
}
