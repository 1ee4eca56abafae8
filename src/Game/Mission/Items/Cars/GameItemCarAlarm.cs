namespace Linxi.Game;

/// <summary>A car whose alarm, once shot awake, enrages the zombies and draws them to it. Text: seconds, health.</summary>
public sealed class GameItemCarAlarm : StgPrefabAbs
{
    const int Answers = 6;

    public float lastTime = 10, hp = 10;

    bool isAlarmed;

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
        PlayAnswers();
        notifyZombieBorn?.Invoke();
        StgZombieBornDealer.WakeUpAllZombies();
        foreach (var zombie in StgZombieBornDealer.zombies)
            zombie.CallToRage();
        Owner.Require<CarSiren>().SoundFor(lastTime);
    }

    static void PlayAnswers()
    {
        var chance = Rng.Looks;
        for (int i = 0; i < Answers; i++)
        {
            string call = chance.Value > 0.5f ? "Zombie/born_mf" : "Zombie/born_ms";
            AudioManager.INSTANCE.PlayDelay(call, chance.Range(0.3f, 1.25f), volume: chance.Range(0.4f, 0.9f));
        }
        AudioManager.INSTANCE.PlayDelay("Hero/shit", 0.5f);
    }
}
