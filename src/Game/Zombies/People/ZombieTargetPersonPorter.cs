/*
 * Repeats a round of states: walk to targetPos, pick up, carry to targetPos2, put down, until
 * alreadyFinished reaches targetItemCount and the mission is completed. Enter clears the shared
 * timer, which the pick-up and put-down steps compare with two marks: when the load changes hands,
 * and when the step ends. itemTrans holds the load in between and is null otherwise, which keeps
 * each hand-over from repeating in later frames. Death lets go of the load in the same way as
 * putting it down.
 */
namespace Linxi.Game;

/// <summary>
/// A person who fetches loads from one place and drops them at another. The last one wins the mission. Parameters: health, top
/// speed, load, number of loads.
/// </summary>
public sealed class ZombieTargetPersonPorter : WalkingPerson
{
    public const int STATE_MOVE = 1, STATE_PICKUP = 2, STATE_MOVE_CARRY = 3, STATE_PUTDOWN = 4, STATE_ARRIVED = 5;

    const string LoadFolder = "Item/Carry/";
    const float LiftAt = 0.35f, PickUpTime = 1.5f, DropAt = 0.5f, PutDownTime = 2;
    const float MinTalkViewShowInterval = 5, BlowRemarkChance = 0.7f;
    const float ThrowForce = 60, PileReach = 4;

    // Where his legs push aside what he has put down.
    const float LegRoom = 1, KneeHeight = 1, PushSpeed = 2;

    static readonly string[] PickUpWords = ["13057", "13058"], BlowWords = ["13062", "13063"];

    public string itemName = "WoodenBox";
    public int targetItemCount = 3;

    /// <summary>The parent of the load while it is carried.</summary>
    public SceneObject itemParentTrans;

    readonly List<RigidBody> putDown = [];
    SceneObject? itemTrans;
    double lastTalkViewShowTime = double.NegativeInfinity;

    public ZombieTargetPersonPorter() => state = STATE_MOVE;

    public int alreadyFinished { get; private set; }

    /// <summary>
    /// Blows while he lifts or drops a load still cost health, but bring no flinch to break the
    /// animation; a first wound then shows only with the next blow on the way.
    /// </summary>
    protected override bool ShowsBlows => state is STATE_MOVE or STATE_MOVE_CARRY;

    /// <summary>
    /// Read before ProcessPutDown counts the load in hand. Of three loads the first gives 13061,
    /// the second 13060 and the third 13059; a single load counts as the last, as that is tested
    /// first.
    /// </summary>
    string DropWord => alreadyFinished >= targetItemCount - 1 ? "13059" : alreadyFinished == 0 ? "13061" : "13060";

    protected override void ReadParameters(ParameterReader parameters)
    {
        string load = itemName;
        float count = targetItemCount;
        parameters.ReadPositive(ref maxBlood).ReadPositive(ref desireSpeed).Read(ref load).ReadPositive(ref count);
        // Rounds up, so that a fraction such as 0.5 still means one load.
        targetItemCount = (int)MathF.Ceiling(count);
        // A name without a template is dropped, and itemName keeps its value.
        if (Assets.Get<Template>(LoadFolder + load) != null) itemName = load;
    }

    protected override void ProcessState()
    {
        timer += Time.Delta;
        switch (state)
        {
            case STATE_MOVE when Walk(targetPos): Enter(STATE_PICKUP, "PICKUP", 0.2f); break;
            case STATE_PICKUP: ProcessPickUp(); break;
            case STATE_MOVE_CARRY when Walk(targetPos2): Enter(STATE_PUTDOWN, "PUTDOWN", 0.1f); break;
            case STATE_PUTDOWN: ProcessPutDown(); break;
        }
        PushLoadsAside();
    }

    protected override void TakeBlow(bool isFirstWound)
    {
        base.TakeBlow(isFirstWound);
        TryFlinch(state == STATE_MOVE ? "ATTACKED" : "CARRY_ATTACKED");
        Remark(BlowRemarkChance, Rng.Gameplay.Pick(BlowWords));
    }

    protected override void PlayDieAnim()
    {
        var random = Rng.Gameplay;
        LetGo()?.AddForce(new Vector3(random.Range(-3f, 3f), random.Range(3f, 5f), random.Range(-3f, 3f)) * ThrowForce);
        base.PlayDieAnim();
    }

    void ProcessPickUp()
    {
        if (timer >= LiftAt && itemTrans == null)
        {
            itemTrans = TakeFromPile() ?? PrefabResources.Spawn(LoadFolder + itemName, parent: itemParentTrans);
            Remark(0.5f, Rng.Gameplay.Pick(PickUpWords));
        }
        if (timer < PickUpTime) return;
        anim.SetBool("IsCarry", true);
        Enter(STATE_MOVE_CARRY, "MOVE_CARRY", 0.2f);
    }

    /// <summary>The last loads are those that lie where he fetches them, so that none is left when he says so.</summary>
    SceneObject? TakeFromPile()
    {
        string? name = PrefabResources.Get(LoadFolder + itemName)?.Name;
        var pile = Scene.All<RigidBody>().FindAll(body =>
            body.Kinematic && body.Owner.Name == name && Vector3.Distance(body.Owner.Position, targetPos) < PileReach);
        // With three loads wanted and one delivered, two remain: a pile of two or more is used, a
        // smaller one is left alone and a new load is spawned. As long as a load remains to be
        // fetched, an empty pile also ends here, so the index below is valid.
        if (pile.Count < targetItemCount - alreadyFinished) return null;

        var load = pile[^1].Owner;
        load.SetParent(itemParentTrans, keepWorldPose: false);
        (load.LocalPosition, load.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        return load;
    }

    void ProcessPutDown()
    {
        if (timer >= DropAt && itemTrans != null)
        {
            if (LetGo() is { } load) putDown.Add(load);
            Remark(0.5f, DropWord);
        }
        if (timer < PutDownTime) return;
        alreadyFinished++;
        anim.SetBool("IsCarry", false);
        timer = 0;
        state = alreadyFinished < targetItemCount ? STATE_MOVE : STATE_ARRIVED;
        // ProcessState has no case for STATE_ARRIVED, so this is reached once.
        if (state == STATE_ARRIVED) HeroController.INSTANCE!.MissionCompleted();
    }

    void PushLoadsAside()
    {
        foreach (var load in putDown)
        {
            var way = load.Owner.Position - Owner.Position;
            if (way.Y >= KneeHeight || way.Flat.Length() >= LegRoom) continue;
            // Keeps the vertical speed, so that a falling load goes on falling while it slides
            // away.
            load.Velocity = (PushSpeed * way.Flat.Normalized) with { Y = load.Velocity.Y };
        }
    }

    /// <returns>The body of the dropped load, if there was one.</returns>
    RigidBody? LetGo()
    {
        if (itemTrans == null) return null;
        itemTrans.SetParent(null, keepWorldPose: true);
        var body = itemTrans.Get<RigidBody>();
        // Hands the load over to physics, and also hides it from TakeFromPile, which takes
        // kinematic bodies only.
        body?.Kinematic = false;
        itemTrans = null;
        return body;
    }

    void Remark(float chance, string wordKey)
    {
        // Pick-up, drop and blow remarks share this pause; a remark that is held back does not
        // restart it.
        if (Rng.Gameplay.Value > chance || Time.Now - lastTalkViewShowTime < MinTalkViewShowInterval) return;
        lastTalkViewShowTime = Time.Now;
        Say(wordKey);
    }
}
