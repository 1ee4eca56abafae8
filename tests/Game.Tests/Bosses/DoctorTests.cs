/*
 * Fights "doctorboss", who stands and calls patients, walks, and charges at the hero. The tests
 * pin down how much he may lose in each of these acts, how a call that is cut short affects the
 * next one, and what a shot shows while he deflects it. KillBoss serves as the largest possible
 * hit: where an act limits his losses, it takes him only down to that limit. A fight is begun from
 * a node graph and then moved on by Until and Play.
 */
using static Linxi.Game.Tests.BossFight;
using static Linxi.Game.Tests.GraphRun;

namespace Linxi.Game.Tests;

public sealed class DoctorTests
{
    /// <summary>
    /// Builds a new list at each read, so a list kept in a variable would miss patients who come
    /// later.
    /// </summary>
    static List<ZombieAbs> Patients => [.. Fight.Zombies.Where(zombie => zombie is not ZombieBoss)];

    [Fact]
    public void A_stand_lets_him_lose_only_its_share_and_a_charge_may_cut_it_short()
    {
        // With HpCutPercent at 0.1 a stand gives away a tenth of his health at most, so he cannot
        // fall below 0.9 of the full amount during the first one.
        using var run = Begin("""
            <DoctorStandNode name="first" HpCutPercent="0.1" startCallInterval="0.5" next="walk"/>
            <DoctorMoveNode name="walk" bossPosition="50 0 0" next="again"/>
            <DoctorStandNode name="again" HpCutPercent="0.1" startCallInterval="0.5" next="charge"/>
            <DoctorMoveToHeroNode name="charge"/>
            """, "doctorboss");
        var doctor = Boss;
        float full = doctor.hp;
        run.Play(1.5f);
        doctor.Shoot(Fight.Trunk, 9999);
        // One shot of 9999 costs him just 170, so a single hit is limited as well as the whole
        // stand.
        Assert.Equal(full - 170, doctor.hp);
        doctor.KillBoss();
        Assert.Equal(0.9f * full, doctor.hp, 1f);
        // Having lost his share does not end this stand, whose successor is a walk. The second
        // stand leads to a charge, and there the same loss ends it at once.
        Assert.True(Node("first").isActive);

        run.Until(() => Node("walk").isActive, within: 3);
        run.Play(0.5f);
        // While he walks he can lose nothing, so his health is still where the first stand left
        // it.
        doctor.KillBoss();
        Assert.Equal(0.9f * full, doctor.hp, 1f);

        run.Until(() => Node("again").isActive);
        run.Play(1.5f);
        doctor.KillBoss();
        Assert.False(Node("again").isActive);
        run.Until(() => Node("charge").isActive);
        run.Play(1);
        // One second into the charge even KillBoss leaves him alive. Two seconds later it works,
        // so the protection is only for the beginning.
        doctor.KillBoss();
        Assert.True(doctor.hp > 0);
        run.Play(2);
        doctor.KillBoss();
        Assert.Equal(0, doctor.hp);
    }

    [Fact]
    public void He_calls_patients_and_enrages_them_and_the_fight_is_over_with_the_last()
    {
        // Here HpCutPercent is 1, which lets KillBoss take everything during the stand. The first
        // node leads to "stand" and "dead" together, so the graph already waits for his death
        // while he calls.
        using var run = Begin("""
            <BossDieContinueNode name="first" next="stand|dead"/>
            <DoctorStandNode name="stand" HpCutPercent="1" startCallInterval="0.5" startTelecontrolInterval="6">
              <ZombieWave type="mswalker_grey" behaviour="WalkerSlow" count="2" gap="0.5" at="60 0 0"/>
              <ZombieWave type="mswalker_grey" behaviour="WalkerSlow" at="64 0 0"/>
            </DoctorStandNode>
            <OnBossDieNode name="dead" next="clean"/> <ZombieCleanNode name="clean"/>
            """, "doctorboss");
        run.Until(() => Boss.IsRaisingZombies, within: 4);
        // The two waves bring 2 + 1 = 3 patients. Their normal speed is read only after the call,
        // and before he enrages them, as the comparison below needs it.
        run.Until(() => Patients.Count == 3 && !Boss.IsRaisingZombies, within: 4);
        float speed = Patients[0].desireSpeed;
        run.Until(() => Patients[0].desireSpeed >= 1.9f * speed, within: 14);

        Boss.KillBoss();
        // For nine seconds the boss is dead but his patients live. The end of the mission is
        // awaited only after they have been killed too.
        run.Play(9);
        Assert.False(run.Hero.isLoaded);
        Patients.ForEach(patient => patient.Kill());
        Assert.True(run.PlayToEnd(within: 12));
    }

    [Fact]
    public void A_charge_that_cuts_a_call_short_does_not_keep_him_from_the_next()
    {
        // The call would last 9 seconds, but the stand gives away only a hundredth of his health,
        // so KillBoss after one second ends it in the middle of the call.
        using var run = Begin("""
            <DoctorStandNode name="first" HpCutPercent="0.01" startCallInterval="0.2" callDuration="9" next="charge"/>
            <DoctorMoveToHeroNode name="charge" attackCount="1" next="again"/>
            <DoctorStandNode name="again" HpCutPercent="0.5" startCallInterval="0.2">
              <ZombieWave type="mswalker_grey" behaviour="WalkerSlow" at="60 0 0"/>
            </DoctorStandNode>
            """, "doctorboss");
        run.Play(1);
        Boss.KillBoss();
        run.Until(() => Node("again").isActive, within: 15);
        // A patient must come soon, which fails if the cut call leaves him in a state that blocks
        // a new one.
        run.Until(() => Patients.Count > 0, within: 4);
    }

    [Fact]
    public void Shots_that_take_nothing_from_him_strike_sparks()
    {
        using var run = Begin("""<DoctorStandNode name="first" delayTime="4" HpCutPercent="1"/>""", "doctorboss", at: 16);
        // The gun must be idle before the first tap, or the tap might not fire.
        run.Until(() => run.Weapon is GameWeaponGun { state: GameWeaponGun.State.IDLE }, within: 2);
        Shoot();
        Assert.NotNull(Scene.Find("BulletBoomMetalNoHole"));
        Assert.Equal((1, 0), (Boss.BossHpPercent(), Scene.All<BloodSequence>().Count));
        // The same shot is repeated once he no longer deflects, so the two halves differ only in
        // that state: sparks and full health before, blood and a loss after.
        run.Until(() => !Boss.DeflectsHits, within: 4);
        Shoot();
        Assert.True(Boss.BossHpPercent() < 1);
        Assert.NotEmpty(Scene.All<BloodSequence>());

        void Shoot()
        {
            // PointAt is called anew at each check, so the aim follows his body as it moves, and
            // the tap comes only when the aim is off by less than 0.3.
            run.Until(() => run.PointAt(Boss.zombieBodyCollider!.Bounds.Center) < 0.3f, within: 2);
            run.Tap(Key.MouseLeft);
            run.Play(0.2f);
        }
    }
}
