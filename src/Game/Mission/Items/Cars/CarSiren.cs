namespace Linxi.Game;

/// <summary>The lamps and the noise of a car. While they are on, every zombie that finds a way goes for the car.</summary>
public sealed class CarSiren : Component
{
    public SceneObject? alarmEffectObj;
    public SoundSource? alarmAudioSource;

    ZombieTargetCarNoHp? lure;
    float secondsLeft;

    public void SoundFor(float seconds)
    {
        secondsLeft = seconds;
        alarmEffectObj?.Active = true;
        if (Profile.soundEnable) alarmAudioSource?.Play();
        lure = Owner.Add<ZombieTargetCarNoHp>();
        foreach (var zombie in StgZombieBornDealer.zombies)
            if (Navigation.Path(zombie.Owner.Position, Owner.Position) != null) zombie.LureTo(Owner);
    }

    protected override void Step()
    {
        if (lure == null || (secondsLeft -= Time.Delta) > 0) return;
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
