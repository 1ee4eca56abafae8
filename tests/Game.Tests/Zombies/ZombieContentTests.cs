/*
 * Checks the zombies' content instead of their fights: animation events, limbs and head masks,
 * attack poses, foot sliding and the text of the tables. Most tests work through the
 * AnimationViewer of the scene "_viewer", which shows a chosen model with a chosen state machine
 * and records the animation events. xUnit creates a new instance of the class for each test, so a
 * test gets its own run and viewer, and Dispose ends the run.
 */
using System.Text.RegularExpressions;

namespace Linxi.Game.Tests;

public sealed class ZombieContentTests : IDisposable
{
    /// <summary>
    /// Types from 20 to 49 are left out of the check of the limbs: 19 and 50 are tested, 20 and 49
    /// are not.
    /// </summary>
    const int FirstSpecialType = 20, FirstTypeOfAreas = 50;

    /// <summary>
    /// With "Enemy" in front these are the tags of the colliders, such as "EnemyHead".
    /// </summary>
    static readonly string[] Parts = ["Head", "Body", "LeftArm", "RightArm", "LeftLeg", "RightLeg"];

    readonly GameRun run = new();
    readonly AnimationViewer viewer;

    public ZombieContentTests()
    {
        run.LoadScene("_viewer");
        run.Step();
        viewer = Scene.All<AnimationViewer>().Single();
    }

    public void Dispose() => run.Dispose();

    [Fact]
    public void Every_attack_clip_has_one_hit_event_and_zombies_handle_every_event()
    {
        // The object stays inactive, as it is only asked whether its components can receive the
        // calls.
        var zombie = new SceneObject("zombie") { Active = false };
        zombie.Add<ZombieWeaponSpanner>();
        var stateMachines = viewer.StateMachines.Where(file => file.Name.StartsWith("Common"));
        foreach (var state in stateMachines.SelectMany(file => file.As<AnimationStateMachine>()!.States.Values))
        {
            foreach (var events in state.EventsByClip)
            {
                Assert.All(events, clipEvent => Assert.True(Messages.Understands(zombie, clipEvent.Call), clipEvent.Call));
                int hits = events.Count(clipEvent => clipEvent.Call.EndsWith("Attack"));
                // A clip without a hit event would make a harmless attack, and one with two would
                // strike twice. Clips are checked one by one, because a state can blend several of
                // them.
                Assert.Equal(state.Name is "ATTACK" or "CRAWL_ATTACK" ? 1 : 0, hits);
            }
        }
    }

    [Fact]
    public void Every_type_has_a_head_mask_and_can_be_hit_in_every_limb()
    {
        ZombieTypeManager.LoadAll();
        foreach (var type in ZombieTypeManager.typeItems.Where(type => type.type is < FirstSpecialType or >= FirstTypeOfAreas))
        {
            // The mask belongs to the part of the name before the first underscore, so
            // "mswalker_grey" needs "Texture/mswalker/head".
            Assert.NotNull(Assets.Get<Texture>($"Texture/{type.name.Split('_')[0]}/head"));
            Show(type.name, "Common1");
            var tags = viewer.Animator.Owner.GetAllBelow<Collider>().Select(collider => collider.Owner.Tag);
            // Comparing the sorted sets finds a missing limb as well as a collider with any other
            // tag.
            Assert.Equal(Parts.Select(part => "Enemy" + part).Order(), tags.Distinct().Order());
            // The ray starts 9 in front of the face, slightly above the head bone, and runs back
            // through it. The first collider it meets must be the head, so an arm or the trunk in
            // front of it fails the test.
            var head = viewer.Animator.Bone(HumanoidBone.Head)!.Position + new Vector3(0, 0.15f, 9);
            Assert.Equal("EnemyHead", Physics.Raycast(head, -Vector3.UnitZ, 20, LayerMask.All)?.Object.Tag);
        }
    }

    [Fact]
    public void In_the_viewer_a_body_is_outlined_burns_down_and_is_shown_again()
    {
        Show("mswalker_grey", "Common1");
        var skin = viewer.Animator.Owner.GetBelow<SkinnedRenderer>()!;
        viewer.Outline(true);
        Assert.Equal(2, skin.SharedMaterials.Count);
        viewer.Outline(false);
        Assert.Single(skin.SharedMaterials);

        // Kept because the viewer puts another Animator in its place after the burning, and that
        // change is what the test waits for.
        var burning = viewer.Animator;
        viewer.Burn();
        Assert.StartsWith("DIE", burning.State);
        run.Until(() => viewer.Animator != burning, within: 3);
    }

    /// <summary>
    /// The blend value selects the arm. Mirroring swaps the limbs but not the name of the event, so
    /// in the last case the right attack lands with the left hand.
    /// </summary>
    [Theory]
    [InlineData("Common1", 0.2f, "AnimationRightAttack(-35)", HumanoidBone.RightHand)]
    [InlineData("Common1", 0.45f, "AnimationLeftAttack(-35)", HumanoidBone.LeftHand)]
    [InlineData("Common1Mirror", 0.2f, "AnimationRightAttack(-35)", HumanoidBone.LeftHand)]
    public void An_attack_lands_when_the_attacking_hand_is_in_front(string stateMachine, float attackBlend, string landed,
        HumanoidBone hand)
    {
        Show("mswalker_grey", stateMachine);
        viewer.Animator.SetFloat("AttackBlend", attackBlend);
        viewer.Animator.SetBool("Attack", true);
        run.Until(() => viewer.Events.Count > 0, within: 1);
        Assert.Equal([landed], viewer.Events);
        // Read in the step in which the event fired, so the hand must be stretched forward at the
        // very moment of the hit.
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
    public void Planted_feet_do_not_slide(string stateMachine, float speed)
    {
        Show("mswalker_grey", stateMachine);
        viewer.Animator.SetFloat("Speed", speed);
        run.Play(1);
        float slip = run.Slip(viewer.Animator.Owner.Find("Bip001 L Foot")!, ahead: Vector3.UnitZ);
        // The slip is taken relative to the speed, so the tolerance grows with it: 0.15 at speed
        // 1, but 0.6 at speed 4.
        Assert.InRange(slip / speed, -0.15f, 0.15f);
    }

    /// <summary>
    /// Both names must exist in the viewer's lists, since FindIndex gives -1 for an unknown one.
    /// The two steps let the new model take its pose before a test looks at it.
    /// </summary>
    void Show(string model, string stateMachine)
    {
        viewer.Show(viewer.Models.FindIndex(file => file.Name == model),
            viewer.StateMachines.FindIndex(file => file.Name == stateMachine));
        run.Step(2);
    }

    [Fact]
    public void Each_table_of_bodies_and_behaviours_is_written_as_it_stands()
    {
        ZombieTypeManager.LoadAll();
        NPCTypeManager.LoadNPCType();
        NPCTypeManager.LoadNPCBehaviour();
        // Loading and saving must give back the same text, so a field lost or reordered on the way
        // shows up here. In the expected text "2.0" becomes "2", while "2.05" stays, because the
        // pattern needs the number to end after the 0.
        Assert.Equal(Text("ZombieData/TypeItems"), ZombieTypeManager.Save(ZombieTypeManager.typeItems));
        Assert.Equal(Text("ZombieData/BehaviourItems"), ZombieTypeManager.Save(ZombieTypeManager.behaviourItems));
        Assert.Equal(Text("NPCData/TypeItems"), ZombieTypeManager.Save(NPCTypeManager.typeItems));
        Assert.Equal(Text("NPCData/BehaviourItems"), ZombieTypeManager.Save(NPCTypeManager.behaviourItems));

        Assert.Equal(("patient", "Porter"), (NPCTypeManager.GetNPCType(2)?.name, NPCTypeManager.GetNPCBehaviour(2)?.name));
        Assert.Null(NPCTypeManager.GetNPCType(99));
        // This must be the only error of the run, so it also proves that the tables were loaded
        // without one.
        Assert.Equal("Not Exist NPC Type : 99", Assert.Single(run.TakeErrors()));

        // A designer may have written 2 as 2.0.
        static string Text(string table) =>
            Regex.Replace(Assets.Get<TextAsset>("GameData/" + table)!.Text.TrimEnd(), @"\.0\b", "");
    }
}
