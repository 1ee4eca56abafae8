/*
 * Measures what an AK47 with a raised rate of fire adds to a step among ten zombies, and how soon
 * the view follows the mouse. The mission gets an edited copy of the weapon's sheet. Firing and
 * idling then take turns in the same crowd, and the difference of their best times is the result.
 */
namespace Linxi.Benchmark;

sealed class WeaponSuite : ISuite
{
    const int StepsPerShot = 4;
    const string Sheet = "bundles/AK47/AK47_Data.tsv";

    public IEnumerable<Measurement> Measure()
    {
        // The row must read exactly like this: Replace leaves a text without a match as it is and
        // reports nothing.
        string faster = File.ReadAllText(Path.Combine(GameSetup.Options().ContentFolders[0], Sheet))
            .Replace("base\t11\t10\t", "base\t11\t15\t");
        string crowd = Script.Zombies(Script.Wave("12,0,0", count: 10, range: 3));
        using var run = new MissionRun(crowd, weapons: "AK47", files: (Sheet, faster));
        run.Until(() => StgZombieBornDealer.zombies.Count == 10);
        run.PointAt(new(12, 2.45f, 0));
        run.Play(2);
        // So much health that no zombie dies, and the crowd is the same in all turns.
        foreach (var zombie in StgZombieBornDealer.zombies)
            zombie.hp = float.MaxValue;

        // Ammunition and health are refilled before each shot, so that no reload or death falls
        // into the timing.
        void StepOneShot()
        {
            run.Weapon.currentClipBullet = 30;
            run.Weapon.currentBullet = 300;
            run.Hero.hp = HeroController.maxHp;
            run.Step(StepsPerShot);
        }

        Measurement MeasureWith(InputEvent trigger)
        {
            Input.Post(trigger);
            return Measurement.Of("", StepOneShot);
        }

        // Alternating, and the best of each, so that other load on the machine doesn't count.
        var turns = Enumerable.Range(0, 3)
            .Select(_ => (Firing: MeasureWith(InputEvent.Down(Key.MouseLeft)), Idle: MeasureWith(InputEvent.Up(Key.MouseLeft))))
            .ToList();
        // The whole measurement with the lowest time is taken, so its garbage belongs to the same
        // turn.
        var firing = turns.Select(turn => turn.Firing).MinBy(measurement => measurement.Value)!;
        var idle = turns.Select(turn => turn.Idle).MinBy(measurement => measurement.Value)!;
        // A round is four steps: 5.0 ms firing and 4.2 ms idle make 0.2 ms a step.
        yield return new Measurement("what 15 shots a second into ten zombies add to a step",
            (firing.Value - idle.Value) / StepsPerShot, (firing.Bytes - idle.Bytes) / StepsPerShot, Budget: 0.3);

        // In game time, not wall-clock time: the frame after a step shows what that step did.
        var camera = run.Rig.mainCameraTrans;
        var previous = camera.LocalRotation;
        Input.Post(InputEvent.MouseMoved(new(100, 0)));
        float seconds = run.Until(() => camera.LocalRotation != previous);
        yield return new Measurement(
            "from a movement of the mouse to the turned view", seconds * 1000, 0, Budget: 2000 * Time.RealDelta);
    }
}
