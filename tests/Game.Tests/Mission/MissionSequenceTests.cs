using System.Reflection;
using Linxi.Bot;
using static Linxi.Game.Tests.Script;

namespace Linxi.Game.Tests;

/// <summary>A mission that follows another in the same game begins and pays as it does alone.</summary>
public sealed class MissionSequenceTests
{
    // The results that the menus read, and the weapon that is in hand first.
    static readonly string[] Kept = [nameof(MissionReturn), nameof(GameWeaponController.lastPlayedWeaponName)];

    static readonly HashSet<string> missionTypes = [.. SourceFile.MissionTypes];

    [Fact]
    public void No_mission_changes_the_next()
    {
        var (statics, result) = PlayInOneGame("Quiet");
        var (staticsAfter, resultAfter) = PlayInOneGame("Fight", "Quiet");
        Assert.Equal(statics, staticsAfter);
        Assert.Equal(result, resultAfter);
    }

    /// <summary>The static fields with which the last mission begins, and the result from which it pays.</summary>
    static (string[] Statics, MissionResult Result) PlayInOneGame(params string[] scripts)
    {
        using var run = new GameRun(
            ("bundles/_StgDatas_0/Quiet.xml", Whole(Item("EventDelay", "1"))),
            ("bundles/_StgDatas_0/Fight.xml", Whole(Item("DmgReduceSetter", "2") + Zombies(Wave("14,0,0", count: 3)))));
        Profile.LoadAll();
        Constants.isTutorial = false;
        foreach (string earlier in scripts[..^1])
        {
            Play(run, earlier);
            SpoilTheHandOver();
        }
        return Play(run, scripts[^1]);
    }

    static (string[] Statics, MissionResult Result) Play(GameRun run, string script)
    {
        new MissionRequest(new StgDataConfigure { configureName = script, baseReward = 100 }) { Reward = 300 }.Start();
        run.Until(() => Trial.HasBegun);
        string[] statics =
            [.. PlainStatics().Select(field => $"{field.DeclaringType!.Name}.{field.Name} = {field.GetValue(null)}")];

        run.Until(() => Fight.Zombies.Count == 3 || HeroController.INSTANCE!.isLoaded);
        foreach (var zombie in Fight.Zombies.ToList())
        {
            GameMenuContinuousKillEffect.Show(3);
            zombie.Kill();
        }
        run.Until(() => GameMenu.INSTANCE!.endMenu.Rewards != null);
        var result = MissionResult.FromCurrentMission(isWon: true);
        Trial.ReturnToMenu(run);
        return (statics, result);
    }

    /// <summary>Sets every field of the hand-over to something unusual, as some other way into a mission might.</summary>
    static void SpoilTheHandOver()
    {
        Type[] readers =
            [typeof(GameStgLoader), typeof(GameWeaponController), typeof(GameMenuController), typeof(StgZombieBornDealer)];
        foreach (var field in PlainStatics().Where(field => readers.Contains(field.DeclaringType)))
            field.SetValue(null, field.GetValue(null) switch
            {
                bool flag => !flag,
                int => 3,
                float => 3f,
                CMissionName => CMissionName.WeaponLearn,
                _ => "unusual",
            });
        ProfileStgData.isDlc = true;
    }

    static IEnumerable<FieldInfo> PlainStatics() =>
        from type in typeof(GameSetup).Assembly.GetTypes()
        where missionTypes.Contains((type.DeclaringType ?? type).Name) && !Kept.Contains(type.Name)
        from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
        where !field.IsLiteral && !field.IsInitOnly && !Kept.Contains(field.Name)
        where field.FieldType.IsPrimitive || field.FieldType.IsEnum || field.FieldType == typeof(string)
        select field;
}
