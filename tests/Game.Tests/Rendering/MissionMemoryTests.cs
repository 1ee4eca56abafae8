using System.Runtime.CompilerServices;
using Linxi.Bot;

namespace Linxi.Game.Tests;

/// <summary>The assets that one mission leaves in memory for the next. They are freed only where something is drawn.</summary>
public sealed class MissionMemoryTests
{
    [RenderFact]
    public void A_mission_frees_the_weapon_and_props_of_the_last_and_reads_nothing_that_they_share_again()
    {
        using var fixture = new RenderFixture();
        var run = fixture.Run;
        Profile.LoadAll();
        Constants.isTutorial = false;

        Enter(fixture, "Town_00_07", "M21");
        WeakReference[] onlyHere = [Watch<Texture>("bundles/M21/M21_1"), Watch<ModelAsset>("Props/Barricade")];
        WeakReference[] shared = [Watch<Template>("Main/Hero"), Watch<Texture>("Effects/blood")];
        PlayAndLeave(run, "Town_00_07");

        Enter(fixture, "Town_00_01", "M629");
        if (onlyHere.Any(asset => asset.IsAlive))
        {
            // Another thread may have held an asset while they were freed. Then the next load frees it.
            PlayAndLeave(run, "Town_00_01");
            Enter(fixture, "Town_00_01", "M629");
        }
        Assert.Equal([false, false], onlyHere.Select(asset => asset.IsAlive));
        Assert.Same(shared[0].Target, Assets.Get<Template>("Main/Hero"));
        Assert.Same(shared[1].Target, Assets.Get<Texture>("Effects/blood"));
        PlayAndLeave(run, "Town_00_01");

        Enter(fixture, "Town_00_07", "M21");
        PlayAndLeave(run, "Town_00_07");
    }

    // Inlined, it could leave the asset in one of the test's own registers.
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference Watch<T>(string path) where T : class, IAsset<T> => new(Assert.IsType<T>(Assets.Get<T>(path)));

    static void Enter(RenderFixture fixture, string mission, string weapon)
    {
        MissionChoice.Named(mission).Start([weapon]);
        fixture.Run.Until(() => HeroController.INSTANCE != null);
        // Steps pass faster than a busy machine decodes and uploads.
        const float Patience = 1000;
        fixture.Run.Until(() =>
        {
            fixture.Window.Draw();
            return !Time.Stopped;
        }, Patience);
    }

    static void PlayAndLeave(HeadlessRun run, string mission)
    {
        Assert.True(Trial.PlayLoading(run, mission, seed: 1, new BotOptions()).Kills > 0);
        Trial.ReturnToMenu(run);
    }
}
