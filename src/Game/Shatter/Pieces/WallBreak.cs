namespace Linxi.Game;

/// <summary>A piece that has broken off: it flies, lies still, sinks into the ground and is gone.</summary>
public class WallBreak : Component
{
    /// <summary>The scale that hides a piece in a combined mesh.</summary>
    public static readonly Vector3 MIN_SCALE_V3 = new(0.0001f);

    public CShatterTool tool;
    public Mesh mesh;
    public float mass;

    /// <summary>The direction from which the push comes.</summary>
    public Vector3 dir;

    /// <summary>Whether the pane waits for this piece's end; otherwise the piece removes itself.</summary>
    public bool isCounted;
    public Collider mcollider;

    /// <summary>Seconds for which a piece passes through everything, as it starts inside its surroundings.</summary>
    protected const float enablePhysicsTime = 0.2f;

    const float FreezeTime = 4, StartDismissTime = 5, SinkTime = 4, SinkSpeed = 0.5f;

    protected float time;

    /// <summary>Detaches the piece from the group that has carried it, and sends it on its own way.</summary>
    public void DoShow()
    {
        Owner.SetParent(null, keepWorldPose: true);
        Owner.LocalScale = Vector3.One;
        Owner.Active = true;
        tool.BreaksAddPhysics(this, angleAdd: 40);
    }

    /// <summary>Adds the collider, which works after a moment, or at once if the piece would be in the ground by then.</summary>
    internal void AddCollider(Collider collider, Vector3 velocity)
    {
        float sinking = Math.Max(0, -velocity.Y) - Physics.Gravity.Y * enablePhysicsTime;
        float room = mesh.Bounds.Size.Length() / 2 + sinking * enablePhysicsTime;
        collider.On = Physics.Raycast(Owner.Position, -Vector3.UnitY, room, LayerMask.Of("Scene")) != null;
        mcollider = Owner.Add(collider);
    }

    protected override void Step()
    {
        time += Time.Delta;
        if (time > StartDismissTime) Owner.Position -= new Vector3(0, SinkSpeed * Time.Delta, 0);
        else if (time > FreezeTime) Freeze();
        else if (time > enablePhysicsTime) mcollider.On = true;
        if (time > StartDismissTime + SinkTime) End();
    }

    protected void End()
    {
        Owner.LocalScale = MIN_SCALE_V3;
        Owner.Active = false;
        if (!isCounted) Owner.Destroy();
        else tool.Alive()?.RemoveCountNumber();
    }

    void Freeze()
    {
        Owner.Get<RigidBody>()?.On = false;
        mcollider.On = false;
    }
}
