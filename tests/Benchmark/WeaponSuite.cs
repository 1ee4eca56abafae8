namespace Linxi.Benchmark;

sealed class WeaponSuite : ISuite
{
    const int StepsPerShot = 4;
    const string Sheet = "bundles/AK47/AK47_Data.tsv";

    const string TenZombies = """
        <ROOT><H><T>0</T><C>0</C><E>0</E><M>City01Night</M></H><ES>
          <E Type="0"><EB>1</EB><ED>0</ED><P>0,0,0</P><A>4,90,0</A></E>
          <E Type="20"><EB>1</EB><ED>0</ED><WS>
            <W><T>1</T><B>1</B><D>0</D><IC>10</IC><AC>10</AC><IT>0</IT><AT>0</AT><P>12,0,0</P><R>3</R></W>
          </WS></E>
        </ES></ROOT>
        """;

    public IEnumerable<Row> Measure()
    {
        var options = GameSetup.Options();
        string faster = File.ReadAllText(Path.Combine(options.ContentFolders[0], Sheet))
            .Replace("base\t11\t10\t", "base\t11\t15\t");
        using var run = new HeadlessRun(options, ("bundles/_StgDatas_0/Burst.xml", TenZombies), (Sheet, faster));
        Profile.LoadAll();
        Constants.isTutorial = false;
        new MissionChoice(0, CMissionName.MainLine, 0, new StgDataConfigure { configureName = "Burst" }).Start(["AK47"]);
        run.Until(() => StgZombieBornDealer.zombies.Count == 10 && Input.MouseCaptured);
        run.Play(2);

        var hero = HeroController.INSTANCE!;
        var gun = hero.weaponController.nowWeapon!;
        foreach (var zombie in StgZombieBornDealer.zombies)
            zombie.hp = float.MaxValue;

        void OneShotsTime()
        {
            (gun.currentClipBullet, gun.currentBullet, hero.hp) = (30, 300, HeroController.maxHp);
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
        var firing = turns.Select(turn => turn.Firing).MinBy(row => row.Milliseconds)!;
        var quiet = turns.Select(turn => turn.Quiet).MinBy(row => row.Milliseconds)!;
        yield return new Row("what 15 shots a second into ten zombies add to a step",
            (firing.Milliseconds - quiet.Milliseconds) / StepsPerShot, (firing.Bytes - quiet.Bytes) / StepsPerShot, Budget: 0.3);

        // On the game's clock, not the machine's: the picture that follows a step shows what that step did.
        var eye = GameCameraController.INSTANCE!.mainCameraTrans;
        var before = eye.LocalRotation;
        Input.Post(InputEvent.MouseMoved(new(100, 0)));
        float seconds = run.Until(() => eye.LocalRotation != before);
        yield return new Row("from a movement of the mouse to the turned view", seconds * 1000, 0, Budget: 2000 * Time.RealDelta);
    }
}
