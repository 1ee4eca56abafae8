/*
 * Loads shipped bundles by name and checks when the callbacks come and how long a bundle stays in
 * memory. Load records the outcome in ends and hands a loaded bundle to AssetBundleStorer, which
 * counts a user for each Add and drops one with each Release. Callbacks come in a later step, so a
 * test must step the game before it looks at ends.
 */
namespace Linxi.Game.Tests;

public sealed class BundleTests : IDisposable
{
    readonly GameRun run = new(("Scenes/Empty.xml", "<Scene/>"));
    readonly List<string> ends = [];

    public void Dispose() => run.Dispose();

    void Load(string name)
    {
        var loader = AssetBundleLoader.GetLoader(name);
        loader.loadFailed = _ => ends.Add("failed");
        loader.loadEnd = done =>
        {
            ends.Add("loaded");
            // Adding the bundle makes this load one of its users. Two loads of a name therefore
            // need two releases.
            AssetBundleStorer.Add(name, done.bundle!);
        };
        loader.Load();
    }

    [Fact]
    public void Every_load_ends_once_in_a_later_step_though_the_scene_changes()
    {
        Scenes.Load("Empty");
        Load("M629");
        // The other case must find the same bundle.
        Load("m629");
        Load("NoSuchBundle");
        // No callback may come from inside Load, not even for a bundle that does not exist.
        Assert.Empty(ends);
        run.Play(3);
        Assert.Equal("Empty", Scene.Name);
        Assert.Equal(["loaded", "loaded", "failed"], ends);
    }

    [Theory]
    [InlineData("../GameData")]
    [InlineData("M629/..")]
    [InlineData("/M629")]
    [InlineData("")]
    public void A_name_that_would_leave_the_bundles_fails(string name)
    {
        Load(name);
        run.Step();
        Assert.Equal(["failed"], ends);
    }

    [Fact]
    public void The_state_machines_load_once_and_again_after_they_were_cleared()
    {
        // Takes a machine that is really there, so the test is not tied to a name.
        string name = Assets.Files.First(file => file.Extension == ".machine" && file.Folder == "bundles/anicontrol").Name;
        for (int round = 0; round < 2; round++)
        {
            LocomotionResources.LoadAll();
            // A second call during loading must not count as another user, or one Clear would
            // leave bundles loaded.
            LocomotionResources.LoadAll();
            Assert.Null(LocomotionResources.Get(name));
            run.Until(() => LocomotionResources.isLoad);
            Assert.NotNull(LocomotionResources.Get(name));
            LocomotionResources.Clear();
            Assert.Empty(Bundles.Loaded);
        }
    }

    [Fact]
    public void A_bundle_is_freed_with_its_last_user_or_when_nobody_takes_it()
    {
        Load("M629");
        Load("M629");
        // This loader has no loadEnd, so nobody takes its bundle, and it must be gone after the
        // step.
        AssetBundleLoader.GetLoader("AK47").Load();
        run.Step();
        AssetBundleStorer.Release("M629");
        // Assert.Single proves two things: M629 outlives its first release, and AK47 is no longer
        // loaded.
        Assert.Same(AssetBundleStorer.Get("M629"), Assert.Single(Bundles.Loaded));
        AssetBundleStorer.Release("M629");
        Assert.Null(AssetBundleStorer.Get("M629"));
        Assert.Empty(Bundles.Loaded);
    }
}
