namespace Linxi.Game.Tests;

public sealed class PeopleContentTests
{
    [Theory]
    [InlineData("ZombieTargetPersonPistol", "SHOOT HURT_SHOOT ATTACKED HURT_ATTACKED DIE", "ShootReady IsHurt")]
    [InlineData("ZombieTargetPersonMachineGun", "SHOOT RELOAD ATTACKED DIE", "ShootReady")]
    [InlineData("ZombieTargetPersonCallInCar", "CALL SCARE", "")]
    [InlineData("ZombieTargetPersonPorter", "PICKUP MOVE_CARRY PUTDOWN ATTACKED CARRY_ATTACKED DIE", "Speed IsCarry")]
    [InlineData("ZombieTargetPersonWounded", "IDLE MOVE SCARED DIE", "Speed")]
    [InlineData("ZombieTargetPersonWoundedNPC", "IDLE MOVE SCARED DIE", "Speed")]
    [InlineData("GamePersonAR", "SHOOT RELOAD", "FireType VAngle ShootReady")]
    [InlineData("GamePersonSR", "SHOOT RELOAD", "FireType VAngle ShootReady")]
    public void Every_person_can_do_what_is_asked_of_it(string item, string states, string parameters)
    {
        using var run = new GameRun();
        var person = PrefabResources.Get("Item/" + item)!;
        var machine = person.GetBelow<Animator>()!.StateMachine!;
        Assert.Empty(states.Split(' ').Except(machine.States.Keys));
        Assert.Empty(parameters.Split(' ', StringSplitOptions.RemoveEmptyEntries).Except(machine.Parameters.Keys));
        if (person.GetBelow<ProtectedPerson>() is not { } target) return;
        Assert.All(["call", "hurt", "die"], cry => Assert.NotNull(ClipManager.GetClip($"Person/{cry}{target.voice}")));
    }

    [Theory]
    [InlineData("ZombieTargetPersonPistol", "AIM")]
    [InlineData("ZombieTargetPersonPistol", "HURT_AIM")]
    [InlineData("ZombieTargetPersonMachineGun", "IDLE")]
    [InlineData("GamePersonAR", "AIM")]
    [InlineData("GamePersonSR", "AIM")]
    public void A_person_who_aims_points_the_weapon_ahead(string item, string state)
    {
        using var run = new GameRun();
        var person = PrefabResources.Spawn("Item/" + item)!;
        var animator = person.GetBelow<Animator>()!;
        animator.SetBool("ShootReady", true);
        animator.Play(state);
        run.Play(0.5f);
        Assert.InRange(person.Find("muzzle")!.Forward.AngleTo(person.Forward), 0, 15);
    }

    [Theory]
    [InlineData("Porter", 1, 2)]
    [InlineData("WoundedPerson", 3, 1.2f)]
    public void Planted_feet_do_not_slide(string stateMachine, float speed, float pace)
    {
        using var run = new GameRun();
        var person = PrefabResources.Spawn("Item/Person")!;
        var animator = person.Require<Animator>();
        animator.StateMachine = Assets.Get<AnimationStateMachine>("Machines/" + stateMachine);
        animator.SetFloat("Speed", speed);
        run.Play(1);
        float from = person.Position.Z;
        float slip = run.Slip(person.Find("Bip001 L Foot")!, ahead: Vector3.UnitZ);
        Assert.Equal(pace, (person.Position.Z - from) / 3, 0.05);
        Assert.InRange(slip / pace, -0.15f, 0.15f);
    }
}
