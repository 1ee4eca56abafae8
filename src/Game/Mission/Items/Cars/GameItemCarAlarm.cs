namespace Linxi.Game;

/// <summary>A car whose alarm, once shot awake, enrages the zombies and draws them to it. Text: seconds, health.</summary>
public sealed class GameItemCarAlarm : StgPrefabAbs
{
    const int Answers = 6;

    public SceneObject? alarmEffectObj;
    public SoundSource? alarmAudioSource;
    public float lastTime = 10, hp = 10;

    ZombieTarget? zombieTargetCar;
    bool isAlarmed;
    float timer;

    public override void Show()
    {
        base.Show();
        Fields.Read(ref lastTime).Read(ref hp);
    }

    public void Hit(float dmg)
    {
        hp -= dmg;
        if (hp > 0 || isAlarmed) return;
        isAlarmed = true;
        Sound();
        notifyZombieBorn?.Invoke();
        StgZombieBornDealer.WakeUpAllZombies();
        foreach (var zombie in StgZombieBornDealer.zombies) zombie.CallToRage();
        zombieTargetCar = ZombieCalls.Lure(Owner);
    }

    protected override void Step()
    {
        if (zombieTargetCar == null || (timer += Time.Delta) <= lastTime) return;
        ZombieCalls.Release(zombieTargetCar);
        zombieTargetCar = null;
        alarmEffectObj?.Active = false;
        alarmAudioSource?.Stop();
        foreach (var obstacle in Owner.GetAllBelow<NavObstacle>()) obstacle.On = true;
    }

    void Sound()
    {
        var chance = Rng.Looks;
        for (int i = 0; i < Answers; i++)
        {
            string call = chance.Value > 0.5f ? "Zombie/born_mf" : "Zombie/born_ms";
            AudioManager.INSTANCE.PlayDelay(call, chance.Range(0.3f, 1.25f), volume: chance.Range(0.4f, 0.9f));
        }
        alarmEffectObj?.Active = true;
        if (Profile.soundEnable) alarmAudioSource?.Play();
        AudioManager.INSTANCE.PlayDelay("Hero/shit", 0.5f);
    }
}
