namespace Linxi.Game.Tests;

public sealed class BirdTests
{
    const int Perches = 12, Flock = 20;
    const float Lamp = 48;

    static List<SingleBird> Crows(BirdState state) => Scene.All<SingleBird>().FindAll(bird => bird.state == state);

    static SingleBird OnLamp(float x) => Crows(BirdState.Stay).First(bird => Math.Abs(bird.Owner.Position.X - x) < 1);

    static void Shoot(GameItemInteractive bird) => bird.Hit(10, 1, Vector3.UnitX, bird.Owner.Position, isHitByBullet: true);

    [Fact]
    public void A_shot_scares_up_the_crows_around_it_and_all_perches_fill_again()
    {
        using var run = new MissionRun();
        run.Play(1);
        Assert.Equal((Perches, Flock - Perches), (Crows(BirdState.Stay).Count, Crows(BirdState.Fly).Count));
        var (shot, far) = (OnLamp(Lamp), OnLamp(12));
        Shoot(shot);
        run.Play(0.6f);
        Assert.Equal((BirdState.Fly, BirdState.Stay), (shot.state, far.state));
        Assert.Equal(Flock - Perches + 5, Crows(BirdState.Fly).Count);

        run.Until(() => Crows(BirdState.Stay).Count == Perches, within: 240);
        Assert.All(Scene.All<SingleBird>(), bird => Assert.InRange(bird.Owner.Position.Y, 5, 70));
        Assert.All(Crows(BirdState.Stay), bird => Assert.InRange(bird.Owner.Position.Y, 11, 12.2f));
    }

    [Fact]
    public void A_bullet_reaches_a_crow_and_breaking_glass_scares_it()
    {
        using var run =
            new MissionRun(Script.Item("BreakThingTrigger", at: "12,8,-4", delay: 3) + Script.LongWait, weapons: "AK47");
        run.Play(2);
        Assert.Equal(BirdState.Stay, OnLamp(12).state);
        var target = OnLamp(24);
        run.Until(() => run.PointAt(target.Owner.Position + new Vector3(0, 0.5f, 0)) < 0.3f, within: 3);
        run.Tap(Key.MouseLeft);
        run.Until(() => target.state == BirdState.Fly, within: 2);
        run.Until(() => !Crows(BirdState.Stay).Exists(bird => Math.Abs(bird.Owner.Position.X - 12) < 1), within: 3);
    }

    [Fact]
    public void A_group_flies_off_along_its_paths_and_those_far_away_stay()
    {
        string Path(string name, int x) => $"""
            <Object name="{name}"> <ZombiePath/> <Point id="a" at="{x} 8 0"/> <Point id="b" at="{x} 20 30"/> </Object>
            """;
        using var run = new MissionRun(Script.Item("TestBirds", at: "30,0,0") + Script.LongWait, files:
            [("Prefabs/Item/TestBirds.xml",
                $"<Object> <GameItemBirdsBorn/> {Path("a", 0)} {Path("b", 10)} {Path("c", 40)} </Object>")]);
        run.Play(1);
        var birds = Scene.All<SingleBirdAdvance>();
        Assert.Equal([30, 40, 70], birds.Select(bird => MathF.Round(bird.Owner.Position.X)));
        Shoot(birds[0]);
        run.Until(() => birds[0].IsDestroyed && birds[1].IsDestroyed, within: 10);
        Assert.Equal(new Vector3(70, 8, 0), birds[2].Owner.Position);
    }
}
