/*
 * Tests the Animator by the pose, events, parameters and movement it gives a small puppet. State
 * machines written as text are handed to PuppetRun as content files, and the constructor puts an
 * Animator with "Dancer" on the body, then a Listener that records events. Tests set parameters or
 * choose a state, step the host, and compare the height of the hips or the notes. The clips have
 * known heights and lengths, so the expected numbers can be worked out by hand.
 */
namespace Linxi.Host.Tests;

public sealed class AnimatorTests : IDisposable
{
    /// <summary>
    /// IDLE comes first and is the state the animator begins in. The heights expected below follow
    /// from the clips: Still holds the hips at 0, High at 4, and Rise lifts them from 0 to 1 within
    /// a second.
    /// </summary>
    const string Dancer = """
        <StateMachine>
          <Float name="Speed"/> <Float name="Y"/> <Bool name="Go"/> <Curve name="push"/>
          <State name="IDLE" walk="2">
            <Blend by="Speed">
              <Clip path="Puppet/Still" at="0" free="true"> <Event at="0.2" call="Note" text="still"/> </Clip>
              <Clip path="Puppet/High" at="2"> <Event at="0.2" call="Note" text="high"/> </Clip>
            </Blend>
            <Go to="RISE" when="Go" seconds="0"/>
          </State>
          <State name="RISE" next="IDLE">
            <Clip path="Puppet/Rise">
              <Event at="0" call="Note" text="first"/>
              <Event at="0.5" call="Note" value="30"/>
              <Event at="1" call="Note" number="7"/>
              <Curve name="push" keys="0 0 4|1 4 4"/>
            </Clip>
          </State>
          <State name="PLANE">
            <Blend by="Speed|Y">
              <Clip path="Puppet/Still" at="0 0"/> <Clip path="Puppet/Still" at="1 0"/> <Clip path="Puppet/High" at="0 1"/>
            </Blend>
          </State>
          <State name="PICK"> <Pick by="Y"> <Clip path="Puppet/Still" at="0"/> <Clip path="Puppet/High" at="1"/> </Pick> </State>
          <State name="SWING" loop="false"> <Clip path="Puppet/Swing"/> </State>
        </StateMachine>
        """;

    const string Faulty = """
        <StateMachine>
          <State name="A" next="NOWHERE"> <Clip path="Puppet/Rize"/> </State>
          <State name="B" next="C"><Clip path="Puppet/Rise"><Event at="3" call="Note"/></Clip><Go to="B" when="Never"/> </State>
        </StateMachine>
        """;

    readonly PuppetRun run = new(
        ("Dancer.machine", Dancer),
        ("Mirror.machine", """<StateMachine base="Dancer" mirror="true" start="SWING"/>"""),
        ("Faulty.machine", Faulty));

    readonly Animator animator;
    readonly Listener listener;

    public AnimatorTests()
    {
        animator = run.Body.Add(new Animator { StateMachine = Assets.Get<AnimationStateMachine>("Dancer") });
        listener = run.Body.Add<Listener>();
    }

    public void Dispose() => run.Dispose();

    /// <summary>
    /// IDLE blends between 0 at Speed 0 and 4 at Speed 2, so 0.5 gives a quarter of 4, which is 1,
    /// while -1 and 9 are held at the ends. PLANE at (0, 0.5) lies halfway between Still and High,
    /// hence 2. PICK takes the nearest clip whole: 0.6 gives 4, where a blend would give 2.4.
    /// </summary>
    [Theory]
    [InlineData("IDLE", -1, 0, 0)]
    [InlineData("IDLE", 0.5, 0, 1)]
    [InlineData("IDLE", 9, 0, 4)]
    [InlineData("PLANE", 0, 0.5, 2)]
    [InlineData("PLANE", 1, 0, 0)]
    [InlineData("PICK", 0, 0.6, 4)]
    public void Parameters_blend_the_clips(string state, float speed, float y, double height)
    {
        animator.Play(state);
        animator.SetFloat("Speed", speed);
        animator.SetFloat("Y", y);
        run.Host.Step();
        Assert.Equal(height, run.Height, 0.01);
    }

    [Fact]
    public void A_pick_keeps_its_choice_until_the_state_begins_again()
    {
        animator.Play("PICK");
        run.Host.Step();
        // Y now favours High, but the choice of Still was made in the step before.
        animator.SetFloat("Y", 1);
        run.Host.Step();
        Assert.Equal(0, run.Height, 0.01);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(500)]
    public void Each_event_fires_once_however_long_the_step_and_the_next_state_follows(float speed)
    {
        animator.Speed = speed;
        // Set before the first step, so that IDLE is left before its own "still" event can come
        // first. It is cleared again below, or IDLE would go straight back to RISE.
        animator.SetBool("Go", true);
        run.Host.Step();
        animator.SetBool("Go", false);
        run.Host.Until(() => animator.State == "IDLE");
        // The attribute of the event decides the type of the argument: text gives a string, value
        // a float and number an int.
        Assert.Equal<object>(["first", 30f, 7], listener.Notes.Take(3));
        Assert.All(listener.Notes.Skip(3), note => Assert.Equal("still", note));
    }

    [Fact]
    public void Only_the_dominant_clip_of_a_blend_fires_and_does_so_in_every_loop()
    {
        // At 1.2 of 2, High has a weight of 0.6 and Still 0.4. High lasts half a second, so 1.5
        // seconds hold three loops and three events.
        animator.SetFloat("Speed", 1.2f);
        run.Host.Play(1.5f);
        Assert.Equal<object>(["high", "high", "high"], listener.Notes);
    }

    [Fact]
    public void A_state_that_is_faded_out_fires_no_more()
    {
        animator.Play("RISE");
        // Stops just short of the event at 0.5. RISE would reach it during the fade of 0.3 seconds
        // if a state on its way out still fired.
        run.Host.Play(0.45f);
        animator.CrossFade("SWING", 0.3f);
        run.Host.Step();
        Assert.Equal(0.45, run.Height, 0.02);
        run.Host.Play(1);
        Assert.Equal<object>(["first"], listener.Notes);
    }

    [Fact]
    public void A_curve_parameter_follows_its_clip_and_reads_one_elsewhere()
    {
        Assert.Equal(1, animator.GetFloat("push"));
        animator.Play("RISE");
        run.Host.Play(0.75f);
        // The curve climbs evenly from 0 to 4 within the second, so it reads 3 at 0.75. Half a
        // second later RISE has given way to IDLE, which has no such curve.
        Assert.Equal(3, animator.GetFloat("push"), 0.01);
        run.Host.Play(0.5f);
        Assert.Equal(1, animator.GetFloat("push"));
    }

    [Fact]
    public void Only_a_state_with_root_motion_moves_the_body_and_does_so_before_Moved()
    {
        // A quarter turn makes forward point along x. With walk at 2 and Speed at 1.5, one second
        // moves the body by 3.
        run.Body.Euler = new Vector3(0, 90, 0);
        animator.SetFloat("Speed", 1.5f);
        run.Host.Play(1);
        Assert.Equal(3, listener.PositionWhenMoved.X, 0.01);

        animator.Play("SWING");
        run.Host.Play(1);
        Assert.Equal(3, run.Body.Position.X, 0.01);
    }

    [Fact]
    public void A_mirrored_state_machine_does_with_the_right_hand_what_its_base_does_with_the_left()
    {
        animator.Play("SWING");
        run.Host.Play(1.1f);
        // At rest a tip lies 2 units out from the hips, 1 to the hand and 1 beyond it. The quarter
        // swing leaves the hand where it is and turns the tip forward, to 1 out and 1 ahead. SWING
        // does not loop, so its last pose still holds after 1.1 seconds.
        Assert.Near(new(-1, 0, 1), Tip(HumanoidBone.LeftHand), 0.01f);

        animator.StateMachine = Assets.Get<AnimationStateMachine>("Mirror");
        run.Host.Play(1.1f);
        Assert.Near(new(1, 0, 1), Tip(HumanoidBone.RightHand), 0.01f);
        Assert.Near(new(-2, 0, 0), Tip(HumanoidBone.LeftHand), 0.01f);

        Vector3 Tip(HumanoidBone hand) => animator.Bone(hand)!.Children[0].Position;
    }

    [Fact]
    public void Unknown_names_are_logged_once_and_an_event_that_nobody_takes_is_an_error()
    {
        animator.CrossFade("FLY", 0.2f);
        animator.SetFloat("Wings", 2);
        Assert.Equal(0, animator.GetFloat("Wings"));
        Assert.Equal("IDLE", animator.State);
        // One warning is for "FLY" and one for "Wings"; reading "Wings" after setting it adds no
        // third.
        Assert.Equal(2, run.Host.Warnings.Count);

        listener.Destroy();
        // IDLE reaches its "still" event within the second. The error logged for it becomes an
        // exception in the host's Step.
        Assert.Contains("Note", Assert.Throws<InvalidOperationException>(() => run.Host.Play(1)).Message);
    }

    [Fact]
    public void All_mistakes_of_a_file_are_reported_with_their_lines()
    {
        Assets.Get<AnimationStateMachine>("Faulty");
        // Loading logs the errors without throwing. Taking them here also keeps Dispose from
        // throwing them.
        string errors = string.Join('\n', run.Host.TakeErrors());
        Assert.Contains(":2: there is no clip \"Puppet/Rize\" (nearest: \"Rise\")", errors);
        Assert.Contains(":3: at: expected a moment", errors);
        Assert.Contains(":3: when: expected bools", errors);
        Assert.Contains(":3: there is no state \"C\"", errors);
    }

    sealed class Listener : Component
    {
        public List<object> Notes { get; } = [];
        public Vector3 PositionWhenMoved { get; private set; }

        /// <summary>
        /// Called by name from the events of the state machines, so renaming it breaks them.
        /// </summary>
        public void Note(object what) => Notes.Add(what);

        protected override void Moved() => PositionWhenMoved = Owner.Position;
    }
}
