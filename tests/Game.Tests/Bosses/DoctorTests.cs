using static Linxi.Game.Tests.BossFight;

namespace Linxi.Game.Tests;

public sealed class DoctorTests
{
    static List<ZombieAbs> Patients => [.. Fight.Zombies.Where(zombie => zombie is not ZombieBoss)];

    [Fact]
    public void A_stand_lets_him_lose_only_its_share_and_a_charge_may_cut_it_short()
    {
        using var run = Begin("""
            <DoctorStandNode name="first" HpCutPercent="0.1" startCallInterval="0.5" next="walk"/>
            <DoctorMoveNode name="walk" bossPosition="50 0 0" next="again"/>
            <DoctorStandNode name="again" HpCutPercent="0.1" startCallInterval="0.5" next="charge"/> <DoctorMoveToHeroNode name="charge"/>
            """, "doctorboss");
        var doctor = Boss;
        float full = doctor.hp;
        run.Play(1.5f);
        doctor.Shoot(Fight.Trunk, 9999);
        Assert.Equal(full - 170, doctor.hp);
        doctor.KillBoss();
        Assert.Equal(0.9f * full, doctor.hp, 1f);
        Assert.True(Node("first").isActive);

        run.Until(() => Node("walk").isActive, within: 3);
        run.Play(0.5f);
        doctor.KillBoss();
        Assert.Equal(0.9f * full, doctor.hp, 1f);

        run.Until(() => Node("again").isActive);
        run.Play(1.5f);
        doctor.KillBoss();
        Assert.False(Node("again").isActive);
        run.Until(() => Node("charge").isActive);
        run.Play(1);
        doctor.KillBoss();
        Assert.True(doctor.hp > 0);
        run.Play(2);
        doctor.KillBoss();
        Assert.Equal(0, doctor.hp);
    }

    [Fact]
    public void He_calls_patients_and_enrages_them_and_the_fight_is_over_with_the_last()
    {
        using var run = Begin("""
            <BossDieContinueNode name="first" next="stand|dead"/>
            <DoctorStandNode name="stand" HpCutPercent="1" startCallInterval="0.5" startTelecontrolInterval="6">
              <ZombieWave type="mswalker_grey" behaviour="WalkerSlow" count="2" gap="0.5" at="60 0 0"/>
              <ZombieWave type="mswalker_grey" behaviour="WalkerSlow" at="64 0 0"/>
            </DoctorStandNode>
            <OnBossDieNode name="dead" next="clean"/> <ZombieCleanNode name="clean"/>
            """, "doctorboss");
        run.Until(() => Boss.IsRaisingZombies, within: 4);
        run.Until(() => Patients.Count == 3 && !Boss.IsRaisingZombies, within: 4);
        float speed = Patients[0].desireSpeed;
        run.Until(() => Patients[0].desireSpeed >= 1.9f * speed, within: 14);

        Boss.KillBoss();
        run.Play(9);
        Assert.False(run.Hero.isLoaded);
        Patients.ForEach(patient => patient.Kill());
        Assert.True(run.PlayToEnd(within: 12));
    }

    [Fact]
    public void A_graph_cannot_wait_for_losses_that_he_does_not_tell()
    {
        using var run = new GameRun(("Prefabs/Item/Faulty.xml", """
            <LogicRoot>
              <ZombieBornNode name="born" isStartHere="true" next="cut"> <ZombieWave type="ms_doctor" behaviour="doctorboss"/> </ZombieBornNode>
              <BossHpCutNode name="cut" hpAmount="10"/>
            </LogicRoot>
            """));
        run.ExpectsErrors = true;
        Assets.Get<Template>("Item/Faulty");
        Assert.Contains("doesn't tell", Assert.Single(run.TakeErrors()));
    }
}
