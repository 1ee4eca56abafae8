/*
 * Checks that named slow-motion requests combine by multiplication, run out independently of the
 * slowed clock, and leave pauses, results and turns alone.
 */
namespace Linxi.Game.Tests;

public sealed class SlowMotionTests
{
    [Fact]
    public void Requests_for_slow_motion_multiply_end_on_real_time_and_never_end_a_pause()
    {
        using var run = new GameRun();
        var slow = GameSlowMotion.INSTANCE;
        slow.Slow("first", 0.05f, 15, 1.5f);
        slow.Slow("second", 0.5f, 5);
        run.Play(2);
        // Both requests apply at once: 0.05 * 0.5 = 0.025.
        Assert.Equal(0.025f, Time.Speed, 0.0001f);

        var pause = Time.Hold(0);
        slow.StopAllExcept("first");
        run.Play(30);
        Assert.Equal(0, Time.Speed);
        pause.Release();
        // The pause lasted 30 s, longer than the 15 s asked for, yet the request is still in
        // force: its time stands still during a pause.
        Assert.Equal(0.05f, Time.Speed, 0.0001f);

        slow.Slow("first", 0, 1);
        // Reusing a name restarts that request. At speed 0 a countdown in game time would never
        // finish, so 1 + 1.5 s must pass in real time.
        Assert.Equal(1 + 1.5f, run.Until(() => Time.Speed == 1), 0.04f);
    }

    [Fact]
    public void Nothing_slows_the_result_down_or_the_next_mission()
    {
        using var run = new MissionRun(beforeLoading: () => RealTimeScale.timeScale = 0);
        Assert.Equal(1, RealTimeScale.timeScale);

        RealTimeScale.timeScale = 0;
        run.Hero.MissionFailed();
        // Comes after the mission has failed and must have no effect.
        GameSlowMotion.INSTANCE.Slow("late", 0.1f, 10, 0.01f);
        run.Step(2);
        Assert.Equal((1, 1), (RealTimeScale.timeScale, Time.Speed));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void In_slow_motion_a_turn_to_the_enemy_or_to_the_next_stand_keeps_the_mouse_waiting_no_longer(bool toEnemy)
    {
        using var range = new ShootingRange(events: toEnemy
            ? Script.Zombies(Script.Wave("-8,0,0", behaviour: Fight.BehindDoor))
            : Script.Move("4,0,0", "<R>0</R><S>2</S><T>4,0,20</T>"));
        GameSlowMotion.INSTANCE.Slow("test", 0.05f, 100, 0.01f);
        range.Tap(Key.F);
        range.Until(() => range.Rig.IsTurning, within: 60);
        // Counted in slowed time, half a second would stretch to 0.5 / 0.05 = 10 s.
        Assert.Equal(0.5f, range.Until(() => !range.Rig.IsTurning), 0.04f);
    }
}
