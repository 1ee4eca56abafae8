/*
 * Prepares the shared data, then routes the player through consent to the first real scene.
 * Created loads the profile and Started the tables; from there either Started itself or the
 * player's click in EnterGameClick leads to DoLoad. That passes through RealNameController, whose
 * callback starts the Load coroutine, and Load picks the tutorial or the menu. The choice rests on
 * Constants.isTutorial, set in Created. Hide later swaps the splash pictures and fades the screen
 * out.
 */
using System.Collections;

namespace Linxi.Game;

/// <summary>The first screen: loads the profile, shows the user agreement once, and loads the tutorial or the menu.</summary>
public sealed class GameSplash : LoadingScreen
{
    const string LicenseShownKey = "qhvd_ios_show_license";
    const float FadeDelay = 0.5f, FrontFadeSeconds = 0.2f;
    const int TutorialCatalogueReward = 400, TutorialReward = 300;
    const float TutorialDamageDivisor = 0.1f;

    /// <summary>The loading view and the agreement view.</summary>
    public SceneObject offset1, offset2;

    public GameStgLoader gameLoader;
    public MenuLoader menuLoader;
    public SceneObject licenseObj, privacyObj, licenseCheckedObj, playButton, notPlayButton;
    public SceneObject newSplashObj, oldSplashObj;

    /// <summary>Everything in front of the picture.</summary>
    public SceneObject front;

    bool isLoading;

    protected override void Created()
    {
        // Has to come first, because the tutorial check below reads the loaded profile.
        Profile.LoadAll();
        // A player who quit at the agreement has a profile, but hasn't seen the tutorial.
        Constants.isTutorial = ProfileStgData.firstEnterList.Count == 0;
    }

    protected override void Started()
    {
        WordResources.Load();
        StgDataMapResource.LoadAll();
        LocomotionResources.LoadAll();
        Profile.isLanguageChanged = true;
        Profile.UpdateBase();
        // Consent is asked for only where Constants.hasPrivacy is set and the profile doesn't hold
        // it yet; otherwise loading begins without a click.
        if (Profile.isUserLicensed || !Constants.hasPrivacy) DoLoad();
        else ShowAgreement();
    }

    public void AcceptLis()
    {
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/button2");
        bool isChecked = licenseCheckedObj.Active = !licenseCheckedObj.Active;
        playButton.Active = isChecked;
        notPlayButton.Active = !isChecked;
    }

    public void EnterGameClick()
    {
        // DoLoad sets this flag and nothing clears it, so a second click can't start a second
        // load.
        if (isLoading) return;
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/button1");
        RecordUtil.recordEvent("LicenseClose");
        offset2.Active = false;
        // Set before UpdateBase and DoLoad, so that both already see the consent.
        Profile.isUserLicensed = true;
        Profile.UpdateBase();
        DoLoad();
    }

    public void AgeClick()
    {
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/button2");
        MessageBox.Show(MessageBox.TAG_ADVANCE_MESSAGE1);
    }

    public void QuickGameClick() => RealNameController.ExitGame();

    public void ClickLicense() => OpenText(licenseObj);

    public void ClickPrivacy() => OpenText(privacyObj);

    public void CloseTextClick()
    {
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/back");
        CloseTexts();
    }

    protected override void Hide()
    {
        // Runs only up to its first wait, so the pictures below are swapped at once and the new
        // one stands for half a second before it fades.
        StartCoroutine(FadeOutAfterDelay());
        newSplashObj.Active = true;
        oldSplashObj.Active = false;
        AudioManager.INSTANCE.PlayIgnoreTimeScale("Zombie/zironman/wander", volume: 0.7f, pitch: 1.1f);
    }

    static void OpenText(SceneObject page)
    {
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/button2");
        page.Active = true;
    }

    void CloseTexts() => licenseObj.Active = privacyObj.Active = false;

    void ShowAgreement()
    {
        offset2.Active = true;
        // The stored key limits only the LicenseShow event to one report. The view itself,
        // switched on above, returns at each start that still lacks consent.
        if (Preferences.Get(LicenseShownKey, 0) > 0) return;
        RecordUtil.recordEvent("LicenseShow");
        Preferences.Set(LicenseShownKey, 1);
    }

    void DoLoad()
    {
        isLoading = true;
        ActivityMessage.SendActivityRequest("LISCENSE");
        CloseTexts();
        offset1.Active = true;
        // Loading waits for this callback; isLoading is already set, so clicks in the meantime do
        // nothing.
        RealNameController.Enter(() => StartCoroutine(Load()));
    }

    IEnumerator Load()
    {
        // If the animations cannot be loaded, the mission loader tries again and reports the error.
        while (LocomotionResources.isDoing)
            yield return null;
        if (Constants.isTutorial) StartTutorial();
        else
        {
            menuLoader.Owner.Active = true;
            // Tracking is set up before the load starts, so the progress is followed from its
            // beginning.
            TrackProgress(menuLoader);
            menuLoader.StartLoad();
        }
    }

    IEnumerator FadeOutAfterDelay()
    {
        double fadeTime = Time.Real + FadeDelay;
        yield return Wait.Until(() => Time.Real >= fadeTime);
        // Quicker than the picture, or its title would be seen through that of the menu.
        TweenUIPanel.Begin(front, FrontFadeSeconds, 0);
        // The front's tween has only begun here, so both fades run side by side and the front, at
        // 0.2 seconds, is gone first.
        FadeOut();
    }

    void StartTutorial()
    {
        // Two separate rewards: 400 goes into the mission's configuration, 300 into the request
        // itself. The request is handed over before the loader is switched on and started.
        var config = new StgDataConfigure { configureName = "Town_00_00", baseReward = TutorialCatalogueReward };
        new MissionRequest(config)
        {
            Reward = TutorialReward,
            Gun1 = new(Profile.FirstGun),
            Gun2 = new(""),
            DamageDivisor = TutorialDamageDivisor,
        }.HandOver();
        gameLoader.Owner.Active = true;
        LoadMission(gameLoader);

        RecordUtil.recordStart(map: 0, index: 0);
    }
}
