namespace Linxi.Game;

/// <summary>Lets enemies come from behind the next corner, door or car rather than appear before the player's eyes.</summary>
static class UnseenPlace
{
    // Farther away nobody notices.
    const float WatchedDistance = 48;

    const float RingWidth = 1.5f, MaxRadius = 32;
    const int PlacesPerRing = 16;

    // The ground may rise or fall that much.
    const float MaxClimb = 4;

    // The way from there must not lead round the houses.
    const float MaxDetour = 1.5f;

    // Nobody comes from much nearer than the script has it, or is upon the player at once.
    const float MinDistance = 12, MinDistanceFactor = 0.8f;

    // A view that is turning would show those at its edge.
    const float ViewMargin = 0.05f;

    // Where a body would be seen, with its arms or without.
    const float Feet = 0.2f, Head = 3.4f, WholeWidth = 2.4f, TrunkWidth = 1.2f;
    const float HeightGap = 0.4f, SideGap = 0.12f;
    const int Rows = 4;

    // Nobody's arms reach through a door or round a corner towards the eye.
    const float Reach = 1;

    /// <summary>
    /// The place itself if nobody sees it, or the nearest one that hides a whole body, or at least its trunk; itself again if there is none.
    /// </summary>
    public static Vector3 Near(Vector3 place)
    {
        if (Hides(place)) return place;
        var eye = GameCameraController.INSTANCE!.sceneCamera.View;
        Vector3? hidesTrunk = null;
        foreach (var other in PlacesAround(place))
        {
            // A line of points rules out most places, and the way most of the others, before the whole body is looked for.
            if (!IsFair(eye.Position, place, other) || IsSeen(eye, other, SideGap) || !IsBeside(place, other)) continue;
            if (!IsSeen(eye, other, WholeWidth)) return other;
            if (hidesTrunk == null && !IsSeen(eye, other, TrunkWidth)) hidesTrunk = other;
        }
        return hidesTrunk ?? place;
    }

    /// <summary>Whether the player would see nothing of somebody who comes or goes there.</summary>
    public static bool Hides(Vector3 place) =>
        GameCameraController.INSTANCE is not { sceneCamera: { On: true } camera } || !IsSeen(camera.View, place, WholeWidth);

    /// <summary>The ground on rings around a place, from the nearest on.</summary>
    static IEnumerable<Vector3> PlacesAround(Vector3 place)
    {
        float turn = Rng.Gameplay.Range(0, 360);
        for (float radius = RingWidth; radius <= MaxRadius; radius += RingWidth)
        {
            for (int i = 0; i < PlacesPerRing; i++)
            {
                var direction = Quaternion.FromEuler(0, turn + 360f * i / PlacesPerRing, 0).Rotate(Vector3.UnitZ);
                if (Navigation.Nearest(place + radius * direction, MaxClimb) is { } ground) yield return ground;
            }
        }
    }

    static bool IsSeen(in View eye, Vector3 place, float width)
    {
        if (Vector3.Distance(eye.Position, place) > WatchedDistance) return false;
        var front = place + Reach * ((eye.Position - place) with { Y = 0 }).Normalized;
        int row = 0;
        for (float height = Head; height >= Feet; height -= HeightGap)
        {
            // The points of each row lie between those of the others, or a body would be seen through slits.
            float shift = SideGap * (row++ % Rows) / Rows;
            for (float side = shift - width / 2; side <= width / 2; side += SideGap)
                if (IsInSight(eye, front + height * Vector3.UnitY + side * eye.Right)) return true;
        }
        return false;
    }

    static bool IsInSight(in View eye, Vector3 point)
    {
        var onScreen = eye.WorldToViewport(point);
        var line = point - eye.Position;
        return onScreen.Z > 0
            && Math.Max(Math.Abs(onScreen.X - 0.5f), Math.Abs(onScreen.Y - 0.5f)) < 0.5f + ViewMargin
            && Physics.Raycast(eye.Position, line, line.Length(), LayerMask.Of("Scene")) == null;
    }

    static bool IsFair(Vector3 eye, Vector3 place, Vector3 other) => Vector3.Dot(place - eye, other - eye) > 0
        && Vector3.Distance(eye, other) > Math.Max(MinDistance, MinDistanceFactor * Vector3.Distance(eye, place));

    static bool IsBeside(Vector3 place, Vector3 other) =>
        Navigation.Path(other, place) is { Partial: false } way && way.Length < MaxDetour * Vector3.Distance(place, other);
}
