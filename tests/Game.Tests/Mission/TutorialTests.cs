/*
 * Plays the tutorial with a bot up to each sentence that names a key, then sends that key itself
 * and checks what it does within a short time. The order of the sections is that of the tutorial's
 * own sentences: look, shoot, reload, aim, turn round. The same run and bot carry on from one
 * section to the next.
 */
using Linxi.Bot;
using static Linxi.Game.Tests.OnScreen;

namespace Linxi.Game.Tests;

/// <summary>The tutorial, played by somebody who does what it says as soon as it is said.</summary>
public sealed class TutorialTests
{
    static SceneObject Eye => GameCameraController.INSTANCE!.mainCameraTrans;
    static GameWeaponGun Gun => (GameWeaponGun)GameWeapon.Current!;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Each_key_does_what_its_sentence_says_while_that_stands_there(int seed)
    {
        using var run = new HeadlessRun(HeadlessGame.Options() with { Seed = seed });
        Trial.AgreeAndEnter(run);
        run.Until(() => Trial.HasBegun);
        var player = new Player(seed, Skill.Practised);

        PlayUntilNamed("mouse");
        var before = Eye.Forward;
        run.Send(InputEvent.MouseMoved(new(200, 0)));
        // The range catches both a mouse that does nothing and one that throws the view about.
        Assert.InRange(before.AngleTo(Eye.Forward), 5, 30);

        PlayUntilNamed("Left click");
        int rounds = Gun.currentClipBullet;
        PressWithFreeHands(Key.MouseLeft);
        run.Until(() => Gun.currentClipBullet < rounds, within: 0.5f);

        PlayUntilNamed("R");
        // A full clip isn't reloaded.
        PressWithFreeHands(Key.MouseLeft);
        run.Until(() => Gun.currentClipBullet < Gun.clipCapacity, within: 0.5f);
        run.Tap(Key.R);
        run.Until(() => Gun.state == GameWeaponGun.State.RELOAD, within: 0.5f);

        PlayUntilNamed("Right click");
        PressWithFreeHands(Key.MouseRight);
        run.Until(() => Gun.isAimed, within: 0.5f);

        PlayUntilNamed("F");
        run.Until(() => Scene.All<GameMenuEnemyDirectionView>().Count > 0, within: 0.8f);
        // Single also demands that exactly one zombie is alive. It must be more than 90 degrees
        // off, or the turn by F would prove nothing.
        var enemy = Fight.Zombies.Single(zombie => zombie.hp > 0);
        Assert.True(AngleTo(enemy) > 90);
        run.Tap(Key.F);
        run.Until(() => AngleTo(enemy) < 15, within: 0.7f);

        // The keys that it names stand out in colour.
        void PlayUntilNamed(string key) => run.Until(() =>
        {
            // The bot acts inside the condition, so it stops once the key is named and leaves the
            // pressing to the test.
            player.Act();
            // The key is matched together with the colour marks round it, so that "R" isn't found
            // in some ordinary word.
            return Bubbles.Any(bubble => bubble.Contains($"]{key}[-]"));
        }, within: 60);

        // He may still be reloading.
        void PressWithFreeHands(Key key)
        {
            // Being able to reload serves as the sign that the hands are free; a key pressed
            // earlier could be lost.
            run.Until(() => Gun.canReload, within: 3);
            run.Tap(key);
        }
    }

    /// <summary>
    /// Both directions are flattened, so a difference in height doesn't count, only the bearing.
    /// </summary>
    static float AngleTo(ZombieAbs enemy) => Eye.Forward.Flat.AngleTo((enemy.Owner.Position - Eye.Position).Flat);
}
