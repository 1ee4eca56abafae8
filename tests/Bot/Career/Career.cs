namespace Linxi.Bot;

/// <summary>
/// The whole game, from the agreement to the last boss and the end of both downloadable maps: an hour a day, without paying.
/// </summary>
sealed class Career(Func<EngineOptions> start, BotOptions options) : MenuRun(start)
{
    const int SecondsPerDay = 3600, LastDay = 40;

    readonly Diary diary = new();

    protected override void Play()
    {
        Trial.AgreeAndEnter(Run);
        PlayAndNote(Route.NextStory!);
        var second = Route.NextStory!;
        Menus.FollowHints();
        PlayAndNote(second);
        while (Route.NextStory != null && diary.Day <= options.Days)
        {
            Demand(diary.Day <= LastDay, "It never ends");
            PlayDay();
            diary.EndDay(Route.NextStory);
            Restart(after: TimeSpan.FromDays(diary.Day));
        }
        diary.Close();
    }

    protected override void Tell(Outcome outcome)
    {
        if (options.Each) base.Tell(outcome);
    }

    void PlayDay()
    {
        var handouts = new Handouts(Run, Menus);
        var route = new Route(new Armoury(Menus), diary);
        handouts.TakeDaily(isFirstDay: diary.Day == 1);
        if (diary.Day > 1 && handouts.Eat(energy: 1)) PlayTrial();
        while (Time.Real < SecondsPerDay)
        {
            if (route.Choose() is not { } mission)
            {
                Wait(Armoury.IsReady);
                continue;
            }
            if (!handouts.Eat(mission.Rules.EnergyCost)) Wait(() => Profile.Energy >= mission.Rules.EnergyCost);
            if (Time.Real >= SecondsPerDay) return;
            Menus.OpenMission(mission.Map, mission.Kind);
            Menus.StartMission();
            PlayAndNote(mission);
            if (mission.Activity != null) handouts.TakeMilestones();
            handouts.TakeEarned();
        }
    }

    /// <summary>The weapon of the day, which earns bottle caps.</summary>
    void PlayTrial()
    {
        Menus.Open("main");
        Menus.Click("trial");
        Run.Until(() => Boxes.TakeKeys);
        Menus.Click("okButton");
        diary.Note(CMissionName.WeaponLearn, "trial", isWon: PlayMission().Verdict == Verdict.Won);
    }

    void PlayAndNote(MissionBriefing mission) => diary.Note(mission, isWon: PlayMission().Verdict == Verdict.Won);

    /// <summary>Until that is true, or the day's hour is over.</summary>
    void Wait(Func<bool> isOver)
    {
        double start = Time.Real;
        Run.Until(() => isOver() || Time.Real >= SecondsPerDay, within: SecondsPerDay);
        diary.NoteWait(start);
    }
}
