/*
 * Runs the script checks over the whole mission catalogue, then feeds them small broken scripts to
 * prove that they do report. The helpers of Script write events as text and Whole joins them into
 * a script. A GameRun receives that text under MissionRun.ScriptFile, and the mission name Test
 * then reads it. Further tests cover the round trip through saving, the scenes that a map asks for
 * and the values of elements left out. A GameRun is opened first in each test, since reading a
 * script depends on it.
 */
using System.Reflection;
using static Linxi.Game.Tests.Script;

namespace Linxi.Game.Tests;

public sealed class StageScriptTests
{
    /// <summary>
    /// Non-public fields are compared too. Reflection leaves out private fields that a base class
    /// declares, so such a field would need a walk up the base types.
    /// </summary>
    const BindingFlags Everything = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    [Fact]
    public void Every_mission_of_the_catalogue_has_a_sound_script_and_its_words()
    {
        using var run = new GameRun();
        // Assert.All passes on an empty collection, so this bound keeps a catalogue that failed to
        // load from looking sound.
        Assert.InRange(MissionChoice.All.Count(), 123, int.MaxValue);
        Assert.All(MissionChoice.All, mission =>
        {
            var script = StageScriptChecks.Read(mission.Name);
            Assert.Empty(StageScriptChecks.Mistakes(script));
            Assert.All([script.dataHead.describeKey, mission.Config.descriptionkey, mission.Config.TitleKey],
                key => Assert.NotEmpty(WordResources.GetWord(key)));
        });

        // A wrong vector is only a warning.
        Assert.Empty(run.Warnings);
    }

    [Fact]
    public void A_map_asks_for_the_scenes_of_its_missions_and_for_no_others()
    {
        using var run = new GameRun();
        var catalogue = StgDataMapResource.INSTANCE;
        // Missions with the same bundle string are judged together, because that string has to
        // serve the whole group.
        foreach (var missions in MissionChoice.All.GroupBy(mission => catalogue.GetStgBundleString(mission.Map, mission.Kind)))
        {
            var asked = missions.Key.Split(',').Where(bundle => bundle.StartsWith("_Scene"));
            // Duplicates are removed from the expected scenes but not from those asked for, so a
            // scene listed twice fails as well.
            Assert.Equal(missions.Select(SceneOf).Distinct().Order(), asked.Order());
        }

        // The scene is taken from the script's own header, which makes it independent of the
        // catalogue under test.
        static string SceneOf(MissionChoice mission) => "_Scene" + StgDataManager.LoadStgData(StageScriptChecks.FileOf(mission.Name)).dataHead.map;
    }

    [Fact]
    public void Every_script_that_is_read_and_written_reads_the_same_again()
    {
        // Puts many kinds of event into one script. The number 1e-05 and the escaped ampersand are
        // there because exponents and markup characters are easily lost in writing.
        string everyKind = Event(2, "<CD>3</CD><CT>4</CT>") + Event(30, "<P>1,2.5,3</P><A>0,90,0</A><T>2</T><B>5</B>")
            + Event(31, "<P>9,0,0</P><A>0,0,0</A><T>20,0,0</T><N>Somebody</N><B>100,3</B>") + Event(50, "")
            + Event(32, "<DP>1,0,0</DP><SP>0,0,1e-05</SP><IN>box &amp; lid</IN>")
            + Trap("CarAlarm", "6,10", "50,0,-1", Wave("80,0,0"));
        using var run = new GameRun((MissionRun.ScriptFile, Whole(everyKind)));
        Assert.All(MissionChoice.All.Select(mission => mission.Name).Append("Test"), name =>
        {
            var file = StageScriptChecks.FileOf(name);
            var script = StgDataManager.LoadStgData(file);
            // Only the text of the file record is replaced, so the second reading takes the same
            // way through the loader as the first.
            var again = StgDataManager.LoadStgData(file with { Text = StgDataManager.SaveStageData(script) });
            Assert.Equal(Fields(script), Fields(again));
        });

        // Turns an object into text by walking its fields, so that two separate objects can be
        // compared by content. Strings must be caught before the list case, since a string is
        // itself a sequence. Null and an empty string print alike. The walk has no guard against
        // cycles, so a script's objects must not refer back to their owners.
        static string Fields(object? value) => value switch
        {
            null or string or ValueType => $"{value}",
            System.Collections.IEnumerable list => string.Join('\n', list.Cast<object>().Select(Fields)),
            _ => string.Join('|',
                value.GetType().GetFields(Everything).Select(field => $"{field.Name}={Fields(field.GetValue(value))}")),
        };
    }

    /// <summary>
    /// A row holds the events, the goal and a piece of the expected sentence. A new row must break
    /// one rule and satisfy the others: the THeadshot row, for example, has its one zombie, but no
    /// MissionFailed and wait at the end.
    /// </summary>
    public static TheoryData<string, string, string> FaultyScripts => new()
    {
        { Zombies(Wave("20,0,0")), Goal(StgType.TKill, 0), "won at once" },
        { Zombies(Wave("20,0,0", count: 5)), Goal(StgType.TKill, 1, "fat"), "too few" },
        { Item("EventDelay", "30"), Goal(StgType.TTime, 60), "can end before" },
        { Zombies(Wave("20,0,0")), Goal(StgType.THeadshot, 1), "can end before" },
        { Zombies(Wave("20,0,0")), Goal(StgType.TKill, 1) + "<DK>Town_00_01</DK>", "another number" },
        { Move("20,0,40"), NoGoal, "nobody can walk" },
        { Event(31, "<P>9,0,0</P><A>0,0,0</A><T>20,0,0</T><N>ZombieTargetPersonWounded</N><B/>"), NoGoal,
            "before somebody has arrived" },
        { Item("Nothing"), NoGoal, "no template" },
        { Talk("||3|talk_radio|misspelt"), NoGoal, "no words" },
        { Item("GoalLine", "misspelt"), NoGoal, "no word" },
        { Item("GiftBox", "30", "20,-9,0"), NoGoal, "never sees" },
    };

    [Theory, MemberData(nameof(FaultyScripts))]
    public void Each_check_finds_its_mistake(string events, string goal, string mistake)
    {
        using var run = new GameRun((MissionRun.ScriptFile, Whole(events, goal)));
        // Assert.Single fails on two mistakes as well as on none, so this also shows that the
        // other checks stay quiet.
        Assert.Contains(mistake, Assert.Single(StageScriptChecks.Mistakes(StageScriptChecks.Read("Test"))));
    }

    /// <summary>
    /// The first argument is where a ZombieTargetPerson is placed, and an empty one places nobody.
    /// </summary>
    [Theory]
    [InlineData("", "nobody can come")]
    [InlineData("12.5,0.3,45", "nobody sees")]
    public void A_marksman_on_a_roof_needs_somebody_whom_he_sees_and_the_zombies_can_reach(string survivor, string mistake)
    {
        string post = Event(0, "<P>-37.4,14,0.5</P><A>0,90,0</A>"), wave = Zombies(Wave("56,0.3,-18"));
        string person = survivor == "" ? "" : Item("ZombieTargetPerson", at: survivor);
        using var run = new GameRun((MissionRun.ScriptFile, Whole(post + person + wave, level: "City02Night")));
        // One match is enough here, since the script may break other rules besides the one under
        // test.
        Assert.Contains(StageScriptChecks.Mistakes(StageScriptChecks.Read("Test")), found => found.Contains(mistake));
    }

    [Fact]
    public void Optional_children_have_their_defaults_and_comments_are_skipped()
    {
        // The number 10 is written nowhere in these events, so the speed and targetPosition2
        // expected below have to come from the reader. The word fast is no number and must not
        // stop the loading.
        string events = Move("1,0,2", "<S>fast</S><R>true</R>") + "<!-- a note -->"
            + Event(31, "<P>0,0,0</P><A>0,0,0</A><T>1,0,0</T><N>a</N><B/>");
        using var run = new GameRun((MissionRun.ScriptFile, Whole(events)));
        var script = StageScriptChecks.Read("Test");
        // Whole puts an event in front, so the move is at index 1. The note takes no index, which
        // is why the next event is at 2.
        var move = Assert.IsType<StgEventHeroMove>(script.evtList[1]);
        Assert.Equal((10, false, true, true), (move.speed, move.isRun, move.notifyZombie, move.isChangeRot));
        Assert.Equal(new Vector3(10, 0, 0), Assert.IsType<StgEventNPCMove>(script.evtList[2]).targetPosition2);
    }
}
