namespace Linxi.Bot;

/// <summary>
/// The whole game, from the agreement to the last boss and the end of both downloadable maps: an hour a day, without paying.
/// </summary>
sealed class Career(BotOptions options) : MenuRun(options)
{
    const int SecondsPerDay = 3600, LastDay = 20;

    // To read the mission's briefing and the new values of his weapons.
    const float SecondsToRead = 15;

    // After this many defeats, with better weapons and medkits each time, the mission is counted as won.
    const int TriesAlone = 6;

    readonly Diary diary = new();

    protected override void Play()
    {
        Trial.AgreeAndEnter(Run);
        PlayAndNote(Route.NextStory!);
        var second = Route.NextStory!;
        Menus.FollowHints();
        PlayAndNote(second);
        while (true)
        {
            PlayDay();
            diary.EndDay(Route.NextStory);
            Demand(!Profile.isUserBuy, "He has paid with real money");
            if (Route.NextStory == null || diary.Day > Options.Days) break;
            Demand(diary.Day <= LastDay, "It never ends");
            Restart(after: TimeSpan.FromDays(diary.Day));
        }
        diary.Close();
        var faults = diary.Fairness.Faults(isWhole: Route.NextStory == null);
        Demand(faults.Count == 0, $"Not fair: {string.Join("; ", faults)}");
    }

    protected override void Tell(Outcome outcome)
    {
        if (!Options.Each) return;
        Console.Write($"{Time.Real / 60,3:0} min  power {Armoury.Power,4}  "
            + $"coins {Profile.Cash,6}  spent {Profile.useGoldCount,6}  gems {Profile.Gold,4}  energy {Profile.Energy}  ");
        base.Tell(outcome);
    }

    void PlayDay()
    {
        var handouts = new Handouts(Run, Menus);
        var route = new Route(new Armoury(Menus), diary);
        handouts.TakeDaily(isFirstDay: diary.Day == 1);
        if (diary.Day > 1 && TimeData.isTimeSet && handouts.Eat(energy: 1))
            diary.Note(CMissionName.WeaponLearn, "trial", isWon: PlayTrial().Verdict == Verdict.Won);
        while (Time.Real < SecondsPerDay && Route.NextStory != null)
        {
            if (route.Choose() is { } mission) Play(mission, handouts);
            else Wait(Armoury.IsReady);
        }
    }

    void Play(MissionBriefing mission, Handouts handouts)
    {
        int defeats = Diary.IsStory(mission.Kind) ? diary.DefeatsAt(mission) : 0;
        if (defeats > 0) handouts.BuyMedkits();
        if (!handouts.Eat(mission.Rules.EnergyCost)) Wait(() => Profile.Energy >= mission.Rules.EnergyCost);
        if (Time.Real >= SecondsPerDay) return;
        Menus.OpenMission(mission.Map, mission.Kind);
        Run.Play(SecondsToRead);
        // Meanwhile, another activity with other weapons may have begun.
        if (MissionBriefing.For(mission.Map, mission.Kind).Obstacle != MissionObstacle.None) return;
        Menus.StartMission();
        if (defeats >= TriesAlone) GetHelp(mission);
        PlayAndNote(mission);
        if (mission.Activity != null) handouts.TakeMilestones();
        handouts.TakeEarned();
    }

    void PlayAndNote(MissionBriefing mission) => diary.Note(mission, isWon: PlayMission().Verdict == Verdict.Won);

    /// <summary>Counts the running mission as won.</summary>
    void GetHelp(MissionBriefing mission)
    {
        Console.WriteLine($"helped with {mission.Config.configureName}");
        diary.Fairness.Helped++;
        Run.Until(() => HeroController.INSTANCE is { IsPlaying: true });
        HeroController.INSTANCE!.MissionCompleted();
    }

    /// <summary>Waits until a condition holds, or the day's hour is over.</summary>
    void Wait(Func<bool> isOver)
    {
        double start = Time.Real;
        Run.Until(() => isOver() || Time.Real >= SecondsPerDay, within: SecondsPerDay);
        diary.NoteWait(start);
    }
}
