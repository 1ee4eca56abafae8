namespace Linxi.Game;

/// <summary>
/// Base of the enemies that ask something new of the player. Their clips have no root motion: they move themselves, by the
/// speed factor of their <see cref="Gait"/>, and stop for a while when they flinch.
/// </summary>
public abstract class ZombieSpecial : ZombieAbs
{
    const int MedalDanger = 10, MedalCoins = 15;
    const float CoinHeight = 120;

    /// <summary>The medal for killing the enemy, which also makes the kill a special one.</summary>
    protected virtual string? Medal => null;

    /// <summary>Seconds for which the enemy stands still after a flinch.</summary>
    protected virtual float FlinchPause => 2;
    protected virtual bool IsAdvancing => state == STATE_MOVE && !isDead;
    protected virtual string DeathState => "DIE";

    protected static Gait Striding(float speedFactor, float braking = 20, float maxGroanInterval = 3) =>
        new(speedFactor, ExtraReach: 0, braking, maxGroanInterval, SeeksTargets: false);

    protected override void SetProp()
    {
        SetStateMachine(mirrored: false);
        anim.Speed = Rng.Gameplay.Range(0.9f, 1.1f);
        if (Medal != null) dangerLevel = MedalDanger;
    }

    protected override void Moved()
    {
        if (!IsAdvancing) return;
        if (Time.Now - lastAttackedTime < FlinchPause) currentSpeed = 0;
        else MoveForward(Gait.SpeedFactor);
    }

    protected override void PlayDieAnim()
    {
        ShowMedal();
        ShowCoins();
        PlayDeath(DeathState);
    }

    protected void ShowMedal()
    {
        if (Medal != null) GameMenuKillSpecialEffect.Show(Medal);
    }

    protected void ShowCoins()
    {
        if (Medal != null)
            GameUIGoldBoomEffect.Show(GameMenu.INSTANCE?.effect2PanelTrans, MedalCoins, Vector3.UnitY * CoinHeight);
    }

    protected static void ShakeView(float height, int cycles = 3) =>
        GameCameraController.INSTANCE?.cameraShake.StartShake(0, height, 0, circleTime: 0.1f, acc: 10, cycles);
}
