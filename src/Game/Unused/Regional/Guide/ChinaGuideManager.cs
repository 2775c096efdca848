using Orvane.Game.Home.Scene;
using Orvane.Game.Regional.League;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Regional.Guide;

/// <summary>
/// Shows players of the regional edition around its league, one <see cref="ChinaGuideStep"/> after the other. What can be a step
/// tells so while it is there; the guide waits for the one whose turn it is, over as many days as it takes.
/// </summary>
public sealed class ChinaGuideManager : SingletonManager<ChinaGuideManager>
{
    public const string CompleteKey = "isChinaGuideComplete";
    private const string StepKey = "ChinaGuideCurrentStep";
    private const int Over = 16;
    private const float GlideSeconds = 1, LookSeconds = 0.5f;

    private readonly List<ChinaGuideStep> _stepObjects = [];
    private ChinaGuideController? _chinaGuideController;
    private float untilLook;

    public int CurrentStep
    {
        get => Stage.Platform.Prefs.GetInt(StepKey, 1);
        private set => Stage.Platform.Prefs.Set(StepKey, value);
    }

    /// <summary>Nobody is shown around at present: whatever is stored, the player has seen it all.</summary>
    public bool isCompleteGuide
    {
        get => true;
        private set => Stage.Platform.Prefs.Set(CompleteKey, value ? 1 : 0);
    }

    /// <summary>A step is on the screen.</summary>
    public bool isGuideing { get; private set; }

    /// <summary>True of players who can go to the league.</summary>
    private static bool HasLeague => My.Place.Offers.Neighbours && ChinaLeagueManager.Instance.ChinaLeagueMainData is { IsOpen: 1 } league
        && (My.Place.Scene == GameSceneName.LeagueMainScene || My.ShipLevel >= league.LeagueSetting?.MinLevel);

    private ChinaGuideStep? Next => _stepObjects.Find(step => step.chinaGuideStepId == CurrentStep && step.Exists() && step.Object.IsShown);

    public void RegisterGuide(ChinaGuideStep step)
    {
        if (isCompleteGuide || !HasLeague) return;
        _stepObjects.RemoveAll(old => !old.Exists() || old == step);
        _stepObjects.Add(step);
    }

    public bool IsExistGuide() => Next != null;

    /// <summary>Shows the step whose turn it is, if the player is at home and can look at it.</summary>
    public void ExecuteGuide()
    {
        if (MainSceneController.Instance is { gameReady: true } && !TutorialManager.tutorialing && Next is { } step
            && Reach.CanTouch(step.Object))
            Show(step);
    }

    public void NextGuideStep()
    {
        if (++CurrentStep == Over) SkipGuide();
        else if (Next is { } step) Show(step);
        else Pause();
    }

    /// <summary>Ends the guide for good.</summary>
    public void SkipGuide()
    {
        isCompleteGuide = true;
        _stepObjects.Clear();
        Pause();
        PlayerPrefsHelper.Save();
    }

    public void SetGuideVisible(bool visible)
    {
        if (_chinaGuideController.Exists()) _chinaGuideController.Object.Active = visible;
    }

    protected override void Update()
    {
        if (isGuideing || _stepObjects.Count == 0) return;
        untilLook -= Stage.Clock.Delta;
        if (untilLook > 0) return;
        untilLook = LookSeconds;
        ExecuteGuide();
    }

    protected override void onDestroySingleton()
    {
        if (_chinaGuideController.Exists()) _chinaGuideController.Object.Parent!.Destroy();
    }

    /// <summary>Hides the guide until its step can be seen again.</summary>
    internal void Pause()
    {
        isGuideing = false;
        SetGuideVisible(false);
    }

    private void Show(ChinaGuideStep step)
    {
        isGuideing = true;
        if (!_chinaGuideController.Exists()) _chinaGuideController = Stage.Templates.Create("ChinaGuideCanvas", Stage.Scenes.Lasting)
            .GetBelow<ChinaGuideController>();
        _chinaGuideController!.Guide(step, TranslateType.Direct, GlideSeconds);
    }
}
