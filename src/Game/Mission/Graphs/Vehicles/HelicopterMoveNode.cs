namespace Linxi.Game;

/// <summary>Flies the helicopter to a position, and finishes on arrival. The next flight stops one that is under way.</summary>
public sealed class HelicopterMoveNode : HelicopterNode
{
    public Vector3 helicopterMovePosition;

    /// <summary>The helicopter's rotation while it hovers at its destination, with <see cref="isRotate"/>.</summary>
    public Vector3 helicopterDesireRotation;
    public bool isRotate;

    /// <summary>Whether the helicopter keeps its heading instead of flying nose first.</summary>
    public bool isSlide;
    public float speed = 25;

    public override void ForceStop()
    {
        if (isActive && !isWaiting) LogicRoot.helicopter?.Stay();
        base.ForceStop();
    }

    protected override void Use(Helicopter helicopter) => helicopter.MoveToPosition(
        helicopterMovePosition, helicopterDesireRotation, speed, isSlide, isRotate, DoFinish, replaced: base.ForceStop);
}
