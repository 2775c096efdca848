using System.Collections;
using Orvane.Game.Adventure;
using Orvane.Game.Home.Crew;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Settings.Account;
using Orvane.Game.Settings.Options;
using Orvane.Game.Settings.Pages;

namespace Orvane.Game.Startup.Captains;

/// <summary>
/// Where somebody without a ship becomes a captain, on pages that fade into each other. Then the game loads again and finds a ship.
/// </summary>
public abstract class CaptainScene<T> : TempSingleton<T>, SceneControllerInterface, UIManagerInterface where T : CaptainScene<T>
{
    protected const float FadeSeconds = 0.5f;

    /// <summary>The group of the first ship's captains. Each ship's people have their own.</summary>
    private const int FirstCaptains = 6;

    /// <summary>A page can be used a moment after it is all there.</summary>
    private const float TurnSeconds = 1;

    protected readonly SceneObject[] storyObjects = [];

    /// <summary>The texts of the pages that only tell.</summary>
    protected readonly Text[] storyTexts = [];

    protected readonly ShipCarousel ships = null!;
    private readonly Image[] storyPictures = [];
    private readonly SceneObject canvas = null!;

    /// <summary>
    /// A captain from elsewhere needs no second ship, and sound and keys
    /// can be set up first. The regional edition signs in before.
    /// </summary>
    private readonly SceneObject accountRow = null!;

    private readonly Text languageText = null!;

    protected int currentStory { get; private set; }

    /// <summary>One page makes room for the next.</summary>
    protected bool animating { get; set; } = true;

    protected override void Start()
    {
        GameHooks.Current.ReportStep(BuriedPointEnum.PreCreateRole);
        SoundManager.Instance.PlayMusic("IntroShipSelection");
        accountRow.Active = !Edition.Current.HasChannel;
        languageText.Value = LocalizationManager.Instance.GetLocalizedLanguageName(GameLanguage.Current);
        new SceneGate(this, ActivateCurrentStory, () => LoadNextScene(nameof(GameSceneName.LoadingScene), "")).Pass();
    }

    public virtual void HandleEscapeButtonPress() { }

    public void LoadNextScene(string scene, string message, Action<SceneObject>? tell = null) =>
        SharedManager.Instance.GoToSceneAsync(scene, message, tell: tell);

    SceneObject? SceneControllerInterface.GetMenuPanel() => canvas;
    SceneObject? SceneControllerInterface.GetUICanvas() => canvas;
    View? SceneControllerInterface.GetCamera(CameraType cameraType) => null;

    // There is no ship yet.
    void SceneControllerInterface.PanCameraToTarget(SceneObject obj) { }

    protected static CharacterDesign? CaptainOf(GenderType gender, RaceType race, int ship) =>
        CharacterManager.Instance.GetAllCharacterDesigns().FirstOrDefault(design => design.IsCaptain
            && design.GenderType == gender && design.RaceType == race && design.CollectionDesignId == FirstCaptains + ship);

    protected void ContinueStory() => GoToStory(currentStory + 1);

    protected void GoToStory(int page)
    {
        animating = true;
        SetStoryState(currentStory, state: false);
        currentStory = page;
        Run(After(FadeSeconds, ActivateCurrentStory));
    }

    /// <summary>The last page shows the ship that was chosen.</summary>
    protected virtual void ActivateCurrentStory()
    {
        if (currentStory == storyObjects.Length - 1) storyPictures[^1].Sprite = ships.YardPicture;
        SetStoryState(currentStory, state: true);
    }

    protected void EndStory()
    {
        SetStoryState(currentStory, state: false);
        Run(After(FadeSeconds, SetOff));
    }

    protected void SetOff()
    {
        BaseChannelSDK.Instance.ReportRoleInfo(ReportRoleType.CreateRole);
        LoadAgain();
    }

    protected void LoadAgain()
    {
        BaseChannelSDK.Instance.SetRestartType(RestartType.LevelUp);
        LoadNextScene(nameof(GameSceneName.LoadingScene), "");
    }

    protected static IEnumerator After(float seconds, Action action)
    {
        yield return Yielders.Get(seconds);
        action();
    }

    private void SetStoryState(int page, bool state)
    {
        SceneObject shown = storyObjects[page];
        shown.AcceptsPointer = state;
        if (state)
        {
            shown.Active = true;
            shown.Alpha = 0;
        }
        shown.Fade(state ? 1 : 0, FadeSeconds);
        Run(After(TurnSeconds, () =>
        {
            shown.Active = state;
            animating = !state;
        }));
    }

    private void OpenLanguagePanel() => GameLanguage.Ask();

    private void OpenLoginPanel() => AlertController.ShowLoginPanel();

    private void OpenSettingsPanel()
    {
        if (SettingsMenuPanel.Open() is { } panel) SettingsMenuPanel.IntroSceneControllerCheck(panel);
    }
}
