/*
 * Searches a stage script for mistakes by examining its events against the loaded scene, without
 * playing the mission. Read must come first, because the rules cast rays and ask for paths in the
 * scene that it loads, and look up the zombie types. Mistakes then runs the rules, each of which
 * yields a sentence per finding, and gathers them into one list that is empty when no rule
 * objects. The scene and the types are global, so the script that is checked must be the one that
 * was read last.
 */
namespace Linxi.Game.Tests;

/// <summary>Checks stage scripts for mistakes that don't keep them from loading, with a rule for each.</summary>
static class StageScriptChecks
{
    /// <summary>
    /// First throws when no XML file of that name lies below bundles/, so a misspelt name ends the
    /// test at once.
    /// </summary>
    public static TextAsset FileOf(string name) =>
        Assets.Files.First(file => file.Name == name && file.Extension == ".xml" && file.Folder.StartsWith("bundles/"))
            .As<TextAsset>()!;

    public static StgData Read(string name)
    {
        // The script is parsed before the scene is loaded, since its head names the map.
        var script = StgDataManager.LoadStgData(FileOf(name));
        ZombieTypeManager.LoadAll();
        Bundles.Load("_Scene" + script.dataHead.map);
        Scenes.Load(script.dataHead.map);
        Engine.Step();
        return script;
    }

    public static IEnumerable<string> Mistakes(StgData script) =>
    [
        .. BeginsWithTheHero(script), .. GoalIsHonest(script), .. GoalFollowsTheTask(script), .. WaitsForThoseOnTheirWay(script),
        .. script.evtList.SelectMany(NamesExist), .. script.evtList.SelectMany(PositionsAreWalkable),
        .. WavesCanCome(script), .. SoldiersHavePosts(script), .. ThingsStandFree(script),
        .. StageSightChecks.Mistakes(script),
    ];

    static IEnumerable<string> BeginsWithTheHero(StgData script)
    {
        if (script.evtList is not [StgEventHeroBorn, ..]) yield return "the hero is not placed first";
    }

    // The end of the list wins any mission, so it must not come before the goal.
    static IEnumerable<string> GoalIsHonest(StgData script)
    {
        // The rules here read the last event with [^1], which throws on an empty list.
        var (head, events) = (script.dataHead, script.evtList);
        if (head.stgType == StgType.TEvent) yield break;
        if (head.endCount <= 0) yield return "a goal of 0 is won at once";
        if (head.describeKey != "" && !WordResources.GetWord(head.describeKey).Contains($"{head.endCount}"))
            yield return "the goal line names another number";

        // A blocking last event whose graph keeps calling fitting zombies holds the list open and
        // supplies any number of them. A counted goal then needs neither the sum nor the check of
        // the ending below.
        bool isFed = events[^1] is StgEventPrefabBorn { isBlock: true, Graph: { } graph } && IsEndless(graph, head.special);
        if (head.stgType != StgType.TTime && isFed) yield break;

        // Adds up minCount, the number that is sure to come, and just for types whose name
        // contains the goal's special text. Two fitting waves with minimums of 5 and 8 give 13,
        // too few for a goal of 15.
        int certain = events.OfType<StgEventZombieBorn>().SelectMany(born => born.Waves)
            .Where(wave => ZombieTypeManager.GetZombieType(wave.type)!.name.Contains(head.special))
            .Sum(wave => wave.minCount);
        if (head.stgType != StgType.TTime && certain < head.endCount) yield return "there may be too few zombies for the goal";

        // A time goal needs a final delay longer than itself: for 60, a delay of 60 is a mistake
        // and 61 is not. A kill goal needs a blocking wave at the end. Other goals need
        // MissionFailed as the last event but one, then a delay above 2, so that the list can't
        // run out into a win.
        bool outlastsGoal = head.stgType switch
        {
            StgType.TTime => Waits(events[^1]) > head.endCount,
            StgType.TKill => events[^1] is StgEventZombieBorn { isBlock: true },
            _ => events is [.., StgEventPrefabBorn { name: "MissionFailed" }, var last] && Waits(last) > 2,
        };
        if (!outlastsGoal) yield return "the script can end before its goal is reached";
    }

    /// <summary>Whether a graph calls zombies of that kind again and again.</summary>
    static bool IsEndless(LogicRoot graph, string kind)
    {
        // A node repeats when its followers lead back to itself, and it counts if a wave below it
        // has a type of the wanted kind.
        return graph.Owner.GetAllBelow<ZombieBornNode>().Exists(node => LeadsTo(node, node, [])
            && ZombieWave.Below(node.Owner).Exists(wave => ZombieTypeManager.GetZombieType(wave.type)!.name.Contains(kind)));

        // The goal is compared before the seen set is asked, so the way back to the start is
        // found. The set stops the search on loops that miss the goal. For A to B to A, B is added
        // first, then A matches.
        static bool LeadsTo(LogicNode from, LogicNode goal, HashSet<LogicNode> seen) =>
            from.Followers.Any(next => next == goal || seen.Add(next) && LeadsTo(next, goal, seen));
    }

    // Whoever needs protection only from some time on, or no longer, changes what the hero has to do.
    static IEnumerable<string> GoalFollowsTheTask(StgData script) =>
        from start in script.evtList.OfType<StgEventPrefabBorn>()
        let nodes = start.Graph?.Owner.GetAllBelow<LogicNode>() ?? []
        where nodes.Exists(ChangesWhomHeProtects) && !nodes.Exists(node => node is GoalLineNode)
        select $"{start.name} changes whom the hero protects, but not the goal line";

    /// <summary>
    /// Removing a target changes the task, and so does a target that the graph places later, unless
    /// it is a ZombieTargetCarNoHp. Things with isStartHere set don't count.
    /// </summary>
    static bool ChangesWhomHeProtects(LogicNode node) => node switch
    {
        ZombieTargetRemoveNode => true,
        PrefabBornNode { isStartHere: false, prefabName.Root: { } thing } => thing.Get<ZombieTarget>() is not (null or ZombieTargetCarNoHp),
        _ => false,
    };

    // Their events end as they appear, and the end of the list wins any mission.
    static IEnumerable<string> WaitsForThoseOnTheirWay(StgData script)
    {
        bool isEscort = script.evtList.Any(move =>
            move is StgEventNPCMove { name: "ZombieTargetPersonPorter" or "ZombieTargetPersonWounded" });
        // A final wait of exactly 120 is enough. A script that ends with anything but a blocking
        // delay counts as waiting 0.
        if (isEscort && Waits(script.evtList[^1]) < 120) yield return "the script can end before somebody has arrived";
    }

    /// <summary>
    /// Only a blocking EventDelay holds up the list, so everything else counts as 0. Its behaviour
    /// must be a number, or the parsing throws.
    /// </summary>
    static float Waits(StgEventAbs stgEvent) =>
        stgEvent is StgEventPrefabBorn { name: "EventDelay", isBlock: true } delay ? float.Parse(delay.behaviour) : 0;

    static IEnumerable<string> NamesExist(StgEventAbs stgEvent)
    {
        if (stgEvent is StgEventPlacing placing && Assets.Get<Template>(placing.TemplatePath) == null)
            yield return $"no template {placing.TemplatePath}";
        // The clip name is the part before the first comma of the behaviour.
        if (stgEvent is StgEventPlacing { name: "Sound" } sound && ClipManager.GetClip(sound.behaviour.Split(',')[0]) == null)
            yield return $"no sound {sound.behaviour}";
        if (stgEvent is StgEventPlacing { name: "GoalLine" } goal && WordResources.GetWord(goal.behaviour) == "")
            yield return $"no word {goal.behaviour}";
        foreach (string line in (stgEvent as StgEventConversation)?.contents ?? [])
        {
            // A line needs exactly five parts divided by "|". The fourth and the fifth are keys
            // that must both have words.
            if (line.Split('|') is not [_, _, _, var name, var words]
                || WordResources.GetWord(name) == "" || WordResources.GetWord(words) == "")
                yield return $"no words for {line}";
        }
        foreach (var wave in stgEvent.Waves)
        {
            // The type found must carry the number that was asked for, so a missing type and a
            // substitute are both reported.
            if (ZombieTypeManager.GetZombieType(wave.type)?.type != wave.type) yield return $"no zombie type {wave.type}";
            if (ZombieTypeManager.GetZombieBehaviour(wave.behaviour) == null) yield return $"no behaviour {wave.behaviour}";
        }
    }

    static IEnumerable<string> PositionsAreWalkable(StgEventAbs stgEvent)
    {
        var positions = Walkers(stgEvent).Select(Landing);
        if (stgEvent is StgEventPrefabBorn { Graph.Owner: { } graph })
        {
            // The hero's positions within the event's graph must be walkable too, besides those of
            // its waves.
            positions = positions.Concat(graph.GetAllBelow<HeroMoveNode>().Select(node => node.heroMovePosition))
                .Concat(graph.GetAllBelow<HeroBornNode>().Select(node => node.heroBornPosition));
        }
        if (stgEvent is StgEventHeroMove move) positions = [move.position];

        // A marksman may stand where nobody else can come.
        if (stgEvent is StgEventHeroBorn born)
            return Navigation.Nearest(born.position, within: 0.6f) == null ? [$"nobody can stand on {born.position}"] : [];
        // Ground within 0.6 isn't enough: it could be an island, so a complete path from the
        // origin must exist as well.
        return positions
            .Where(position => Navigation.Nearest(position, within: 0.6f) == null || !CanBeReached(position))
            .Select(position => $"nobody can walk to {position}");
    }

    // Zombies that can't come are removed in the end, so a marksman on a roof would win by waiting.
    static IEnumerable<string> WavesCanCome(StgData script)
    {
        List<Vector3> targets = [];
        var hero = Vector3.Zero;
        // Goes through the events in script order, so each wave is judged by the hero's latest
        // position and the targets placed up to then.
        foreach (var stgEvent in script.evtList)
        {
            if (stgEvent is StgEventHeroBorn born) hero = born.position;
            if (stgEvent is StgEventHeroMove move) hero = move.position;
            if (stgEvent is StgEventPlacing placing && PrefabResources.Get(placing.TemplatePath)?.Get<ZombieTarget>() != null)
            {
                targets.Add(placing.position);
                // The view matters just for a hero who stands where no path leads. One on
                // connected ground passes without this check.
                if (!CanBeReached(hero) && !CanBeGuarded(placing.position, hero))
                    yield return $"from {hero} nobody sees who comes to {placing.position}";
            }
            foreach (var position in Walkers(stgEvent).Select(Landing))
            {
                // Without a target the zombies must reach the hero himself, otherwise the target
                // nearest to them in a straight line.
                var goal = targets.Count == 0 ? hero : targets.MinBy(target => Vector3.Distance(target, position));
                if (Navigation.Path(position, goal) is not { Partial: false })
                    yield return $"from {position} nobody can come to {goal}";
            }
        }
    }

    // A soldier with a rifle takes any of several posts, and each must be in sight of his victim.
    static IEnumerable<string> SoldiersHavePosts(StgData script)
    {
        var placings = script.evtList.OfType<StgEventPlacing>().ToList();
        if (!placings.Exists(placing => placing.name == "ZombieSodierSniper")) yield break;
        var hero = script.evtList.OfType<StgEventHeroBorn>().First().position;
        // Posts come from the Point components of placed templates whose ZombiePath has more than
        // one start point. Placings without a template are dropped.
        var posts = placings.Select(placing => PrefabResources.Get(placing.TemplatePath)).OfType<SceneObject>()
            .Where(template => template.Get<ZombiePath>() is { startPoints.Length: > 1 })
            .SelectMany(template => template.Components.OfType<Point>()).SelectMany(point => point.at).ToList();
        if (posts.Count == 0) yield return "the soldier has no posts to choose from";
        foreach (var post in posts.Where(post => !StageSightChecks.IsInSight(post, hero) || !StageSightChecks.IsHeadInSight(post, hero)))
            yield return $"from {hero} nobody sees a soldier at {post}";
    }

    /// <summary>What can be shot open or blown up must not stick in a wall or a car.</summary>
    static IEnumerable<string> ThingsStandFree(StgData script) =>
        from placed in Placed(script)
        let other = WhatStandsIn(placed.Thing, placed.Position, placed.Angles)
        where other != null
        select $"{placed.Thing!.Name} at {placed.Position} stands in {other.Path}";

    /// <summary>
    /// Joins what the script places directly with what its graphs place later. Thing is null where
    /// the template or prefab is missing, so callers must allow for that.
    /// </summary>
    public static IEnumerable<(SceneObject? Thing, Vector3 Position, Vector3 Angles)> Placed(StgData script) =>
    [
        .. script.evtList.OfType<StgEventPlacing>()
            .Select(placing => (PrefabResources.Get(placing.TemplatePath), placing.position, placing.eulerAngles)),
        .. script.evtList.OfType<StgEventPrefabBorn>()
            .SelectMany(start => start.Graph?.Owner.GetAllBelow<PrefabBornNode>() ?? [])
            .Select(node => (node.prefabName?.Root, node.prefabPosition, node.prefabRotation)),
    ];

    /// <summary>
    /// A cylinder is replaced by a box that fits inside it: with radius 1 the half side is 0.7, and
    /// the corner lies 0.99 from the axis. Other colliders give null and are not checked.
    /// </summary>
    static Bounds? SolidOf(SceneObject thing) => thing.Get<Collider>() switch
    {
        BoxCollider box => new Bounds(box.Center, box.Size),
        CylinderCollider round => new Bounds(round.Center, new(1.4f * round.Radius, round.Height, 1.4f * round.Radius)),
        _ => null,
    };

    // Rays meet only faces that are turned towards them, so each line is looked along from both ends.
    static SceneObject? WhatStandsIn(SceneObject? thing, Vector3 position, Vector3 angles)
    {
        if (thing?.Get<GameItemInteractive>() == null || SolidOf(thing) is not { } solid) return null;
        var rotation = Quaternion.FromEuler(angles.X, angles.Y, angles.Z);
        // Scales first, then rotates, then moves, so that the offsets of the collider follow the
        // placed thing.
        Vector3 ToWorld(Vector3 local) => position + rotation.Rotate(local * thing.LocalScale);

        // Draws the lines in from the surface, so that merely touching a wall is no mistake. A box
        // 2 wide is probed at 0.75 from its middle instead of 1.
        const float Inset = 0.75f;
        var half = solid.Size / 2 * Inset;
        Vector3[] corners = [new(-1, 0, -1), new(1, 0, -1), new(1, 0, 1), new(-1, 0, 1)];
        // Four corners give 12 ordered pairs, sides and diagonals in both directions, at three
        // heights: 36 rays at most. The lowest runs at half the inset depth, which keeps it off
        // the floor under the thing.
        var hits =
            from height in new[] { -0.5f, 0, 1 }
            from start in corners
            from end in corners
            where start != end
            let origin = ToWorld(solid.Center + half * (start + height * Vector3.UnitY))
            let line = ToWorld(solid.Center + half * (end + height * Vector3.UnitY)) - origin
            select Physics.Raycast(origin, line, line.Length(), LayerMask.Parse("Scene"))?.Object;
        return hits.FirstOrDefault(hit => hit != null);
    }

    /// <summary>Whether a marksman sees half of the places from which his charge can be struck.</summary>
    static bool CanBeGuarded(Vector3 target, Vector3 post)
    {
        const int Places = 8;
        const float Reach = 1.8f;
        // Four of the eight places suffice, as 2 * 4 >= 8, while three do not.
        return 2 * Enumerable.Range(0, Places).Count(IsSeen) >= Places;

        bool IsSeen(int place)
        {
            // Spreads the places evenly on a level circle around the target, 45 degrees apart.
            var (sin, cos) = MathF.SinCos(place * MathF.Tau / Places);
            return StageSightChecks.IsInSight(target + new Vector3(Reach * cos, 0, Reach * sin), post);
        }
    }

    // A boss may begin on a roof: his graph leads him from there.
    static IEnumerable<StgZombieWave> Walkers(StgEventAbs stgEvent) =>
        stgEvent.Waves.Where(wave => ZombieTypeManager.GetZombieBehaviour(wave.behaviour)?.describe != "boss");

    /// <summary>
    /// No path at all and a path that ends short of the position both count as unreachable.
    /// </summary>
    static bool CanBeReached(Vector3 position) => Navigation.Path(Vector3.Zero, position) is { Partial: false };

    static Vector3 Landing(StgZombieWave wave)
    {
        const float HighestFall = 100;
        // Zombies with a falling behaviour start in the air, so the ground below them is what must
        // be walkable. Without ground of the Scene layer within 100 this throws instead of
        // reporting a mistake.
        bool falls = wave.behaviour is >= Fight.Faller and <= Fight.FallStander;
        return falls
            ? Physics.Raycast(wave.position, -Vector3.UnitY, HighestFall, LayerMask.Parse("Scene"))!.Value.Point
            : wave.position;
    }
}
