using System.Collections;
using Orvane.Game.Galaxy;
using Orvane.Game.Tutorial;

namespace Orvane.Game.SeasonPass;

/// <summary>Leads the player's eye to the season's button, once, as soon as nothing else asks for it.</summary>
public sealed class BPFirstTimeController : Component
{
    /// <summary>The setting that is there once it was shown.</summary>
    public const string BP_FirstTime_Intro = "BP_First_Time_Showing";

    private const float LookEvery = 2, FadeSeconds = 0.5f;

    public Template bpFirstTimeEffectTemplate = null!;
    public SceneObject? battlePassButtonRef, Container;
    public Action? OnAnimationFinish;

    /// <summary>Whoever has sent a lesson away needn't finish it first.</summary>
    private static bool IsQuiet => !TutorialManager.Instance.ScreenLock && !MenuPanelController.IsMenuPanelOpen
        && GalaxyTransitionController.Instance is not { IsGalaxyMapVisible: true };

    /// <summary>The introduction was shown before.</summary>
    public bool HasActive() => Stage.Platform.Prefs.Has(BP_FirstTime_Intro);

    protected override void Start() => Run(ScheduleCheckBattlePassFirstTime());

    private IEnumerator ScheduleCheckBattlePassFirstTime()
    {
        do yield return Yielders.Get(LookEvery);
        while (!IsQuiet || battlePassButtonRef == null || Container is not { Children.Count: 0 });
        if (HasActive()) yield break;
        Stage.Platform.Prefs.Set(BP_FirstTime_Intro, 0);
        PlayerPrefsHelper.Save();
        BPFirstTimeBehaviour effect = bpFirstTimeEffectTemplate.Create<BPFirstTimeBehaviour>(Container);
        effect.UpdateUI(battlePassButtonRef);
        effect.OnFinishDelegate = () => OnFinishCallback(effect.Object);
    }

    private void OnFinishCallback(SceneObject effect)
    {
        OnAnimationFinish?.Invoke();
        OnAnimationFinish = null;
        effect.Fade(0, FadeSeconds).Then(effect.Destroy);
    }
}
