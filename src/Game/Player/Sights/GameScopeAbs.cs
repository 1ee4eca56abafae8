namespace Linxi.Game;

/// <summary>One of a weapon's two overlays on the HUD: its crosshair or its scope.</summary>
public abstract class GameScopeAbs : RealTimeScale
{
    /// <summary>Sets the weapon's accuracy; a higher value spreads more.</summary>
    public virtual void SetAcc(float acc) { }

    public abstract void Show();

    public virtual void Hide() => Owner.Active = false;

    /// <summary>Called for a shot, and for a crosshair also for look movement.</summary>
    public abstract void Shoot(float fireForce);

    public virtual void ShowHit() { }

    /// <summary>Attaches the overlay to the centre of the HUD's controls, so that it is shown and hidden with them.</summary>
    public void JoinHud()
    {
        Owner.SetParent(GameMenu.INSTANCE?.gameController.Owner, keepWorldPose: false);
        Owner.LocalPosition = Vector3.Zero;
        Owner.LocalRotation = Quaternion.Identity;
        Owner.LocalScale = Vector3.One;
    }
}
