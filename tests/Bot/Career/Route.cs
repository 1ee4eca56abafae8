namespace Linxi.Bot;

/// <summary>
/// Chooses the next mission as somebody does who reads the maps: the story where his weapons suffice, and something that pays
/// in between, as long as he is saving for a better one.
/// </summary>
sealed class Route(Armoury armoury, Diary diary)
{
    // The extra power that he wants before the next try, for each defeat and at most.
    const int PowerPerDefeat = 20, MostExtraPower = 60;

    static readonly int[]
        areas = [.. Enumerable.Range(0, Constants.MAP_NUMBER)],
        downloads = [.. Enumerable.Range(Constants.DLC_OFFSET, Constants.MAP_DLC)];

    /// <summary>The next story mission, or null once the game is played to its end.</summary>
    public static MissionBriefing? NextStory => Stories.FirstOrDefault();

    /// <summary>The open story missions. Those of the downloadable maps can wait until all areas are done.</summary>
    static IEnumerable<MissionBriefing> Stories => StoriesOf(areas).Any() ? StoriesOf(areas) : StoriesOf(downloads);

    /// <summary>The missions that pay on the side, the best first.</summary>
    static IEnumerable<MissionBriefing> Others =>
        Open(CMissionName.WeaponLearn)
            .Concat(StoriesOf(downloads))
            .Concat(Open(CMissionName.ACTIVITY).Where(mission => mission.Activity is { actState: ActState.Open }))
            .Concat(Open(CMissionName.Sniper).Where(mission => mission.Reward > 0))
            .Concat(Open(CMissionName.MoneyEasy));

    /// <summary>Chooses the next mission, or returns null when there is nothing to do but wait.</summary>
    public MissionBriefing? Choose()
    {
        var (stories, others) = (Stories, Others.Where(IsStillFun));
        bool wantsChange = others.FirstOrDefault() is { Kind: CMissionName.WeaponLearn }
            || stories.FirstOrDefault() is { } story
            && (diary.MissionsSinceStory < Armoury.MissionsToSave(story) || diary.IsFedUpWith(story));
        return (wantsChange ? others.Concat(stories) : stories.Concat(others)).FirstOrDefault(Prepare);
    }

    static IEnumerable<MissionBriefing> StoriesOf(int[] maps) =>
        from map in maps
        where MissionUnlock.IsMapOpen(map)
        from kind in new[] { CMissionName.MainLine, CMissionName.Boss }
        where IsNext(map, kind)
        select MissionBriefing.For(map, kind);

    static bool IsNext(int map, CMissionName kind) =>
        MissionUnlock.Exists(map, kind) && MissionUnlock.IsOpen(map, kind)
        && (kind == CMissionName.MainLine || !IsNext(map, CMissionName.MainLine))
        && ProfileStgData.GetStgData(map).GetIndex(kind) < StgDataMapResource.INSTANCE.MissionLength(map, kind);

    /// <summary>The open missions of a kind. Those of the last area come first, as they pay best.</summary>
    static IEnumerable<MissionBriefing> Open(CMissionName kind) =>
        from map in areas.Reverse()
        where MissionUnlock.IsMapOpen(map) && MissionUnlock.Exists(map, kind) && MissionUnlock.IsOpen(map, kind)
        let mission = MissionBriefing.For(map, kind)
        where mission.Obstacle is MissionObstacle.None or MissionObstacle.NoWeapon
        select mission;

    /// <summary>Whether he still plays a side mission today. After a defeat, he leaves it for another day.</summary>
    bool IsStillFun(MissionBriefing mission) =>
        diary.DefeatsToday(mission) == 0 && (mission.Activity == null || diary.TriesToday(mission) == 0);

    /// <returns>False if his weapons are too weak for it.</returns>
    bool Prepare(MissionBriefing mission) =>
        mission.Kind == CMissionName.WeaponLearn || armoury.Arm(mission, ExtraPower(mission), isSpare: CanWait(mission));

    static bool CanWait(MissionBriefing mission) => !Stories.Any(story => (story.Map, story.Kind) == (mission.Map, mission.Kind));

    int ExtraPower(MissionBriefing mission) => Math.Min(PowerPerDefeat * diary.DefeatsAt(mission), MostExtraPower);
}
