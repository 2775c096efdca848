using System.Collections;
using Orvane.Game.Entities;
using Orvane.Game.Galaxy.Map;
using Orvane.Game.Store;
using Orvane.Game.Tutorial;
using Orvane.Game.Visuals.Widgets.Followers;

namespace Orvane.Game.Galaxy.Missions;

/// <summary>The buttons beside a chosen star: go there, hurry, or see how far the ship or its explorers are.</summary>
public sealed class GSMissionPanelCanvas : Component
{
    public SceneObject travelButton = null!, rushButton = null!, explorationButton = null!, gsShipTravel = null!,
        gsShipIconContainer = null!, gsExlorationTimerContainer = null!;
    public Image rushTravelProgressBar = null!, gsShipTravelProgressBar = null!, exploreProgressBar = null!, gsShipIcon = null!;
    public SceneObject gsExlorationAnimation = null!;
    public Text gsTravelEstimateTime = null!, gsTravelTime = null!, gsExlorationTimer = null!, gsExplorationCompleteText = null!;

    private SystemNodeEntity? currentSystemNode;
    private Routine? clock;
    private bool selected;

    private static GalaxyManager Galaxy => GalaxyManager.Instance;

    /// <summary>The ship is at the chosen star.</summary>
    private bool IsHere => currentSystemNode?.systemNode.Id == My.Ship.DestinationStarSystemId && !My.Ship.IsTraveling;

    public void OnSystemNodeSelected(SystemNodeEntity systemNode)
    {
        OnSystemNodeDeselected();
        currentSystemNode = systemNode;
        selected = true;
        bool isGoal = systemNode.systemNode.Id == My.Ship.DestinationStarSystemId;
        bool canRush = isGoal && My.Ship.IsTraveling
            && (systemNode.HasExplored && CanShowRushTravel() || My.User.IsAdmin);
        ShowButton(travelButton, !isGoal);
        ShowButton(rushButton, canRush);
        ShowButton(gsShipTravel, isGoal && My.Ship.IsTraveling && !canRush);
        ShowButton(explorationButton, IsHere && !systemNode.HasExplored);
        exploreProgressBar.FillAmount = Ratio.Of(Galaxy.GetStarSystemExploredPercentage(systemNode.systemNode.Id), 100);
        ShowButton(gsShipIconContainer, IsHere && systemNode.HasExplored);
        if (IsHere) gsShipIcon.SetPicture(My.Ship.ShipDesign?.MiniShipSprite);
        if (explorationButton.Active) TutorialManager.Instance.ShowTip(TutorialTip.FirstExploration);
        clock?.Stop();
        clock = Run(ShowTimes());
    }

    public void OnSystemNodeDeselected()
    {
        if (!selected) return;
        ReadOnlySpan<SceneObject> ownButtons = [rushButton, travelButton, explorationButton, gsShipIconContainer,
            gsShipTravel, gsExlorationAnimation];
        foreach (SceneObject button in ownButtons) ShowButton(button, show: false);
        selected = false;
    }

    public void Refresh()
    {
        if (currentSystemNode != null) OnSystemNodeSelected(currentSystemNode);
    }

    public void OnShipStartTravelling()
    {
        if (IsRunning && selected) Refresh();
    }

    public void UpdateExplorationProgress(double percent)
    {
        if (!explorationButton.IsShown) return;
        exploreProgressBar.FillAmount = Ratio.Of(percent, 100);
        if (percent < 100 || !IsHere) return;
        ShowButton(explorationButton, show: false);
        ShowButton(gsShipIconContainer, show: true);
        gsShipIcon.SetPicture(My.Ship.ShipDesign?.MiniShipSprite);
        ShowButton(gsExlorationAnimation, show: true);
        gsExlorationAnimation.After(GalaxySceneView.CheerSeconds, () => gsExlorationAnimation.Active = false);
    }

    public void OnGSTravelingButtonClicked() => AlertController.ShowAlert(currentSystemNode?.systemNode.Name ?? "",
        "You are currently in hyperspace travel to this star system. You can still participate in PVP during hyperspace.".Translate());

    protected override void Awake() => gsExplorationCompleteText.Value = $"{"Exploration Completed".Translate()}!";

    /// <summary>Beside it the ship counts down to the same moment.</summary>
    protected override void Start() =>
        Follow(static () => (int)My.Ship.NextStarSystemTravelTimeRemaining, left => gsTravelTime.Value = FormatTime(left));

    /// <summary>The clock goes on while the player looks: what has ended makes room for what comes next.</summary>
    private IEnumerator ShowTimes()
    {
        bool wasTravelling = My.Ship.IsTraveling;
        while (selected)
        {
            if (travelButton.Active) UpdateCurrentEstimateTravelTime();
            if (My.Ship.IsTraveling)
            {
                double total = My.Ship.TotalTravelTime, left = My.Ship.NextStarSystemTravelTimeRemaining;
                rushTravelProgressBar.FillAmount = gsShipTravelProgressBar.FillAmount = total > 0
                    ? Math.Clamp((float)(1 - left / total), 0, 1) : 1;
            }
            double unexplored = Galaxy.GetStarSystemExplorationTimeRemaining(currentSystemNode!.systemNode.Id);
            gsExlorationTimerContainer.Active = unexplored > 0;
            if (unexplored > 0) gsExlorationTimer.Value = FormatTime(unexplored);
            if (wasTravelling && !My.Ship.IsTraveling)
            {
                Refresh();
                yield break;
            }
            yield return Yielders.Get(0.5f);
        }
    }

    public void UpdateCurrentEstimateTravelTime()
    {
        if (currentSystemNode == null) return;
        double seconds = Galaxy.GetEstimateTravelTime(currentSystemNode.systemNode.Id);
        gsTravelEstimateTime.Value = seconds < 0 ? "" : FormatTime(Math.Ceiling(seconds));
    }

    private static bool CanShowRushTravel() =>
        FeatureManager.galaxyFreeRush || Prices.GetSpeedUpCostWithConstructionTime(My.Ship.NextStarSystemTravelTimeRemaining) > 0;

    private void ShowButton(SceneObject button, bool show)
    {
        if (show && button.Get<FollowTargetUI>() is { } follower) follower.target = currentSystemNode?.Object;
        button.Active = show;
    }

    private static string FormatTime(double seconds) => SharedManager.Instance.ConvertTimeToString((int)Math.Max(0, seconds));
}
