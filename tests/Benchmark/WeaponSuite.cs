namespace Linxi.Benchmark;

sealed class WeaponSuite : ISuite
{
    const int StepsPerShot = 4;
    const string Sheet = "bundles/AK47/AK47_Data.tsv";

    public IEnumerable<Row> Measure()
    {
        string faster = File.ReadAllText(Path.Combine(GameSetup.Options().ContentFolders[0], Sheet))
            .Replace("base\t11\t10\t", "base\t11\t15\t");
        string crowd = Script.Zombies(Script.Wave("12,0,0", count: 10, range: 3));
        using var run = new MissionRun(crowd, weapons: "AK47", files: (Sheet, faster));
        run.Until(() => StgZombieBornDealer.zombies.Count == 10);
        run.PointAt(new(12, 2.45f, 0));
        run.Play(2);
        foreach (var zombie in StgZombieBornDealer.zombies)
            zombie.hp = float.MaxValue;

        void OneShotsTime()
        {
            (run.Weapon.currentClipBullet, run.Weapon.currentBullet, run.Hero.hp) = (30, 300, HeroController.maxHp);
            run.Step(StepsPerShot);
        }

        Row With(InputEvent trigger)
        {
            Input.Post(trigger);
            return Row.Of("", OneShotsTime);
        }

        // In turns, and the best of each, so that a busy machine doesn't count as weapon work.
        var turns = Enumerable.Range(0, 3)
            .Select(_ => (Firing: With(InputEvent.Down(Key.MouseLeft)), Quiet: With(InputEvent.Up(Key.MouseLeft))))
            .ToList();
        var firing = turns.Select(turn => turn.Firing).MinBy(row => row.Figure)!;
        var quiet = turns.Select(turn => turn.Quiet).MinBy(row => row.Figure)!;
        yield return new Row("what 15 shots a second into ten zombies add to a step",
            (firing.Figure - quiet.Figure) / StepsPerShot, (firing.Bytes - quiet.Bytes) / StepsPerShot, Budget: 0.3);

        // On the game's clock, not the machine's: the picture that follows a step shows what that step did.
        var eye = run.Rig.mainCameraTrans;
        var before = eye.LocalRotation;
        Input.Post(InputEvent.MouseMoved(new(100, 0)));
        float seconds = run.Until(() => eye.LocalRotation != before);
        yield return new Row("from a movement of the mouse to the turned view", seconds * 1000, 0, Budget: 2000 * Time.RealDelta);
    }
}
