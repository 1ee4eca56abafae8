/*
 * Checks that Statics.Reset brings the static fields of a game's assemblies back to their first
 * state. Holding builds a small assembly at run time, so each case has a static field of its own
 * that no other test touches. The first Reset that is given an assembly records its values, and a
 * later one restores them, even when it is given no assembly.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Text.Json.Nodes;

namespace Linxi.Host.Tests;

public sealed class StaticsTests
{
    /// <summary>A new assembly with the static field "Holder.held", as the first game finds it.</summary>
    static FieldInfo Holding(object value, bool isGeneric = false)
    {
        var type = AssemblyBuilder.DefineDynamicAssembly(new("Game"), AssemblyBuilderAccess.Run)
            .DefineDynamicModule("Game").DefineType("Holder", TypeAttributes.Public);
        type.DefineField("held", typeof(object), FieldAttributes.Public | FieldAttributes.Static);
        if (isGeneric) type.DefineGenericParameters("T");
        var held = type.CreateType().GetField("held")!;
        // A field of an open generic class has no storage to set, so the value is ignored there.
        if (!isGeneric) held.SetValue(null, value);
        return held;
    }

    [Fact]
    public void What_a_game_leaves_in_a_collection_is_gone_in_the_next()
    {
        var list = new List<int[]> { new[] { 1, 2 } };
        var held = Holding(list);
        Statics.Reset([held.Module.Assembly]);
        // Changes all three levels after the recording: the array inside the list, the list and
        // the field. Reset must put the same list object back, with its old content.
        list[0][1] = 3;
        list.Add([4]);
        held.SetValue(null, null);

        Statics.Reset([]);
        Assert.Same(list, held.GetValue(null));
        Assert.Equal([1, 2], Assert.Single(list));
    }

    /// <summary>
    /// The last one is a list, which could be restored by itself; it is refused for the Random it
    /// holds.
    /// </summary>
    public static TheoryData<object> Unrestorable =>
        [new ConcurrentQueue<int>(), new JsonObject(), new List<object> { new Random(1) }];

    [Theory]
    [MemberData(nameof(Unrestorable))]
    public void A_static_that_cannot_be_restored_is_refused_by_name(object value) => AssertRefused(Holding(value));

    [Fact]
    public void So_is_one_of_a_generic_class() => AssertRefused(Holding(0, isGeneric: true));

    static void AssertRefused(FieldInfo held) => Assert.Contains(".held ",
        Assert.Throws<InvalidOperationException>(() => Statics.Reset([held.Module.Assembly])).Message);
}
