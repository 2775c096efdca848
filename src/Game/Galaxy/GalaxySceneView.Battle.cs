/*
 * Starts and ends the look at an opponent over the map. A player's match goes through the hull
 * check or the legendary panel, then the search cost, and then BeginSearch, which fights at
 * markers enter directly. BeginSearch hides the map's display and hands over to the map
 * controller, and ExitInspect brings back what was hidden.
 */
using Orvane.Game.Adventure.Missions;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Competition.Matchmaking.Inspection;
using Orvane.Game.Tutorial.Guide;

namespace Orvane.Game.Galaxy;

/// <summary>Looking for a fight without leaving the map.</summary>
public sealed partial class GalaxySceneView
{
    public InspectUI inspectUI = null!;

    /// <summary>The player looks at another ship.</summary>
    public bool IsInspecting => inspectUI.Object.Active;

    private static MatchmakingController? Matchmaking => MatchmakingController.Instance;

    public void PVPButtonClicked()
    {
        GameHooks.Current.ReportStep(BuriedPointEnum.ClickPVP);
        SoundManager.Click();
        // The legendary panel keeps StartPvPMatch as its action, so nothing is searched or paid
        // for until it calls that.
        if (PvPButtonPanel.IsLegendary) LegendaryPvPMenuPanel.Open()?.pvpAction = StartPvPMatch;
        else HullCheck.Then(StartPvPMatch);
    }

    public void StartPvPMatch() => SearchCost.Raise(this, () =>
    {
        // Whoever had to buy first what a search costs may have gone home meanwhile.
        if (!GalaxyTransitionController.Instance!.IsGalaxyMapVisible) return;
        if (IsArrowStep) GuideController.Instance.HideGuide();
        MissionOpening.EndFirstLessons();
        BeginSearch(new());
    });

    /// <summary>Leaves the look at another ship. No star is chosen afterwards.</summary>
    public void ExitInspect()
    {
        SharedManager.Instance.DoFadeImage(inspectUIBlockScreen, 0, 0.5f);
        Matchmaking?.RemoveAllShipEntities();
        inspectUI.ResetMatchmakingUI(false);
        inspectUI.Object.Active = false;
        // Undoes BeginSearch, which locked this button for as long as the search lasts.
        pvpButton.Interactable = true;
        AlertController.CloseAllAlertPanels();
        Sounds.PlayMusic(GalaxySceneController.Music, transitionOverride: 0.1f);
        GalaxyTransitionController.Instance!.SetUILayerVisibility(true);
        AnimateStarSystemName(false);
        Map.LeaveInspectView();
    }

    public void BattleCanceled()
    {
        // The view stays open here; closing it is left to ExitInspect.
        inspectUI.ResetMatchmakingUI(false);
        inspectUI.SetAnimateString("RUN AWAY", ani: true);
        inspectUI.matchmakingCancelButton.Interactable = false;
        SpriteManager.Instance.ClearTrackingSprites();
        AnimateStarSystemName(false);
    }

    private void BeginSearch(BattlePlan plan)
    {
        SystemNodeDeselected();
        HideGalaxyMissionPanelUI();
        AnimateStarSystemName(true);
        pvpButton.Interactable = false;
        // The plan must stand before SetupMatchmaking starts the search. LoadNextScene reads it
        // too, to tell whether the player will return to the map.
        BattleManager.Plan = plan;
        GalaxyTransitionController.Instance!.SetUILayerVisibility(false);
        ShowUIBlocker();
        Map.SetupMatchmaking();
    }
}
