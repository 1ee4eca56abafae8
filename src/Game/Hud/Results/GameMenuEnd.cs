using System.Collections;

namespace Linxi.Game;

/// <summary>The result screen: settles the mission once, shows the panel for its outcome, and leads back to the menus.</summary>
public sealed class GameMenuEnd : Component
{
    const float showTime = 0.15f;
    const float ShakeFadeRate = 2;

    public TweenUIPanel panelTweener, overlayTweener;
    public GameMenuEndSucceed succeedObj;
    public GameMenuEndFailed failedObj;

    bool isLoadStart;

    /// <summary>None until the mission has been settled.</summary>
    public MissionRewards? Rewards { get; private set; }

    public void Show(bool success) => Show(MissionTally.OfThisMission(success));

    /// <summary>Only the first call counts: a mission is paid once, and never both won and lost.</summary>
    public void Show(MissionTally tally)
    {
        if (Rewards != null) return;
        Rewards = Settlement.Settle(tally);
        StopShakes();
        Owner.Active = true;
        panelTweener.Replay();
        Run(Reveal(tally, Rewards.Value));
    }

    public void ContinueClick()
    {
        if (isLoadStart) return;
        isLoadStart = true;
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/button1");
        overlayTweener.Owner.Active = true;
        overlayTweener.onFinished = _ => Scenes.Load(GameStgUnloaderController.SceneName);
        overlayTweener.Replay();
    }

    static void StopShakes()
    {
        GameCameraController.INSTANCE?.gunShake.StopShake(ShakeFadeRate);
        GameCameraController.INSTANCE?.cameraShake.StopShake(ShakeFadeRate);
    }

    IEnumerator Reveal(MissionTally tally, MissionRewards rewards)
    {
        for (float timer = 0; timer < showTime; timer += Time.RealDelta)
            yield return null;

        // An activity cannot be lost: whatever the score, it counts.
        bool isSuccess = tally.IsWon || tally.Kind == CMissionName.ACTIVITY;
        AudioManager.INSTANCE.PlayIgnoreTimeScale(isSuccess ? "Bg/win" : "Bg/lose");
        GameMenuEndPanel panel = isSuccess ? succeedObj : failedObj;
        panel.Show(tally, rewards);
        ClearTheView();
    }

    static void ClearTheView()
    {
        // Controls, readouts and pop-ups all hang on the shake of the HUD.
        GameMenu.INSTANCE?.camShake.Owner.Active = false;
        foreach (var zombie in StgZombieBornDealer.zombies.ToList())
            zombie.Alive()?.Owner.Active = false;
    }
}
