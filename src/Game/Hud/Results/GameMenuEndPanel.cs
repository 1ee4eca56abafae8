namespace Linxi.Game;

/// <summary>Base of the two result panels, which reveal their parts one by one on real time.</summary>
public abstract class GameMenuEndPanel : Component
{
    protected const int BurstSize = 30;

    const float CountShowTime = 0.25f;
    const float ContinueShowTime = 3;

    public SceneObject continueObj;
    public ParticleSystem particleSys;
    public CameraShakeEffect shakeEffect;
    public GameMenuEndRewards rewardLines;

    float timer;

    protected MissionResult Result { get; private set; } = new();

    protected MissionRewards Rewards { get; private set; }

    public void Show(MissionResult result, MissionRewards rewards)
    {
        Result = result;
        Rewards = rewards;
        Owner.Active = true;
    }

    public void ShowCountDouble()
    {
        Rewards = new(2 * Rewards.Mission, 2 * Rewards.Kill, 2 * Rewards.Headshot);
        ShowCount();
    }

    /// <summary>True in the step in which the panel's time passes this value.</summary>
    protected bool Reaches(float seconds) => timer < seconds && seconds <= timer + Time.RealDelta;

    protected abstract void ShowCount();

    protected abstract void RevealOutcome();

    protected override void Step()
    {
        if (Reaches(CountShowTime))
        {
            rewardLines.Owner.Active = true;
            rewardLines.ShowCounts(Result);
            ShowCount();
        }
        RevealOutcome();
        if (Reaches(ContinueShowTime)) continueObj.Active = true;
        timer += Time.RealDelta;
    }
}
