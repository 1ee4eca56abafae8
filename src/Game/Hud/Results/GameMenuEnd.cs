using System.Collections;

namespace Linxi.Game;

/// <summary>The result screen: grants the mission's rewards once, shows the outcome, and returns to the menus.</summary>
public sealed class GameMenuEnd : Component
{
    const float ShowTime = 0.15f;
    const float ShakeFadeRate = 2;

    public TweenUIPanel panelTweener, overlayTweener;
    public GameMenuEndSucceed succeedObj;
    public GameMenuEndFailed failedObj;
    public DoublingOffer doublingOffer;
    public ScorePost scorePost;

    bool isLoadStart;

    /// <summary>The mission's rewards; null until they are granted.</summary>
    public MissionRewards? Rewards { get; private set; }

    public void Show(bool success) => Show(MissionResult.FromCurrentMission(success));

    /// <summary>Only the first call counts: a mission is paid once, and never both won and lost.</summary>
    public void Show(MissionResult result)
    {
        if (Rewards != null) return;
        Rewards = Settlement.Settle(result);
        StopShakes();
        Owner.Active = true;
        scorePost.Send(result.Activity);
        panelTweener.Replay();
        StartCoroutine(Reveal(result, Rewards.Value));
    }

    public void ContinueClick()
    {
        if (isLoadStart || scorePost.IsSending) return;
        isLoadStart = true;
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/button1");
        overlayTweener.Owner.Active = true;
        overlayTweener.onFinished = _ => Scenes.Require(GameStgUnloaderController.SceneName);
        overlayTweener.Replay();
    }

    static void StopShakes()
    {
        GameCameraController.INSTANCE?.gunShake.StopShake(ShakeFadeRate);
        GameCameraController.INSTANCE?.cameraShake.StopShake(ShakeFadeRate);
    }

    IEnumerator Reveal(MissionResult result, MissionRewards rewards)
    {
        for (float timer = 0; timer < ShowTime; timer += Time.RealDelta)
            yield return null;

        // An activity cannot be lost: whatever the score, it counts.
        bool isSuccess = result.IsWon || result.Kind == CMissionName.ACTIVITY;
        AudioManager.INSTANCE.PlayIgnoreTimeScale(isSuccess ? "Bg/win" : "Bg/lose");
        GameMenuEndPanel panel = isSuccess ? succeedObj : failedObj;
        panel.Show(result, rewards);
        doublingOffer.Prepare(result, rewards, panel);
        HideHudAndZombies();
    }

    static void HideHudAndZombies()
    {
        // The HUD's controls, readouts and pop-ups are all children of its camera shake.
        GameMenu.INSTANCE?.camShake.Owner.Active = false;
        foreach (var zombie in StgZombieBornDealer.zombies.ToList())
            zombie.Alive()?.Owner.Active = false;
    }
}
