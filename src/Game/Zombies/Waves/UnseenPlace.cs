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

    // Nobody's arms reach through a door or round a corner towards the eye.
    const float Reach = 1;

    // Most places are seen at once, and a good one mustn't be seen through a narrow gap either.
    const float WideGap = 0.4f, NarrowGap = 0.12f;

    /// <summary>
    /// The place itself if nobody sees it, or the nearest one that hides a whole body, or at least its trunk; itself again if there is none.
    /// </summary>
    public static Vector3 Near(Vector3 place)
    {
        if (GameCameraController.INSTANCE is not { sceneCamera: { On: true } camera }) return place;
        if (!IsSeen(camera.View, place, WholeWidth, NarrowGap)) return place;
        return FindHidden(camera, place, WholeWidth) ?? FindHidden(camera, place, TrunkWidth) ?? place;
    }

    static Vector3? FindHidden(Camera camera, Vector3 place, float width)
    {
        float turn = Rng.Gameplay.Range(0, 360);
        for (float radius = RingWidth; radius <= MaxRadius; radius += RingWidth)
        {
            for (int i = 0; i < PlacesPerRing; i++)
            {
                var direction = Quaternion.FromEuler(0, turn + 360f * i / PlacesPerRing, 0).Rotate(Vector3.UnitZ);
                if (Navigation.Nearest(place + radius * direction, MaxClimb) is { } other
                    && IsFair(camera.Owner.Position, place, other) && !IsSeen(camera.View, other, width, WideGap)
                    && IsBeside(place, other) && !IsSeen(camera.View, other, width, NarrowGap))
                    return other;
            }
        }
        return null;
    }

    static bool IsSeen(in View eye, Vector3 place, float width, float gap)
    {
        if (Vector3.Distance(eye.Position, place) > WatchedDistance) return false;
        var front = place + Reach * ((eye.Position - place) with { Y = 0 }).Normalized;
        for (float height = Head; height >= Feet; height -= WideGap)
            for (float side = -width / 2; side <= width / 2; side += gap)
                if (IsInSight(eye, front + height * Vector3.UnitY + side * eye.Right)) return true;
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
