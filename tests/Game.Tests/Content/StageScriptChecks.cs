/*
 * Judges a loaded stage script and yields a sentence for each mistake found. Mistakes joins two
 * rules about the script as a whole, its opening and its goal, with two that are run on one event
 * after another, for names and for positions. The rules ask the game's own tables of words,
 * templates, sounds, zombies and walkable ground, so the tests open a GameRun before they call in.
 */
namespace Linxi.Game.Tests;

/// <summary>One rule for each mistake that a stage script can hold without failing to load.</summary>
static class StageScriptChecks
{
    /// <summary>
    /// The rules are lazy iterators, but the collection expression runs them to their end before
    /// Mistakes returns, so the result no longer depends on later changes of the game's state.
    /// </summary>
    public static IEnumerable<string> Mistakes(StgData script) =>
    [
        .. BeginsWithTheHero(script), .. GoalIsHonest(script),
        .. script.evtList.SelectMany(NamesExist), .. script.evtList.SelectMany(PositionsAreWalkable),
    ];

    static IEnumerable<string> BeginsWithTheHero(StgData script)
    {
        // An empty list does not match the pattern either.
        if (script.evtList is not [StgEventHeroBorn, ..]) yield return "the hero is not placed first";
    }

    // The end of the list wins any mission, so it must not come before the goal.
    static IEnumerable<string> GoalIsHonest(StgData script)
    {
        var (head, events) = (script.dataHead, script.evtList);
        // A TEvent stage has no count to reach, so the rules below do not apply to it.
        if (head.stgType == StgType.TEvent) yield break;
        if (head.endCount <= 0) yield return "a goal of 0 is won at once";
        if (head.describeKey != "" && !WordResources.GetWord(head.describeKey).Contains($"{head.endCount}"))
            yield return "the goal line names another number";

        // Adds up minCount, the number that can be relied on, for waves whose type name contains
        // head.special. Five zombies of another kind add 0 to a goal for "fat", which is then too
        // few for a goal of 1.
        int certain = events.OfType<StgEventZombieBorn>().SelectMany(born => born.Waves)
            .Where(wave => ZombieTypeManager.GetZombieType(wave.type)!.name.Contains(head.special))
            .Sum(wave => wave.minCount);
        if (head.stgType != StgType.TTime && certain < head.endCount) yield return "there may be too few zombies for the goal";

        // What must hold the list open differs by goal. A timed stage needs a last wait longer
        // than endCount, so 30 fails a goal of 60. TKill needs a last birth that blocks. The other
        // goals need MissionFailed as the last event but one, then a wait of more than 2.
        bool outlastsGoal = head.stgType switch
        {
            StgType.TTime => Waits(events[^1]) > head.endCount,
            StgType.TKill => events[^1] is StgEventZombieBorn { isBlock: true },
            _ => events is [.., StgEventPrefabBorn { name: "MissionFailed" }, var last] && Waits(last) > 2,
        };
        if (!outlastsGoal) yield return "the script can end before its goal is reached";
    }

    /// <summary>
    /// A delay that does not block holds nothing up and counts as 0, like any other event. A
    /// blocking delay whose behaviour is no number throws here.
    /// </summary>
    static float Waits(StgEventAbs stgEvent) =>
        stgEvent is StgEventPrefabBorn { name: "EventDelay", isBlock: true } delay ? float.Parse(delay.behaviour) : 0;

    static IEnumerable<string> NamesExist(StgEventAbs stgEvent)
    {
        if (stgEvent is StgEventPlacing placing && Assets.Get<Template>(placing.TemplatePath) == null)
            yield return $"no template {placing.TemplatePath}";
        if (stgEvent is StgEventPlacing { name: "Sound" } sound && ClipManager.GetClip(sound.behaviour.Split(',')[0]) == null)
            yield return $"no sound {sound.behaviour}";
        // Other events, and a conversation without contents, give an empty list.
        foreach (string line in (stgEvent as StgEventConversation)?.contents ?? [])
        {
            // A line has five fields parted by bars, and the last two are word keys. GetWord
            // answers an unknown key with an empty string, which is what this looks for.
            if (line.Split('|') is not [_, _, _, var name, var words]
                || WordResources.GetWord(name) == "" || WordResources.GetWord(words) == "")
                yield return $"no words for {line}";
        }
        foreach (var wave in stgEvent.Waves)
        {
            // Comparing the answer's own type catches a lookup that returns another type as well
            // as one that returns null.
            if (ZombieTypeManager.GetZombieType(wave.type)?.type != wave.type) yield return $"no zombie type {wave.type}";
            if (ZombieTypeManager.GetZombieBehaviour(wave.behaviour) == null) yield return $"no behaviour {wave.behaviour}";
        }
    }

    static IEnumerable<string> PositionsAreWalkable(StgEventAbs stgEvent)
    {
        var positions = stgEvent.Waves
            .Select(wave => wave.behaviour is >= Fight.Faller and <= Fight.FallStander ? wave.position.Flat : wave.position);
        // A prefab can carry a graph whose nodes move or place the hero, so their positions join
        // those of the waves. Without an owner there is nothing to search.
        if (stgEvent is StgEventPrefabBorn { Graph.Owner: { } graph })
        {
            positions = positions.Concat(graph.GetAllBelow<HeroMoveNode>().Select(node => node.heroMovePosition))
                .Concat(graph.GetAllBelow<HeroBornNode>().Select(node => node.heroBornPosition));
        }
        if (stgEvent is StgEventHeroMove move) positions = [move.position];

        // A marksman may stand where nobody else can come.
        if (stgEvent is StgEventHeroBorn born)
            return Navigation.Nearest(born.position, within: 0.6f) == null ? [$"nobody can stand on {born.position}"] : [];
        // A point passes if walkable ground lies within 0.6 of it and a whole path leads there
        // from the origin. The pattern rejects a missing path and a partial one alike.
        return positions
            .Where(position => Navigation.Nearest(position, within: 0.6f) == null
                || Navigation.Path(Vector3.Zero, position) is not { Partial: false })
            .Select(position => $"nobody can walk to {position}");
    }
}
