/*
 * Checks how scenes, bundles and JSON are loaded, from a few content files given as text. A load
 * does not end where it is asked for: a test asks, lets the run take a step, and only then reads
 * Result or Failure. xUnit makes a new instance of the class for each test, so each has its own
 * run and no bundle stays loaded from one test to the next.
 */
namespace Linxi.Host.Tests;

public sealed class LoadTests : IDisposable
{
    readonly HostRun run = new(
        ("Scenes/First.xml", "<Scene><Probe name='a'/><Probe name='b'/></Scene>"),
        ("bundles/Pack/Second.xml", "<Scene><Probe name='c'/></Scene>"),
        ("bundles/Pack/Table.txt", "rows"),
        ("Secret.txt", "no bundle's"));

    public void Dispose() => run.Dispose();

    /// <summary>
    /// Asks for the folder Pack in lower case, so each use also shows that case does not matter.
    /// </summary>
    Bundle LoadPack()
    {
        var load = Bundles.Load("pack");
        run.Step();
        return load.Result!;
    }

    [Fact]
    public void A_new_scene_replaces_all_but_the_survivors_and_a_failed_one_replaces_nothing()
    {
        run.LoadScene("first");
        Scene.Find("b")!.Survive();
        // The scene lies in a bundle that is not loaded yet, so this load has to fail and leave
        // both roots in place.
        var early = Scenes.Load("Second");
        run.Step();
        Assert.NotNull(early.Failure);
        Assert.Equal(["a", "b"], Scene.Roots.Select(root => root.Name));

        LoadPack();
        run.LoadScene("Second");
        Assert.Equal(["b", "c"], Scene.Roots.Select(root => root.Name));
    }

    [Fact]
    public void A_load_ends_once_in_the_next_step_and_spares_a_destroyed_caller()
    {
        var gone = new SceneObject("gone").Add<Probe>();
        var ends = new List<string>();
        var load = Bundles.Load("Pack");
        // The first callback belongs to a component destroyed before the load ends and must be
        // dropped; the second has no owner and must run, once, although three steps pass.
        load.Then(gone, () => ends.Add("gone"));
        load.Then(null, () => ends.Add("here"));
        gone.Owner.DestroyNow();
        Assert.False(load.IsDone);
        run.Step(3);
        Assert.Equal(["here"], ends);
    }

    [Fact]
    public void A_load_that_throws_ends_as_failed_and_the_next_one_goes_on()
    {
        run.ExpectsErrors = true;
        // Queued ahead of the pack, so the single step inside LoadPack has to get past this
        // failure.
        var broken = new Load<string>(() => throw new InvalidOperationException("broken"));
        Assert.NotNull(LoadPack());
        Assert.Equal((true, "broken"), (broken.IsDone, broken.Failure));
        Assert.Single(run.TakeErrors());
    }

    [Fact]
    public void Only_the_last_unload_frees_what_was_taken()
    {
        var (first, second) = (LoadPack(), LoadPack());
        var table = first.Get<TextAsset>("table");
        first.Unload();
        Assert.Same(table, second.Get<TextAsset>("Table"));
        second.Unload();
        Assert.Empty(Bundles.Loaded);
        Assert.NotSame(table, LoadPack().Get<TextAsset>("Table"));
    }

    [Theory]
    [InlineData("..")]
    [InlineData("")]
    [InlineData("/Pack")]
    [InlineData("Pack/../..")]
    [InlineData("Missing")]
    public void No_name_leads_out_of_its_bundle(string name)
    {
        var load = Bundles.Load(name);
        run.Step();
        Assert.NotNull(load.Failure);
        // The same names are also tried as paths inside a bundle that did load.
        Assert.Null(LoadPack().Get<TextAsset>($"{name}/../../Secret"));
    }

    [Fact]
    public void Json_fills_fields_by_name_and_refuses_a_value_of_the_wrong_kind()
    {
        // The number is too big for an int, "other" matches no field, and "name" is absent and so
        // keeps its initial value.
        var row = Json.Read<Row>("""{"_p0x":5000000000,"day":2,"other":[1]}""");
        Assert.Equal("""{"_p0x":5000000000,"day":2,"name":"kept"}""", Json.Write(row));
        Assert.Throws<System.Text.Json.JsonException>(() => Json.Read<Row>("""{"_p0x":"5"}"""));
    }

    [Theory]
    [InlineData("\uFEFF {\"day\":2}\n", DayOfWeek.Tuesday)]
    [InlineData("{\"day\":\"2\"}", null)]
    [InlineData("<html>", null)]
    [InlineData(" ", null)]
    public void Json_from_outside_is_read_past_its_byte_order_mark_or_is_null(string text, DayOfWeek? day) =>
        Assert.Equal(day, Json.ReadOrNull<Row>(text)?.day);

    sealed class Row
    {
        public long _p0x;
        public DayOfWeek day;
        public string name = "kept";

        public int Derived => name.Length;
    }
}
