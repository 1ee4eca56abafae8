namespace Linxi.Bot;

/// <summary>
/// Moves the mouse as a hand does: in single movements whose time and scatter follow Fitts' law, each planned on what the eye saw
/// a moment ago, and along with a target whose speed it misjudges.
/// </summary>
sealed class MouseAim(Skill skill, Attention attention, Rng rng)
{
    // With this deviation 96 % of all movements end within the width.
    const float WidthInDeviations = 4.133f;

    // As a share of the way: however wide the target is, nobody aims worse.
    const float MostScatter = 0.4f;

    const float ShortestMove = 0.15f, SpeedSeenWithin = 0.1f, MisjudgesFor = 0.3f;

    // In halves of the target's width: when it moves again, and up to where a held trigger stays down.
    const float Careless = 0.7f, HeldTolerance = 1.6f;

    readonly List<Glimpse> seen = [];
    Component? entity;
    Collider? target;
    Vector2 moved, plan, slip, misjudged, remainder;
    double changed, begins, started, ends, judgesAt, burstEnds, restsUntil;
    bool isTriggerDown;

    /// <param name="Direction">The direction of the target, in degrees to the right and down.</param>
    /// <param name="Offset">The offset of the target from the line of sight.</param>
    /// <param name="Moved">The whole turn that he believes to have made by then.</param>
    readonly record struct Glimpse(Vector2 Direction, Vector2 Offset, Vector2 Moved);

    public static void Tap(Key key)
    {
        Input.Post(InputEvent.Down(key));
        Input.Post(InputEvent.Up(key));
    }

    public void SetTrigger(bool isDown)
    {
        if (isDown != isTriggerDown) Input.Post(isDown ? InputEvent.Down(Key.MouseLeft) : InputEvent.Up(Key.MouseLeft));
        isTriggerDown = isDown;
    }

    /// <summary>Moves the mouse towards the target. Returns true when he believes to be near enough to fire.</summary>
    public bool Follow(Target next)
    {
        var rig = GameCameraController.INSTANCE!;
        Vector3 wanted = next.Point - TargetFinder.Position, view = TargetFinder.Camera.Forward;
        if (next.Collider != target)
        {
            (changed, begins) = (Time.Real, Time.Real + (next.Entity == entity ? skill.Feedback : skill.Reaction));
            (entity, target, ends) = (next.Entity, next.Collider, 0);
            seen.Clear();
        }
        var offset = new Vector2(Geometry.Wrap180(wanted.Yaw - view.Yaw), view.Pitch - wanted.Pitch);
        seen.Add(new(new(wanted.Yaw, -wanted.Pitch), offset, moved));

        // He sees late that somebody is dead.
        if (Time.Real < begins) return isTriggerDown && Time.Real < changed + skill.Feedback;

        var size = next.Collider.Bounds.Size;
        float width = float.RadiansToDegrees(Math.Min((size.X + size.Z) / 2, size.Y) / wanted.Length());
        var (past, speed) = (Seen(skill.Feedback), SpeedSeen());
        var left = past.Offset - (moved - past.Moved) + speed * skill.Feedback;
        if (Time.Real >= ends && left.Length() > Careless * width / 2) Plan(left, width);
        Turn(rig, speed);
        return left.Length() < width / 2 * skill.Eagerness * (isTriggerDown ? HeldTolerance : 1) && !Rests();
    }

    Glimpse Seen(float ago) => seen[Math.Max(0, seen.Count - 1 - (int)(ago / Time.RealDelta))];

    Vector2 SpeedSeen()
    {
        var way = Seen(skill.Feedback).Direction - Seen(skill.Feedback + SpeedSeenWithin).Direction;
        return new Vector2(Geometry.Wrap180(way.X), way.Y) / SpeedSeenWithin;
    }

    void Plan(Vector2 way, float width)
    {
        float haste = skill.Haste * (attention.IsPressed ? skill.Pressure : 1);
        float least = skill.Tremor * GameCameraController.INSTANCE!.sceneCamera.FieldOfView / GameCameraController.NormalFov;
        float scatter = Math.Clamp(width * haste, least, Math.Max(least, way.Length() * MostScatter));
        float seconds = MathF.Log2(way.Length() / scatter + 1) / skill.Throughput;
        (plan, started, ends) = (way, Time.Real, Time.Real + Math.Max(ShortestMove, seconds));
        slip = Deviation() * scatter / WidthInDeviations;
    }

    /// <summary>Makes one step of the movement, and follows the target.</summary>
    void Turn(GameCameraController rig, Vector2 speed)
    {
        if (Time.Real >= judgesAt) (misjudged, judgesAt) = (Deviation() * skill.Tracking, Time.Real + MisjudgesFor);
        float share = Done(Time.Real + Time.RealDelta) - Done(Time.Real);
        var (meant, along) = (plan * share, speed * Time.RealDelta);
        moved += meant + along;
        var counts = (meant + slip * share + along * (Vector2.One + misjudged)) / rig.DegreesPerCount + remainder;
        remainder = counts - Vector2.Round(counts);
        Input.Post(InputEvent.MouseMoved(Vector2.Round(counts)));
    }

    /// <summary>The share of the movement that is done at a time. It starts and ends gently.</summary>
    float Done(double time)
    {
        if (ends <= started) return 1;
        float t = (float)Math.Clamp((time - started) / (ends - started), 0, 1);
        return t * t * t * (10 + t * (6 * t - 15));
    }

    bool Rests()
    {
        if (Time.Real < restsUntil) return true;
        if (!isTriggerDown) burstEnds = Time.Real + skill.Burst;
        if (Time.Real < burstEnds) return false;
        restsUntil = Time.Real + skill.Pause;
        return true;
    }

    /// <summary>A random vector, both of whose components are drawn from the normal distribution.</summary>
    Vector2 Deviation()
    {
        float length = MathF.Sqrt(-2 * MathF.Log(Math.Max(rng.Value, float.Epsilon))), angle = rng.Value * MathF.Tau;
        return new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * length;
    }
}
