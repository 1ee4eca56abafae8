namespace Linxi.Game.Tests;

/// <summary>The scenes in which a blow, blood and a zombie's states are tried.</summary>
public sealed class CombatSceneTests
{
    static GameCameraController Rig => GameCameraController.INSTANCE!;

    static TestCube Open(GameRun run)
    {
        Profile.LoadAll();
        Scenes.Load("_blast");
        run.Until(() => GameWeapon.Current is { IsShown: true } && Fight.Zombies.Count == 7);
        return Scene.All<TestCube>().Single();
    }

    static (TestBlood Wound, BloodSequence Splash) Bleed(float ahead)
    {
        var place = Rig.mainCameraTrans;
        var wound = new SceneObject("wound") { Position = place.Position + place.Forward * ahead }.Add(new TestBlood());
        return (wound, GameMenu.INSTANCE!.effectPanelTrans.GetAllBelow<BloodSequence>().Last());
    }

    [Fact]
    public void A_blow_hurts_by_the_distance_along_the_ground()
    {
        using var run = new GameRun();
        var cube = Open(run);
        (float Distance, float Damage)[] cases = [(0, 20), (14, 20), (15, 5), (17, 3), (20, 0), (20.5f, 0), (30, 0)];
        foreach (var (zombie, (distance, _)) in Fight.Zombies.Zip(cases))
            zombie.Owner.Position = cube.Owner.Position + new Vector3(distance, 2, 0);
        float[] before = [.. Fight.Zombies.Select(zombie => zombie.hp)];

        cube.HitGround();
        Assert.Equal(cases.Select(entry => entry.Damage),
            Fight.Zombies.Zip(before, (zombie, hp) => MathF.Round(hp - zombie.hp, 2)));

        run.Step(3);
        Assert.NotEqual(Vector3.Zero, Rig.cameraShake.Owner.LocalPosition);
        run.Until(() => !Rig.cameraShake.On, within: 4);
    }

    [Fact]
    public void Blood_is_as_large_as_its_distance_makes_it_and_hidden_behind_the_eye()
    {
        using var run = new GameRun();
        Open(run);
        foreach (var (ahead, size) in new[] { (20f, 1f), (10, 2), (40, 0.5f) })
            Assert.Equal(size, Bleed(ahead).Splash.Owner.LocalScale.X, 0.02f);
        Assert.False(Bleed(-5).Splash.sprite.On);
        Assert.False(Bleed(0).Splash.sprite.On);

        run.Play(0.5f);
        Assert.Empty(Scene.All<TestBlood>());
        Assert.Empty(GameMenu.INSTANCE!.effectPanelTrans.GetAllBelow<BloodSequence>());
    }

    [Fact]
    public void A_mocked_zombie_takes_the_nearest_state_of_its_list()
    {
        using var run = new GameRun();
        run.LoadScene("_zombieMock");
        run.Step();
        var mock = Scene.All<ZombieMock>().Single();
        Assert.All(mock.animationNames, name => Assert.Contains(name, mock.anim.StateMachine!.States.Keys));

        mock.PlayAnimation(99);
        Assert.Equal(mock.animationNames[^1], mock.anim.State);
        mock.PlayAnimation(-1);
        Assert.Equal(mock.animationNames[0], mock.anim.State);

        mock.animationNames = [];
        mock.PlayAnimation(0);
    }
}
