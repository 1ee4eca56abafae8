using Linxi.Bot;

namespace Linxi.Game.Tests;

/// <summary>Played by the bot, since the people walk while the hero moves from stop to stop.</summary>
public sealed class ProtectionTests
{
    const int StepsBetweenLooks = 30;
    const float Standstill = 0.2f, ShortestStop = 6, LeastShare = 0.5f;

    public static TheoryData<string> Missions()
    {
        using var run = new GameRun();
        return [.. MissionChoice.All.Select(mission => mission.Name)
            .Where(name => StgDataManager.LoadStgData(StageScriptChecks.FileOf(name)).evtList.OfType<StgEventNPCMove>().Any())];
    }

    [Theory, MemberData(nameof(Missions))]
    public void From_each_stop_the_hero_sees_somebody_whom_he_protects(string mission)
    {
        using var run = new HeadlessRun(HeadlessGame.Options() with { Seed = 1 });
        Profile.LoadAll();
        Constants.isTutorial = false;
        var options = new BotOptions { Skill = Skill.Named("expert")! };
        var choice = MissionChoice.Named(mission);
        choice.Start(Loadout.For(choice, seed: 1, options));
        run.Until(() => Trial.HasBegun);

        var hero = HeroController.INSTANCE!;
        var player = new Bot.Player(1, options.Skill);
        Dictionary<Vector3, List<bool>> stops = [];
        while (!hero.isLoaded)
        {
            player.Act();
            hero.hp = HeroController.maxHp;
            run.Step();
            bool isStanding = hero.agent.On && hero.agent.Velocity.Length() < Standstill && !CameraTakeover.IsRunning;
            if (!isStanding || Time.Steps % StepsBetweenLooks != 0) continue;
            if (!ZombieTarget.targets.Exists(target => target is WalkingPerson)) continue;
            var position = hero.Owner.Position;
            var stop = new Vector3(MathF.Round(position.X), MathF.Round(position.Y), MathF.Round(position.Z));
            if (!stops.TryGetValue(stop, out var looks)) looks = stops[stop] = [];
            looks.Add(ZombieTarget.targets.Exists(IsSeen));
        }

        var blind = stops.Where(stop => stop.Value.Count * StepsBetweenLooks * Time.RealDelta >= ShortestStop)
            .Where(stop => stop.Value.Count(isSeen => isSeen) < LeastShare * stop.Value.Count);
        Assert.Empty(blind.Select(stop => stop.Key));
    }

    /// <summary>Whether half of his outline is free.</summary>
    static bool IsSeen(ZombieTarget target)
    {
        const float HalfWidth = 0.4f;
        var (eye, feet) = (GameCameraController.INSTANCE!.mainCameraTrans.Position, target.Owner.Position);
        var side = Vector3.Cross(Vector3.UnitY, feet - eye).Normalized * HalfWidth;
        var outline =
            from height in new[] { 1.4f, 2.2f, 3 }
            from shift in new[] { side, -side }
            select feet + height * Vector3.UnitY + shift;
        return outline.Count(point =>
            Physics.Raycast(eye, point - eye, Vector3.Distance(eye, point), LayerMask.Parse("Scene")) == null) >= 3;
    }
}
