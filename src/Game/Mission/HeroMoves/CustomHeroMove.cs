using System.Collections;

namespace Linxi.Game;

/// <summary>
/// Leads the hero through a boss's arena, from point to point of the path "customHeroMove". When the boss lands beside him, he is
/// thrown down, away from it.
/// </summary>
public sealed class CustomHeroMove : Component
{
    public enum STATE { HeroMove, HeroArrived, HeroFall }

    const string TypeString = "customHeroMove";
    const float StartDelay = 1, NextDelay = 10;
    const float SearchRadius = 20;
    const float NodeSpeed = 10, SubPositionSpeed = 4;
    const float FallTotalTime = 1.3f, FallTurn = 0.1f;

    /// <summary>The camera's motion during a fall when the boss is in front of the hero.</summary>
    public PositionCurve fallBackPositionCurve = new();
    public RotationCurve fallBackRotationCurve = new();

    /// <summary>The camera's motion during a fall when the boss is beside or behind the hero.</summary>
    public PositionCurve fallForwardPositionCurve = new();
    public RotationCurve fallForwardRotationCurve = new();

    HeroWalk? walk;
    bool isFallForward;
    float fallCurrentTime;

    public static CustomHeroMove? INSTANCE { get => field.Alive(); private set; }

    public STATE state { get; private set; } = STATE.HeroArrived;

    public SceneObject? boss { get; set; }

    /// <summary>Called once, when the hero next arrives at a point.</summary>
    public Action? moveEndAction { get; set; }

    static HeroController Hero => HeroController.INSTANCE!;
    static GameCameraController Rig => GameCameraController.INSTANCE!;
    static ZombiePath? path => ZombiePath.allDict.GetValueOrDefault(TypeString);

    /// <summary>Puts the hero on a point.</summary>
    public void InitPosition(PathNode node)
    {
        state = STATE.HeroArrived;
        HeroPlacement.Place(HeroPlacement.OnGround(node.position, SearchRadius) ?? node.position);
    }

    /// <summary>
    /// Sends the hero to a point, backwards or running as its tag "back:run" says, or at a stroll to another of its places. Does
    /// nothing after the end of the mission.
    /// </summary>
    public void MoveTo(PathNode toNode, bool isMoveToSubIndex = false)
    {
        if (!Hero.IsPlaying) return;
        var position = toNode.position;
        bool isRun = false;
        if (!isMoveToSubIndex)
        {
            string[] flags = toNode.tag.Split(':');
            isRun = flags.Length < 2 || flags[1] == "1";
            HeroWalk.TurnBody(isBack: flags.Length >= 2 && flags[0] == "1");
        }
        else if (toNode.subPositions.Count > 1) position = toNode.subPositions[Rng.Gameplay.Range(1, toNode.subPositions.Count)];
        GameWeapon.Current?.ReleaseAim();
        walk = new HeroWalk(position, isMoveToSubIndex ? SubPositionSpeed : NodeSpeed, isRun);
        GameSlowMotion.INSTANCE.Clear();
        state = STATE.HeroMove;
    }

    /// <summary>Sends the hero to the next point after a while, for arenas in which nothing else does.</summary>
    public IEnumerator Run()
    {
        yield return Wait.Seconds(NextDelay);
        if (path?.currentConnection is { } next) MoveTo(next.to);
    }

    /// <summary>Throws the hero down, for bosses that land beside him. Each call restarts the fall.</summary>
    public void DoFall()
    {
        if (!Hero.IsPlaying || HeroFall.IsFalling) return;
        // A fall ends a run without an arrival, so the controls that the run took are given back here.
        if (state != STATE.HeroFall) HeroWalk.Stop();
        state = STATE.HeroFall;
        fallCurrentTime = 0;
        Rig.ExchangeCameraAngleY();
        isFallForward = boss.Alive() is { } thrower && Rig.mainCameraTrans.ToLocal(thrower.Position).Z <= 0;
    }

    protected override void Created() => INSTANCE = this;

    protected override void Started() => StartCoroutine(SetOff());

    protected override void Step()
    {
        if (state == STATE.HeroArrived) return;
        if (!Hero.IsPlaying) state = STATE.HeroArrived;
        else if (state == STATE.HeroFall) Fall();
        else if (walk!.HasArrived()) Arrive();
    }

    IEnumerator SetOff()
    {
        // The level is there before the hero, whom the script places in his first step.
        yield return Wait.Until(() => HeroController.INSTANCE != null && path != null);
        yield return null;
        path!.currentPathNode = path.nodeList.Find(node => node.type == (int)PointKind.Start);
        if (path.currentPathNode == null || !path.RePath((int)PointKind.Dest, isType: true)
            || path.currentConnection is not { } first)
        {
            Log.Warning($"{path.Owner.Path} needs a way from a Start to a Dest");
            yield break;
        }
        InitPosition(first.from);
        yield return Wait.Seconds(StartDelay);
        MoveTo(first.to);
    }

    void Arrive()
    {
        state = STATE.HeroArrived;
        HeroWalk.Stop();
        path?.currentConnection = path.currentConnection?.next;
        var end = moveEndAction;
        moveEndAction = null;
        end?.Invoke();
    }

    void Fall()
    {
        fallCurrentTime += Time.Delta;
        float p = HeroFall.IsFalling ? 1 : Math.Min(1, fallCurrentTime / FallTotalTime);
        var positions = isFallForward ? fallForwardPositionCurve : fallBackPositionCurve;
        var rotations = isFallForward ? fallForwardRotationCurve : fallBackRotationCurve;
        var eye = Rig.mainCameraTrans;
        positions.Evaluate(p, out var position, out _);
        eye.LocalPosition = position;
        eye.LocalRotation = AbsTween.SLerp(eye.LocalRotation, rotations.Evaluate(p), FallTurn);
        if (p < 1) return;
        state = STATE.HeroArrived;
        // Looking around never resets the roll.
        eye.LocalEuler = eye.LocalEuler with { Z = 0 };
    }
}
