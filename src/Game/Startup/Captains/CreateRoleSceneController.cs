using System.Collections;
using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Startup.Captains;

/// <summary>
/// A new player's first minute: two pages of story, the choice of ship, captain and name, and a word to take along.
/// Then the game loads again and finds a ship.
/// </summary>
public sealed partial class CreateRoleSceneController : TempSingleton<CreateRoleSceneController>, SceneControllerInterface, UIManagerInterface
{
    private const int ChoicePage = 2, LastPage = 3;
    private const float FadeSeconds = 0.5f;

    /// <summary>After which a page moves on by itself.</summary>
    private const float animationInterval = 3;

    private const float charSpeed = 0.05f;

    private readonly SceneObject[] storyObjects = [];
    private readonly Text[] storyTexts = [];
    private SceneObject canvas = null!;
    private Routine? outputRoutine;
    private int currentStory;
    private float timer;
    private bool isStart, isOutputting, animating = true;

    /// <summary>The page of the choice has no text to type.</summary>
    private int TextIndex => currentStory < ChoicePage ? currentStory : currentStory - 1;

    protected override void Start()
    {
        BaseChannelSDK.Instance.ReportPlatformUserLoginInfo((int)BuriedPointEnum.PreCreateRole);
        SoundManager.Instance.PlayMusic("IntroShipSelection");
        accountRow.Active = !Configuration.isChinaBuild;
        InitShips();
        InitCaptains();
        ActivateCurrentStory();
    }

    protected override void Update()
    {
        if (!isStart || (timer += Stage.Clock.Delta) < animationInterval) return;
        timer = 0;
        ContinueClicked();
    }

    /// <summary>The first press shows the whole text, the next one turns the page.</summary>
    public void ContinueClicked()
    {
        SoundManager.Click();
        if (isOutputting)
        {
            CompleteOutput();
            return;
        }
        isStart = false;
        if (currentStory == LastPage) EndStory();
        else ContinueStory();
    }

    public void LoadNextScene(string scene, string message, SceneLoad? operation = null) =>
        SharedManager.Instance.GoToSceneAsync(scene, message, operation: operation);

    private void ContinueStory()
    {
        animating = true;
        SetStoryState(currentStory++, false);
        Run(After(FadeSeconds, ActivateCurrentStory));
    }

    private void EndStory()
    {
        SetStoryState(LastPage, false);
        Run(After(FadeSeconds, SetOff));
    }

    private void SetOff()
    {
        BaseChannelSDK.Instance.ReportRoleInfo(ReportRoleType.CreateRole);
        BaseChannelSDK.Instance.SetRestartType(RestartType.LevelUp);
        LoadNextScene(nameof(GameSceneName.LoadingScene), "");
    }

    private void ActivateCurrentStory()
    {
        SetStoryState(currentStory, true);
        if (currentStory == ChoicePage)
        {
            AskForName(null);
            return;
        }
        isStart = true;
        timer = 0;
        outputRoutine = Run(Type(storyTexts[TextIndex]));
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
        shown.Fade(state ? 1 : 0, FadeSeconds).Then(() => { shown.Active = state; animating = !state; });
    }

    private IEnumerator Type(Text text)
    {
        isOutputting = true;
        for (text.Letters = 0; text.Letters < text.Value.Length; text.Letters++) yield return Yielders.Get(charSpeed);
        isOutputting = false;
    }

    private void CompleteOutput()
    {
        outputRoutine?.Stop();
        isOutputting = false;
        storyTexts[TextIndex].Letters = int.MaxValue;
    }

    private static IEnumerator After(float seconds, Action action)
    {
        yield return Yielders.Get(seconds);
        action();
    }

    public SceneObject GetMenuPanel() => canvas;
    public SceneObject GetUICanvas() => canvas;
    SceneObject? SceneControllerInterface.GetMenuPanel() => canvas;
    SceneObject? SceneControllerInterface.GetUICanvas() => canvas;
    public View? GetCamera(CameraType cameraType) => null;
    public SceneObject? OpenMenuPanel(string templateName, Action<SceneObject?>? action = null)
    {
        SceneObject? panel = MenuPanelController.OpenMenuPanel(templateName, canvas);
        action?.Invoke(panel);
        return panel;
    }

    // There is no ship, no display and nothing to go back to yet.
    public void PanCameraToTarget(SceneObject obj) { }
}
