/*
 * Measures what a firing gun adds to a step, and how soon the view follows the mouse. For each
 * weapon Crowd sets up a new mission with ten zombies that can't be shot dead, and MeasureFire
 * compares steps with the trigger held and released. The mission is disposed of before the next
 * weapon's begins.
 */
namespace Linxi.Benchmark;

sealed class WeaponSuite : ISuite
{
    // The fastest gun, and one with two barrels and bullets of its own.
    static readonly (string Weapon, int StepsPerShot)[] weapons = [("Gatling", 3), ("Death", 9)];

    public IEnumerable<Measurement> Measure()
    {
        foreach (var (weapon, stepsPerShot) in weapons)
        {
            using var run = Crowd(weapon);
            yield return MeasureFire(run, stepsPerShot);
            // The view is measured once, with the first weapon.
            if (weapon == weapons[0].Weapon) yield return MeasureLook(run);
        }
    }

    static MissionRun Crowd(string weapon)
    {
        var run = new MissionRun(Script.Zombies(Script.Wave("12,0,0", count: 10, range: 3)), weapons: weapon);
        // All ten must be there before their health is raised, since the loop below reaches only
        // those in the list.
        run.Until(() => StgZombieBornDealer.zombies.Count == 10);
        run.PointAt(new(12, 2.45f, 0));
        run.Play(2);
        foreach (var zombie in StgZombieBornDealer.zombies)
            zombie.hp = float.MaxValue;
        return run;
    }

    static Measurement MeasureFire(MissionRun run, int stepsPerShot)
    {
        // Refills clip, reserve and health before each shot, so that neither a reload nor the
        // hero's death disturbs the timing.
        void StepOneShot()
        {
            run.Weapon.currentClipBullet = 30;
            run.Weapon.currentBullet = 300;
            run.Hero.hp = HeroController.maxHp;
            run.Step(stepsPerShot);
        }

        Measurement MeasureWith(InputEvent trigger)
        {
            // Posted once: the button stays down or up through the whole measurement that follows.
            Input.Post(trigger);
            return Measurement.Of("", StepOneShot);
        }

        // The measurements alternate, and the best of each counts, so that other load on the machine doesn't matter.
        var turns = Enumerable.Range(0, 3)
            .Select(_ => (Firing: MeasureWith(InputEvent.Down(Key.MouseLeft)), Idle: MeasureWith(InputEvent.Up(Key.MouseLeft))))
            .ToList();
        var firing = turns.Select(turn => turn.Firing).MinBy(measurement => measurement.Value)!;
        var idle = turns.Select(turn => turn.Idle).MinBy(measurement => measurement.Value)!;
        // One round covers several steps, hence the division: 3.6 ms firing and 3.0 ms idle at 3
        // steps a shot make 0.2 ms a step.
        return new Measurement($"what a {run.Weapon.weaponName} that fires into ten zombies adds to a step",
            (firing.Value - idle.Value) / stepsPerShot, (firing.Bytes - idle.Bytes) / stepsPerShot, Budget: 0.3);
    }

    // In game time, not wall-clock time: the frame after a step shows what that step did.
    static Measurement MeasureLook(MissionRun run)
    {
        var camera = run.Rig.mainCameraTrans;
        var previous = camera.LocalRotation;
        Input.Post(InputEvent.MouseMoved(new(100, 0)));
        float seconds = run.Until(() => camera.LocalRotation != previous);
        return new Measurement(
            "from a movement of the mouse to the turned view", seconds * 1000, 0, Budget: 2000 * Time.RealDelta);
    }
}
