namespace Linxi.Game;

/// <summary>One of a weapon's two overlays on the HUD: its crosshair or its scope.</summary>
public abstract class GameScopeAbs : RealTimeScale
{
    /// <summary>Tells the weapon's accuracy; more scatters more.</summary>
    public virtual void SetAcc(float acc) { }

    public abstract void Show();

    public virtual void Hide() => Owner.Active = false;

    /// <summary>A shot, or for a crosshair also a movement of the look.</summary>
    public abstract void Shoot(float fireForce);

    public virtual void ShowHit() { }

    /// <summary>Hangs it in the middle of the HUD's controls, so that it comes and goes with them.</summary>
    public void JoinHud()
    {
        Owner.SetParent(GameMenu.INSTANCE?.gameController.Owner, keepWorldPose: false);
        (Owner.LocalPosition, Owner.LocalRotation, Owner.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
    }
}
