namespace Linxi.Game.Tests;

/// <summary>Checks what the hero sees from the places where a stage script lets him stand.</summary>
static class StageSightChecks
{
    const float EyeHeight = 3.3f, ChestHeight = 2.2f, HeadHeight = 3.1f, HeadRadius = 0.4f;

    // The middle of a crate and its edges.
    static readonly Vector3[] crate = [new(0, 0.6f, 0), new(0.7f, 0.9f, 0), new(-0.7f, 0.9f, 0), new(0, 0.9f, 0.7f), new(0, 0.9f, -0.7f)];

    public static IEnumerable<string> Mistakes(StgData script) => [.. CratesAreInSight(script), .. TheProtectedAreInSight(script)];

    /// <summary>Whether somebody sees the chest of somebody else, from where both stand.</summary>
    public static bool IsInSight(Vector3 other, Vector3 viewer) => IsFree(viewer, other + ChestHeight * Vector3.UnitY);

    /// <summary>Whether nothing covers his head, nor the air beside it.</summary>
    public static bool IsHeadInSight(Vector3 other, Vector3 viewer)
    {
        var aside = HeadRadius * Vector3.Cross(Vector3.UnitY, (other - viewer).Flat.Normalized);
        return new[] { -aside, Vector3.Zero, aside }.All(side => IsFree(viewer, other + HeadHeight * Vector3.UnitY + side));
    }

    static bool IsFree(Vector3 viewer, Vector3 point)
    {
        var eye = viewer + EyeHeight * Vector3.UnitY;
        return Physics.Raycast(eye, point - eye, Vector3.Distance(eye, point), LayerMask.Parse("Scene")) == null;
    }

    // What a crate holds is lost on a hero who can hit it from none of his stops.
    static IEnumerable<string> CratesAreInSight(StgData script)
    {
        var nodes = Graphs(script).SelectMany(graph => graph.nodeList).ToList();
        Vector3[] stops =
        [
            .. script.evtList.OfType<StgEventHeroBorn>().Select(born => born.position),
            .. script.evtList.OfType<StgEventHeroMove>().Select(move => move.position),
            .. nodes.OfType<HeroBornNode>().Select(node => node.heroBornPosition),
            .. nodes.OfType<HeroSpecialMoveNode>().Select(node => node.heroMovePosition),
            .. HeroMoves(nodes),
        ];
        return from placed in StageScriptChecks.Placed(script)
            where placed.Thing?.Get<GameItemInteractive>() is GameItemGiftBox or GameItemItemBox
            where !stops.Any(stop => 2 * crate.Count(part => IsFree(stop, placed.Position + part)) > crate.Length)
            select $"the hero never sees the {placed.Thing!.Name} at {placed.Position}";
    }

    /// <summary>Those who walk may vanish behind something for a while, but not those who stand still.</summary>
    static IEnumerable<string> TheProtectedAreInSight(StgData script)
    {
        var atFirst = script.evtList.OfType<StgEventPrefabBorn>().Select(placing => (PrefabResources.Get(placing.TemplatePath), placing.position));
        return from graph in Graphs(script)
            let released = LogicRoot.Reached(graph.nodeList.Where(node => node is ZombieTargetRemoveNode))
            let placed = atFirst.Select(person => (Person: person, Stops: HeroMoves(graph.nodeList.Except(released)))).Concat(
                from node in graph.nodeList.OfType<PrefabBornNode>()
                let since = LogicRoot.Reached(graph.nodeList.Where(other => other.next.Contains(node)).SelectMany(other => other.next))
                select (Person: (node.prefabName?.Root, node.prefabPosition), Stops: HeroMoves(since)))
            from charge in placed
            let person = charge.Person.Item1?.Get<ZombieTarget>()
            where person is ZombieTargetPerson or ProtectedPerson and not WalkingPerson
            from stop in charge.Stops
            where !IsInSight(charge.Person.Item2, stop)
            select $"from {stop} the hero doesn't see the {person.Owner.Name} at {charge.Person.Item2}";
    }

    static IEnumerable<LogicRoot> Graphs(StgData script) =>
        script.evtList.OfType<StgEventPrefabBorn>().Select(start => start.Graph).OfType<LogicRoot>();

    static IEnumerable<Vector3> HeroMoves(IEnumerable<LogicNode> nodes) => nodes.OfType<HeroMoveNode>().Select(node => node.heroMovePosition);
}
