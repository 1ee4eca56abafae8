/*
 * Checks how XML templates become objects, with a component that has one field for each kind of
 * value an attribute can hold. With starts a run whose content is the Machine template, a text it
 * refers to and a second file that each test writes for itself. Assets.Get reads a template by
 * name, Copy makes objects from it, and mistakes in the XML are collected as errors that a test
 * takes from the run.
 */
using System.Text.RegularExpressions;

namespace Linxi.Host.Tests;

public sealed class Gadget : Component
{
    public enum Mood { Calm, Angry }

    public float size;
    public Mood mood;
    public Color tint;
    public int[] counts = [];
    public List<Vector3> points = [];
    /// <summary>
    /// Not nullable, so a template must supply it: without an attribute it is filled by the child
    /// named "lamp", and if there is none, an error says so.
    /// </summary>
    public SceneObject lamp;
    public Gadget? partner;
    public SceneObject[] parts = [];
    public TextAsset? notes;
    public Operation? click;

    public int Pushes { get; private set; }

    public void Push() => Pushes++;
}

public sealed class TemplateTests
{
    /// <summary>
    /// The Gadget without a name is a component of the root itself, while the one named "inner"
    /// becomes a child object with a Gadget on it. Both icons have the same name, so only the path
    /// and the tag tell them apart.
    /// </summary>
    const string Machine = """
        <Object tag="Metal" active="false" position="1 2 3">
          <Gadget size="1.5" mood="Angry" tint="#ff000080" counts="1 2" points="1 2 3 | 4 5 6" partner="inner"
                  parts="left/icon | right/icon" notes="notes"/>
          <Object name="lamp"/>
          <Object name="left"> <Object name="icon" tag="first"/> </Object>
          <Object name="right"> <Object name="icon" tag="second"/> </Object>
          <Gadget name="inner" scale="600 34" lamp="lamp" click="Push"/>
        </Object>
        """;

    /// <summary>
    /// The text starts with a byte order mark, which must not show up in the asset, and has a
    /// Windows line end, which must.
    /// </summary>
    static HostRun With(string other = "<Object/>") =>
        new(("Prefabs/Machine.xml", Machine), ("Prefabs/Notes.txt", "\ufeffa\r\nb"), ("Prefabs/Other.xml", other));

    [Fact]
    public void A_copy_has_the_written_values_and_points_into_itself()
    {
        using var run = With();
        var template = Assets.Get<Template>("MACHINE")!;
        var copy = template.Copy();
        var gadget = copy.Get<Gadget>()!;

        Assert.Equal(("Machine", "Metal", false, new Vector3(1, 2, 3)), (copy.Name, copy.Tag, copy.Active, copy.Position));
        // The last two digits of the tint are its alpha: hexadecimal 80 is 128, of 255.
        Assert.Equal((1.5f, Gadget.Mood.Angry, new Color(1, 0, 0, 128 / 255f), "a\r\nb"),
            (gadget.size, gadget.mood, gadget.tint, gadget.notes!.Text));
        Assert.Equal([new(1, 2, 3), new(4, 5, 6)], gadget.points);
        Assert.Same(copy.Child("lamp"), gadget.lamp);
        Assert.Same(gadget.lamp, gadget.partner!.lamp);
        // Only two numbers are written for the scale, so z stays 1.
        Assert.Equal(new Vector3(600, 34, 1), gadget.partner.Owner.LocalScale);
        Assert.Equal(["first", "second"], gadget.parts.Select(part => part.Tag));
        Assert.All(gadget.parts, part => Assert.Same(copy, part.Root));

        // Arrays must be copied too, or a change to one copy would show in the next.
        gadget.counts[0] = 99;
        Assert.Equal([1, 2], template.Copy().Get<Gadget>()!.counts);
        Assert.Same(template, Assets.Get<Template>("Prefabs/machine"));
    }

    [Fact]
    public void A_template_inside_another_can_be_changed_and_added_to()
    {
        using var run = With("""
            <Object layer="3">
              <Object template="Machine" name="big" active="true">
                <Gadget size="9"/>
                <At name="right/icon" tag="changed"> <Object name="badge"/> </At>
              </Object>
            </Object>
            """);
        var big = Assets.Get<Template>("Other")!.Copy().Child("big")!;
        // Naming Gadget again inside the nested template changes the component that is there and
        // adds no second one, so mood keeps its value from Machine.
        var gadget = Assert.Single(big.Components.OfType<Gadget>());

        Assert.Equal((9, Gadget.Mood.Angry), (gadget.size, gadget.mood));
        // The badge has no layer of its own and gets the 3 from the outermost object.
        Assert.Equal(("changed", 3), (big.Find("badge")!.Parent!.Tag, big.Find("badge")!.Layer));
        Assert.Equal(1.5f, Assets.Get<Template>("Machine")!.Root.Get<Gadget>()!.size);
        gadget.partner!.click!.Invoke(gadget.partner.Owner);
        Assert.Equal((1, 0), (gadget.partner.Pushes, gadget.Pushes));
    }

    [Fact]
    public void All_mistakes_of_a_file_are_told_with_line_and_nearest_name_and_the_rest_is_kept()
    {
        using var run = With("""
            <Object>
              <Gadgit/>
              <Gadget sice="1" size="NaN" mood="Sad"
                      partner="lump" click="Pusch" notes="Motes" counts="4"/>
              <Object name="lumb" postion="1 1 1"/>
            </Object>
            """);
        var gadget = Assets.Get<Template>("Other")!.Root.Get<Gadget>()!;
        string errors = string.Join('\n', run.TakeErrors());

        // The number after the colon is the line within the XML above, and an attribute is
        // reported on its own line, not on that of its element. A dot in a pattern does not match
        // a line feed, so each pattern has to be met within one line of the errors.
        string[] expected =
        [
            "Other.xml:2: .*\"Gadget\"", ":3: .*sice.*\"size\"", ":3: .*NaN.*a number",
            ":3: .*Calm, Angry", ":3: .*needs \"lamp\"",
            ":4: .*lump.*\"lumb\"", ":4: .*\"Push\"", ":4: .*Motes.*Notes", ":5: .*\"position\"",
        ];
        Assert.All(expected, pattern => Assert.Matches(pattern, errors));
        Assert.Equal([4], gadget.counts);
    }

    /// <summary>
    /// Unlike a misspelt attribute, which costs only its own value, each of these leaves no
    /// template at all: an unclosed element, a DTD, a template that contains itself and one that
    /// does not exist.
    /// </summary>
    [Theory]
    [InlineData("<Object>\n<Object>", "Other.xml:2")]
    [InlineData("<!DOCTYPE a [<!ENTITY b SYSTEM 'file:///etc/passwd'>]><Object tag='&b;'/>", "DTD")]
    [InlineData("<Object><Object template='Other'/></Object>", "needs itself")]
    [InlineData("<Object>\n<Object template='Machinery'/></Object>", "Other.xml:2: .*\"Machine\"")]
    public void A_file_that_makes_no_sense_or_lacks_a_part_is_reported_and_cannot_be_used(string text, string complaint)
    {
        using var run = With(text);
        Assert.Null(Assets.Get<Template>("Other"));
        Assert.Contains(run.TakeErrors(), error => Regex.IsMatch(error, complaint));
    }
}
