namespace Linxi.Game.Tests;

public sealed class ZombieContentTests : IDisposable
{
    static readonly string[] Parts = ["Head", "Body", "LeftArm", "RightArm", "LeftLeg", "RightLeg"];

    readonly GameRun run = new();
    readonly BodyViewer viewer;

    public ZombieContentTests()
    {
        run.LoadScene("_viewer");
        run.Step();
        viewer = Scene.All<BodyViewer>().Single();
    }

    public void Dispose() => run.Dispose();

    [Fact]
    public void Every_blow_of_every_machine_lands_once_and_every_event_is_one_that_zombies_know()
    {
        var zombie = new SceneObject("zombie") { Active = false };
        zombie.Add<ZombieWalkerSlow>();
        var machines = viewer.Machines.Where(file => file.Name.StartsWith("Common"));
        foreach (var state in machines.SelectMany(file => file.As<Machine>()!.States.Values))
        {
            foreach (var events in state.EventsByClip)
            {
                Assert.All(events, moment => Assert.True(Messages.Understands(zombie, moment.Call), moment.Call));
                int blows = events.Count(moment => moment.Call.EndsWith("Attack"));
                Assert.Equal(state.Name is "ATTACK" or "CRAWL_ATTACK" ? 1 : 0, blows);
            }
        }
    }

    [Fact]
    public void Every_type_has_a_head_mask_and_can_be_hit_in_every_limb()
    {
        ZombieTypeManager.LoadAll();
        foreach (var type in ZombieTypeManager.typeItems)
        {
            Assert.NotNull(Assets.Get<Texture>($"Texture/{type.name.Split('_')[0]}/head"));
            Show(type.name, "Common1");
            var tags = viewer.Animator.Owner.GetAllBelow<Collider>().Select(collider => collider.Owner.Tag);
            Assert.Equal(Parts.Select(part => "Enemy" + part).Order(), tags.Distinct().Order());
            var head = viewer.Animator.Bone(BoneRole.Head)!.Position + new Vector3(0, 0.15f, 9);
            Assert.Equal("EnemyHead", Physics.Ray(head, -Vector3.UnitZ, 20, LayerMask.All)?.Object.Tag);
        }
    }

    [Theory]
    [InlineData("Common1", 0.2f, "AnimationRightAttack(-35)", BoneRole.RightHand)]
    [InlineData("Common1", 0.45f, "AnimationLeftAttack(-35)", BoneRole.LeftHand)]
    [InlineData("Common1Mirror", 0.2f, "AnimationRightAttack(-35)", BoneRole.LeftHand)]
    public void A_blow_lands_when_the_striking_hand_is_out_in_front(string machine, float blow, string landed, BoneRole hand)
    {
        Show("mswalker_grey", machine);
        viewer.Animator.SetFloat("AttackBlend", blow);
        viewer.Animator.SetBool("Attack", true);
        run.Until(() => viewer.Events.Count > 0, within: 1);
        Assert.Equal([landed], viewer.Events);
        Assert.InRange(viewer.Animator.Bone(hand)!.Position.Z, 1.5f, 3);
    }

    [Theory]
    [InlineData("Common1", 1)]
    [InlineData("Common1Mirror", 2)]
    [InlineData("Common1", 4)]
    [InlineData("Common1", 6)]
    [InlineData("CommonFat1", 1.5f)]
    [InlineData("CommonFat1", 5)]
    [InlineData("CommonNurse1", 1.5f)]
    public void A_foot_on_the_ground_stays_where_it_is(string machine, float speed)
    {
        Show("mswalker_grey", machine);
        viewer.Animator.SetFloat("Speed", speed);
        run.Play(1);
        var foot = viewer.Animator.Owner.Find("Bip001 L Foot")!;
        var track = Enumerable.Range(0, 180).Select(_ =>
        {
            run.Step();
            return foot.Position;
        }).ToList();
        var slips = track.Zip(track.Skip(1), (a, b) => (b.Z - a.Z) / Time.Delta).Order().ToList();
        Assert.InRange(slips[slips.Count / 8] / speed, -0.15f, 0.15f);
    }

    void Show(string body, string machine)
    {
        viewer.Show(viewer.Bodies.FindIndex(file => file.Name == body), viewer.Machines.FindIndex(file => file.Name == machine));
        run.Step(2);
    }
}
