using Linxi.Bot;

namespace Linxi.Game.Tests;

/// <summary>The developers' scene with all set pieces.</summary>
public sealed class SetPieceTests
{
    static GameMenuController Controls => GameMenu.INSTANCE!.gameController;
    static GameCameraController Rig => GameCameraController.INSTANCE!;

    static bool IsNormal => Controls.canControl.IsOpen && Controls.canControlItem.IsOpen
        && Rig.canMove.IsOpen && Rig.sceneCamera.On
        && Rig.mainCameraTrans.Up.Y > 0.99f && Rig.mainCameraTrans.LocalPosition.Length() < 0.01f && Time.Speed == 1
        && ScreenEffect.INSTANCE!.PeekEffect == CEffect.NoEffect;

    static void Open(GameRun run)
    {
        Scenes.Load("_setpieces");
        run.Until(() => GameWeapon.Current is { IsShown: true });
    }

    [Fact]
    public void Every_key_plays_its_piece_and_the_hero_has_his_controls_again()
    {
        using var run = new GameRun();
        Open(run);
        foreach (var key in new[] { Key.J, Key.K, Key.L, Key.B, Key.M, Key.N, Key.V, Key.O, Key.P, Key.U, Key.T, Key.Y })
        {
            run.Tap(key);
            run.Play(4);
        }
        run.Until(() => IsNormal, within: 10);
        Assert.True(StgZombieBornDealer.actScore > 0);

        run.Tap(Key.C);
        run.Tap(Key.X);
        run.Until(() => CameraTakeover.IsRunning);
        run.Until(() => !CameraTakeover.IsRunning && IsNormal, within: 90);
        run.Play(2);
        Assert.True(HeroController.INSTANCE!.IsPlaying);
    }

    [Theory]
    [InlineData(Key.B)]
    [InlineData(Key.M)]
    [InlineData(Key.N)]
    [InlineData(Key.C)]
    [InlineData(Key.X)]
    public void Whatever_ends_the_mission_in_the_middle_of_a_piece_the_next_one_is_normal(Key piece)
    {
        using var run = new GameRun();
        var moments = new Rng((int)piece);
        foreach (var end in new Action<HeroController>[]
            { hero => hero.Hit(9999, isRight: true), hero => hero.PlayHeroDieNoSlomo(), hero => hero.MissionCompleted() })
        {
            Open(run);
            run.Until(() => IsNormal, within: 3);
            run.Tap(piece);
            run.Play(moments.Range(0.3f, 5));
            end(HeroController.INSTANCE!);
            run.Until(() => GameMenu.INSTANCE!.endMenu.Rewards != null, within: 10);
            Trial.ReturnToMenu(run);
        }
    }
}
