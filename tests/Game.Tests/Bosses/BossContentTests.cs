/*
 * Compares the assets of the bosses with what their code expects. The first test starts a fight
 * for each behaviour and reads the events from the states of the animator, against a table of
 * state names and calls. The second reads the butcher's clips straight from the asset, without a
 * fight. The last loads a graph that can't work and expects an error on loading, before any node
 * has run.
 */
using static Linxi.Game.Tests.BossFight;

namespace Linxi.Game.Tests;

/// <summary>Checks that the body and the clips of each boss have what his code asks for.</summary>
public sealed class BossContentTests
{
    /// <summary>An act that waits for an event which never comes would hold up the fight.</summary>
    [Theory]
    [InlineData("BossButcher", "nearattack AnimationNearAttackEnd", "THROW ThrowOutLeftBlade ThrowOutRightBlade",
        "PICKUP PickupBlades",
        "snarlAttackStart AnimatorEventSnarlStart")]
    [InlineData("prisonboss",
        "throw AnimatorEventThrowStart AnimatorEventCreateThrowObject AnimatorEventThrowObjectRun AnimatorEventThrowEnd",
        "snarl AnimatorEventSnarl", "jumpstart AnimatorEventJumpStart")]
    [InlineData("jiayeziboss", "attack1 AnimatorEventAttack", "attack2 AnimatorEventAttack", "jumpup AnimatorEventJumpStart")]
    [InlineData("doctorboss", "pain AnimatorEventPainEnd", "attack AnimatorEventAttackEnd")]
    [InlineData("BossFirehose", "attack AnimatorEventAttackEnd", "attack1 AnimatorEventAttackEnd",
        "attack2 AnimatorEventAttackEnd",
        "throw AnimatorEventThrowSound AnimatorEventThrowStart")]
    [InlineData("werewolf", "attack AnimatorEventAttackEnd", "bite AnimatorEventBitEnd", "roarstart AnimatorEventSnarlStart",
        "jumpstart AnimatorEventJumpStart")]
    [InlineData("chineseboss", "attack AnimatorEventAttackEnd", "frenzyAttack AnimatorEventAttackEnd",
        "call AnimatorEventCallEnd",
        "frenzy AnimatorEventFenzyDissmissObject AnimatorEventFrenzyEnd")]
    [InlineData("duanwuboss", "attack AnimatorEventAttackEnd", "throw AnimatorEventThrowNew AnimatorEventThrowOut",
        "snarlStart AnimatorEventSnarlStart", "stampStart AnimatorEventStampStart")]
    public void His_clips_call_in_order_all_that_his_acts_wait_for_and_nothing_that_he_does_not_know(string behaviour,
        params string[] awaited)
    {
        // A graph without an act for him is enough, since the test only needs the boss and his
        // animator in the scene.
        using var run = Begin("""<ZombieCleanNode name="first"/>""", behaviour);
        var states = Boss.anim.StateMachine!.States;
        // The first word of a row is the state and the rest are its calls in order of time. "THROW
        // ThrowOutLeftBlade ThrowOutRightBlade" demands just these two, left before right, in each
        // clip of THROW; an extra call fails as well as a missing one.
        foreach (var (state, events) in awaited.Select(row => row.Split(' ')).Select(row => (row[0], row[1..])))
            foreach (var clip in states[state].EventsByClip)
                Assert.Equal(events, clip.OrderBy(clipEvent => clipEvent.At).Select(clipEvent => clipEvent.Call));

        // Goes through all states and not just those in the table, so that a call which the boss
        // has no method for is found wherever it stands. The name of the call is the message of
        // the failure.
        var called =
            states.Values.SelectMany(state => state.EventsByClip).SelectMany(clip => clip).Select(clipEvent => clipEvent.Call);
        Assert.All(called.Distinct(), call => Assert.True(Messages.Understands(Boss.Owner, call), call));
        Assert.True(Boss.BossUpPosition().Y > Boss.HeadHeight() + 1);
    }

    /// <summary>The butcher reaches for new blades a second after a throw, and again as long as he has none.</summary>
    [Theory]
    [InlineData("THROW")]
    [InlineData("PICKUP")]
    public void The_butcher_has_thrown_and_drawn_his_blades_within_a_second(string state)
    {
        using var run = new GameRun();
        // Single also demands that the state has exactly one clip, so no other clip with later
        // events can be played in its place.
        var clip = Assets.Get<AnimationStateMachine>("bundles/anicontrol/bossbutcher")!.States[state].EventsByClip.Single();
        Assert.All(clip, clipEvent => Assert.InRange(clipEvent.At, 0, 1));
    }

    [Fact]
    public void A_graph_cannot_wait_for_losses_that_a_boss_does_not_tell()
    {
        // The text is put in as a prefab file and loaded below by its path without the folder and
        // the ending. The wave brings a doctorboss, and the node after it waits for losses he does
        // not report.
        using var run = new GameRun(("Prefabs/Item/Faulty.xml", """
            <LogicRoot>
              <ZombieBornNode name="born" isStartHere="true" next="cut">
                <ZombieWave type="ms_doctor" behaviour="doctorboss"/>
              </ZombieBornNode>
              <BossHpCutNode name="cut" hpAmount="10"/>
            </LogicRoot>
            """));
        // Has to be set before the prefab is loaded, because the error is raised by the loading
        // itself.
        run.ExpectsErrors = true;
        Assets.Get<Template>("Item/Faulty");
        Assert.Contains("doesn't tell", Assert.Single(run.TakeErrors()));
    }
}
