namespace Linxi.Game;

/// <summary>The alarm lights and sound of a car. While they are on, every zombie that finds a path attacks the car.</summary>
public sealed class CarSiren : Component
{
    public SceneObject? alarmEffectObj;
    public AudioSource? alarmAudioSource;

    ZombieTargetCarNoHp? lure;
    float remainingSeconds;

    public void StartAlarm(float seconds)
    {
        remainingSeconds = seconds;
        alarmEffectObj?.Active = true;
        if (Profile.soundEnable) alarmAudioSource?.Play();
        lure = Owner.Add<ZombieTargetCarNoHp>();
        foreach (var zombie in StgZombieBornDealer.zombies)
            if (Navigation.Path(zombie.Owner.Position, Owner.Position) != null) zombie.LureTo(Owner);
    }

    protected override void Step()
    {
        if (lure == null || (remainingSeconds -= Time.Delta) > 0) return;
        alarmEffectObj?.Active = false;
        alarmAudioSource?.Stop();
        ZombieTarget.targets.Remove(lure);
        lure.Destroy();
        lure = null;
        foreach (var zombie in StgZombieBornDealer.zombies)
            if (zombie.target == Owner) SendBack(zombie);
    }

    static void SendBack(ZombieAbs zombie)
    {
        zombie.target = ZombieTarget.Get(zombie.Owner.Position)?.Owner ?? HeroController.INSTANCE?.Owner;
        zombie.ResetPath();
        zombie.AttackToWalk();
    }
}
