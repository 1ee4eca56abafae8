namespace Linxi.Game;

/// <summary>One run of an event, and which of its rewards the player has taken.</summary>
public sealed class NoticeProgressData
{
    public int noticeID, noticeType;

    /// <summary>Start and end in milliseconds since 1970.</summary>
    public string startTime = "", endTime = "";

    /// <summary>The taken rewards: 1 for each step whose reward was taken.</summary>
    public int[] recieved = [];

    public bool IsRunning => NoticeDatas.GetDataByID(noticeID) != null && NoticeDatas.IsTimeValide($"{startTime}_{endTime}");

    public StepRewardItem[] Steps =>
        NoticeDatas.msgObjectDict.GetValueOrDefault(noticeID) is NoticeData_Steps steps ? steps.value : [];

    /// <summary>The yuan paid or gems spent since the event began.</summary>
    public float CurrentAmount => noticeType == (int)NoticeType.RECHARGE
        ? MoneyRecords.INSTANCE.GetRMBAmount(startTime, endTime)
        : MoneyRecords.INSTANCE.GetGemAmount(startTime, endTime);

    public RewardState StateOf(int step) =>
        recieved[step] != 0 ? RewardState.Taken
        : step < Steps.Length && CurrentAmount >= Steps[step].Target ? RewardState.Ready
        : RewardState.Far;

    /// <summary>Whether any reached reward hasn't been taken.</summary>
    public bool CheckNew()
    {
        float amount = CurrentAmount;
        return recieved.Sum() < Steps.TakeWhile(step => step.Target <= amount).Count();
    }

    /// <summary>Grants the reward of a reached step. A second call does nothing.</summary>
    public bool Reward(int step)
    {
        if (StateOf(step) != RewardState.Ready) return false;
        recieved[step] = 1;
        NoticeProgressDatas.INSTANCE.Save();
        GrantedRewards.Give(Steps[step].Reward);
        return true;
    }

    /// <summary>Starts the event's countdown, which removes it from the notice board at the end.</summary>
    /// <returns>The countdown's name.</returns>
    public string CountDown()
    {
        string name = $"{noticeID}";
        TickCounter.Create(name, startTime, endTime).EndLogic = () => NoticeDatas.RemoveByID(noticeID);
        return name;
    }

    /// <summary>Updates the event from the server, which may move its end or add steps.</summary>
    internal void Follow(NoticeData notice, NoticeMessage message)
    {
        noticeType = notice.type;
        (startTime, endTime) = message.time.Split('_') is [var start, var end] ? (start, end) : ("", "");
        if (Steps.Length > recieved.Length) Array.Resize(ref recieved, Steps.Length);
        CountDown();
    }
}
