/*
 * Walks through Assets.Files and tries out what it finds, sorted by extension and, for XML, by the
 * name of the root element. Problems come to light mostly as run.Warnings, which is why tests load
 * or play something first and look at that list last. Two of the tests play: one puts templates
 * into a running mission, the other opens scenes, each in a run of its own. The rest compare the
 * content with the classes and the word table that read it.
 */
using System.Xml.Linq;

namespace Linxi.Game.Tests;

/// <summary>Everything under "content" is read, and every template and scene lives for a moment, without a complaint.</summary>
public sealed class ContentTests
{
    /// <summary>
    /// XML counts as a template unless its root has one of three other names, so a new kind of XML
    /// file has to be added here or it will be copied into a mission.
    /// </summary>
    internal static bool IsTemplate(ContentFile file) =>
        file.Extension == ".xml" && file.ReadXml().Name.LocalName is not ("Scene" or "ROOT" or "Layers");

    static bool IsScene(ContentFile file) => file.Extension == ".xml" && file.ReadXml().Name == "Scene";

    [Fact]
    public void Every_file_is_of_a_known_kind_and_can_be_read()
    {
        using var run = new GameRun();
        // Finds the types that implement IAsset for themselves and asks their static Extensions by
        // reflection, so a new asset type is covered without a change here. Template is left out,
        // since not all XML files are templates. One extension may lead to several types, and a
        // file must be readable as all of them.
        var kinds = typeof(Engine).Assembly.GetTypes().Concat(typeof(GameSetup).Assembly.GetTypes())
            .Where(type => type.GetInterface(typeof(IAsset<>).Name)?.GenericTypeArguments[0] == type && type != typeof(Template))
            .SelectMany(type => (string[])type.GetProperty("Extensions")!.GetValue(null)!, (type, extension) => (type, extension))
            .ToLookup(kind => kind.extension, kind => kind.type);

        foreach (var file in Assets.Files)
        {
            // A lookup gives an empty sequence for an unknown key, so without this check such a
            // file would pass the loop unread.
            Assert.True(kinds.Contains(file.Extension), $"Nothing reads {file}");
            foreach (var kind in kinds[file.Extension])
                Assert.NotNull(ReadAs(kind, file));
        }
        Assert.Empty(run.Warnings);
    }

    [Fact]
    public void Every_template_can_be_put_into_a_mission()
    {
        using var run = new MissionRun();
        // Paths that begin with one of these are skipped, as they may exist only once or would end
        // the mission that the others still need.
        string[] onlyOnce =
            ["Prefabs/Main/", "Prefabs/UI/GameUIRoot", "bundles/_Scene", "Prefabs/Item/GameWin", "Prefabs/Item/MissionFailed"];
        // The list is complete before the first copy is made, so nothing that a copy does to
        // Assets.Files can disturb the loop.
        foreach (var file in Assets.Files.Where(IsTemplate).ToList())
        {
            var template = file.As<Template>()!;
            if (onlyOnce.Any(file.Path.StartsWith)) continue;
            // A template with UI elements but no canvas of its own needs a panel of the menu above
            // it. The others get no parent and stand 60 away in the world.
            var parent = template.Root.GetBelow<Element>() != null && template.Root.GetBelow<Canvas>() == null
                ? GameMenu.INSTANCE!.effectPanelTrans
                : null;
            var copy = template.Copy(parent, parent == null ? new Vector3(60, 0, 0) : null);
            // Makes sure that the copy really runs during the five steps, and it is destroyed
            // before the next one comes.
            copy.Active = true;
            run.Step(5);
            copy.DestroyNow();
        }
        Assert.Empty(run.Warnings);
    }

    [Fact]
    public void No_component_has_a_field_that_a_named_element_keeps_for_its_object()
    {
        using var run = new GameRun();
        // Lists the fields as "Class.field" and takes the part after the dot for the comparison. A
        // component field called "on", for instance, would clash, because a named element takes
        // that attribute for its object.
        var taken = ComponentClasses.Names
            .SelectMany(name => ClassInfo.Of(ComponentClasses.Named(name)!).Settings, (name, field) => $"{name}.{field.Name}")
            .Where(field => ObjectReader.ObjectAttributes.Append("on").Contains(field.Split('.')[1]));
        Assert.Empty(taken);
    }

    [Fact]
    public void Every_scene_opens_and_holds_no_goal_counter()
    {
        foreach (var (folder, name) in Scenes())
        {
            using var run = new GameRun();
            Profile.LoadAll();
            // The loader needs some mission before a scene opens. Which one does not matter here,
            // so the first is taken.
            GameStgLoader.stgConfig = MissionChoice.All.First().Config;
            // A scene in a bundle can be opened only after the bundle is loaded, whose name is the
            // folder without its "bundles/" prefix.
            if (folder.StartsWith("bundles/")) Bundles.Load(folder["bundles/".Length..]);
            run.LoadScene(name);

            // A counter of the scene itself would lose its subscription when the hero is made.
            var items = Scene.Roots.SelectMany(root => root.GetAllBelow<StgPrefabAbs>());
            Assert.DoesNotContain(items, item => item is CountHeadShot or CountNumber);
            run.Step(10);
            Assert.Empty(run.Warnings);
        }
    }

    [Fact]
    public void Every_word_that_a_layout_names_is_in_the_table()
    {
        using var run = new GameRun();
        // Looks at the attribute on the root as well as on all elements below it, in XML files of
        // any kind.
        var keys = Assets.Files.Where(file => file.Extension == ".xml")
            .SelectMany(file => file.ReadXml().DescendantsAndSelf().Attributes("word"));
        Assert.All(keys.Select(key => key.Value), key => Assert.NotEmpty(WordResources.GetWord(key, "English")));
    }

    [Fact]
    public void Whatever_glows_for_a_whole_mission_moves_with_its_lamp()
    {
        // In seconds. An emitter whose particles live at least an hour counts as a glow that
        // outlasts a mission.
        const float Hour = 3600;
        using var run = new GameRun();
        var effects = Assets.Files.Where(file => ParticleEffect.Extensions.Contains(file.Extension));
        var lamps = effects.Where(file => file.As<ParticleEffect>()!.Emitters.Exists(emitter => emitter.Life.Min >= Hour)).ToList();
        // Without this the check below would also pass if no effect were found at all.
        Assert.NotEmpty(lamps);
        // Only the long-lived emitters must be local. Short-lived ones in the same effect may
        // leave their particles behind.
        Assert.All(lamps, file => Assert.DoesNotContain(file.As<ParticleEffect>()!.Emitters,
            emitter => emitter.Life.Min >= Hour && !emitter.Local));
    }

    /// <summary>
    /// Collects the names in a run of its own that is disposed before the caller starts one for
    /// each scene. The list is filled before that happens, so nothing is read from the files later.
    /// </summary>
    static List<(string Folder, string Name)> Scenes()
    {
        using var run = new GameRun();
        return [.. Assets.Files.Where(IsScene).Select(file => (file.Folder, file.Name))];
    }

    /// <summary>
    /// The type is known only at run time, so the generic As has to be built by reflection. An
    /// error while reading therefore arrives wrapped in a TargetInvocationException.
    /// </summary>
    static object? ReadAs(Type kind, ContentFile file) =>
        typeof(ContentFile).GetMethod(nameof(ContentFile.As))!.MakeGenericMethod(kind).Invoke(file, null);
}
