namespace Linxi.Game;

/// <summary>Shows the mission's goal and its progress, and completes the mission when it is reached.</summary>
public sealed class GameMenuInformation : Component
{
    public const string Kill = "Kill", Headshot = "Headshot";

    const string PlainGoalWord = "12110", ScoreWord = "29022";
    const float BackWidthFactor = 1.6f, BackPadding = 90;
    const int LastSeconds = 15, MinCountForWarning = 5;

    public Label label, descLabel, scoreLabel;
    public Sprite goalIcon, back;
    public SceneObject fireObj, countBack, scoreBack;
    public UITweener countTweener;

    int? shownProgress;
    (int Own, int Other)? shownScore;

    public StgType stgType { get; private set; } = StgType.TEvent;
    public string special { get; private set; } = "";
    public int count { get; private set; }
    public int current { get; private set; }
    public float counter { get; private set; }

    /// <summary>The middle of the counter, in world space.</summary>
    public Vector3 CounterPosition => descLabel.Owner.ToWorld(new Vector3(descLabel.Rect.Center, 0));

    public void SetStageHead(StgDataHead dataHead)
    {
        stgType = dataHead.stgType;
        special = dataHead.special;
        count = dataHead.endCount;
        ShowGoal(WordResources.GetWord(dataHead.describeKey) == "" ? PlainGoalWord : dataHead.describeKey);
        scoreBack.Active = MissionRules.IsForScore(GameStgLoader.missionName);
        ShowCounter(stgType);
        Step();
    }

    public void ShowGoal(string word)
    {
        label.Word = word;
        back.Size = back.Size with { X = label.PrintedSize.X * label.Size * BackWidthFactor + BackPadding };
    }

    /// <summary>Opens the counter for a kind of goal, also for one that a level object counts.</summary>
    public void ShowCounter(StgType type)
    {
        countBack.Active = type != StgType.TEvent;
        goalIcon.Image = type switch
        {
            StgType.TTime => "icon_clock",
            StgType.TKill => "icon_skull",
            StgType.THeadshot => "icon_headshot",
            _ => "icon_goal",
        };
    }

    public void ShowTimeLeft(float seconds)
    {
        int left = Math.Max(0, (int)seconds);
        if (left != shownProgress) descLabel.Text = CommonTools.FormatTime(left);
        shownProgress = left;
        if (seconds <= LastSeconds) fireObj.Active = true;
    }

    public void ShowCount(int done, int goal)
    {
        done = Math.Min(done, goal);
        if (done != shownProgress)
        {
            descLabel.Text = $"{done}/{goal}";
            if (done > 0) countTweener.Replay();
        }
        shownProgress = done;
        if (goal >= MinCountForWarning && goal - done <= Math.Ceiling(goal / 3f)) fireObj.Active = true;
    }

    public bool Counts(string name, string typeName) =>
        name == Kill ? stgType == StgType.TKill && typeName.Contains(special) : name == Headshot && stgType == StgType.THeadshot;

    public void AddCount(string name) => AddCount(name, special);

    public void AddCount(string name, string typeName)
    {
        if (!Counts(name, typeName)) return;
        current++;
    }

    protected override void Step()
    {
        if (stgType == StgType.TTime) RunClock();
        else if (stgType != StgType.TEvent) CheckCount();
        if (scoreBack.Active) ShowScore();
    }

    void RunClock()
    {
        if (GameMenu.IsUndecided && !CameraTakeover.IsRunning) counter += Time.Delta;
        ShowTimeLeft(count - counter);
        if (counter >= count) EndByClock();
    }

    // On a range time passes by itself, so whoever hit nothing has lost.
    static void EndByClock()
    {
        bool hitNothing = GameStgLoader.missionName == CMissionName.WeaponLearn && StgZombieBornDealer.actScore == 0;
        if (hitNothing) HeroController.INSTANCE?.MissionFailed();
        else HeroController.INSTANCE?.MissionCompleted();
    }

    void CheckCount()
    {
        ShowCount(current, count);
        if (current >= count) HeroController.INSTANCE?.MissionCompleted();
    }

    void ShowScore()
    {
        int own = (int)MathF.Round(StgZombieBornDealer.actScore * GameStgLoader.actScoreMul);
        var score = (Own: own, Other: StgZombieBornDealer.actScoreOther);
        if (score == shownScore) return;
        shownScore = score;
        scoreLabel.Text = GameStgLoader.activity is { IsDuel: true }
            ? $"[ffff00]{score.Own}[-]  [cccccc]VS[-]  {score.Other}"
            : $"{WordResources.GetWord(ScoreWord)} {score.Own}";
    }
}
