namespace Linxi.Game;

/// <summary>A car whose alarm, set off by damage, enrages and attracts the zombies. Parameters: seconds, health.</summary>
public sealed class GameItemCarAlarm : StgPrefabAbs
{
    const int ZombieCries = 6;

    public float lastTime = 10, hp = 10;

    bool isAlarmed;

    public override void Show()
    {
        base.Show();
        Parameters.Read(ref lastTime).Read(ref hp);
    }

    public void Hit(float dmg)
    {
        hp -= dmg;
        if (hp > 0 || isAlarmed) return;
        isAlarmed = true;
        PlayZombieCries();
        notifyZombieBorn?.Invoke();
        StgZombieBornDealer.WakeUpAllZombies();
        foreach (var zombie in StgZombieBornDealer.zombies)
            zombie.CallToRage();
        Owner.Require<CarSiren>().StartAlarm(lastTime);
    }

    static void PlayZombieCries()
    {
        var random = Rng.Cosmetic;
        for (int i = 0; i < ZombieCries; i++)
        {
            string clip = random.Value > 0.5f ? "Zombie/born_mf" : "Zombie/born_ms";
            AudioManager.INSTANCE.PlayDelay(clip, random.Range(0.3f, 1.25f), volume: random.Range(0.4f, 0.9f));
        }
        AudioManager.INSTANCE.PlayDelay("Hero/shit", 0.5f);
    }
}
