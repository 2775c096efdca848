/*
 * Shows the one control that suits the selected star and keeps its timers and bars up to date.
 * OnSystemNodeSelected stores the node, and the Button property picks from it: exploration when
 * the ship is here, travel when it is bound elsewhere, and rush or a progress display when it is
 * on its way. Start follows that choice, so the control also changes without a new selection. Show
 * swaps the controls, and PutBeside attaches the visible one to the star.
 */
using Orvane.Game.Galaxy.Map;
using Orvane.Game.Store;
using Orvane.Game.Visuals.Widgets.Followers;

namespace Orvane.Game.Galaxy.Missions;

/// <summary>The button beside a chosen star: go there, hurry, or see how far the ship or its explorers are.</summary>
public sealed class GSMissionPanelCanvas : Component
{
    private const float Interval = 0.5f;

    /// <summary>How long the map tells that a star is explored, before it makes room for what was found there.</summary>
    private const float CheerSeconds = 4;

    public SceneObject travelButton = null!, rushButton = null!, explorationButton = null!, gsShipTravel = null!,
        gsShipIconContainer = null!, gsExlorationTimerContainer = null!, gsExlorationAnimation = null!;
    public Image rushTravelProgressBar = null!, gsShipTravelProgressBar = null!, exploreProgressBar = null!, gsShipIcon = null!,
        gsStarSystemIcon = null!;
    public Text gsTravelEstimateTime = null!, gsTravelTime = null!, gsExlorationTimer = null!, gsExplorationCompleteText = null!;

    private SystemNodeEntity? currentSystemNode;
    /// <summary>
    /// What Show displayed last. Start compares it with the new choice to notice that exploration
    /// has just ended.
    /// </summary>
    private SceneObject? shownButton;

    private static GalaxyManager Galaxy => GalaxyManager.Instance;
    /// <summary>
    /// Zero while no star is selected. The followers in Start keep asking with it.
    /// </summary>
    private int Star => currentSystemNode?.systemNode.Id ?? 0;

    /// <summary>The ship lies at the chosen star.</summary>
    private bool IsHere => currentSystemNode is { } node && node.systemNode.Id == My.Ship.DestinationStarSystemId && !My.Ship.IsTraveling;

    private bool IsExplored => Galaxy.GetStarSystemExploredPercentage(Star) >= 100;

    /// <summary>What the player can do about the star, or what goes on there.</summary>
    private SceneObject? Button => currentSystemNode is not { } node ? null
        : IsHere ? IsExplored ? null : explorationButton
        : node.systemNode.Id != My.Ship.DestinationStarSystemId ? travelButton
        : IsExplored && CanShowRushTravel() || My.User.IsAdmin ? rushButton : gsShipTravel;

    public void OnSystemNodeSelected(SystemNodeEntity systemNode)
    {
        // Clears the previous star first, which also ends a completion animation that still hangs
        // on it.
        OnSystemNodeDeselected();
        currentSystemNode = systemNode;
        Show(Button);
    }

    public void OnSystemNodeDeselected()
    {
        // Must be null before Show runs: IsHere then turns false and the ship icon is hidden along
        // with the button.
        currentSystemNode = null;
        Show(null);
        gsExlorationAnimation.Active = false;
    }

    public void OnGSTravelingButtonClicked() => AlertController.ShowAlert(currentSystemNode?.systemNode.Name ?? "",
        "You are currently in hyperspace travel to this star system. You can still participate in PVP during hyperspace.".Translate());

    protected override void Awake() => gsExplorationCompleteText.Value = $"{"Exploration Completed".Translate()}!";

    /// <summary>What has ended makes room for what comes next, while the player looks.</summary>
    protected override void Start()
    {
        Follow(() => (Button, IsHere), now =>
        {
            // Comes before Show, which overwrites shownButton. Selecting or deselecting a star has
            // already updated shownButton, so only a star that finishes while it is selected is
            // celebrated.
            if (shownButton == explorationButton && now.Button == null) ShowExplorationAnimation();
            Show(now.Button);
        });
        Follow(static () => GalaxySceneView.Instance!.IsExplorationRushed, isRushed => explorationButton.Interactable = !isRushed);
        // Beside it the ship counts down to the same moment.
        Follow(static () => (int)My.Ship.NextStarSystemTravelTimeRemaining, left => gsTravelTime.Value = FormatTime(left));
        // The -1 stands for a hidden travel button and empties the text. Seconds are rounded up
        // because FormatTime cuts off fractions: 12.3 is shown as 13.
        Follow(() => travelButton.Active ? Galaxy.GetEstimateTravelTime(Star) : -1,
            seconds => gsTravelEstimateTime.Value = seconds < 0 ? "" : FormatTime(Math.Ceiling(seconds)), Interval);
        // With 30 of 120 seconds left, the share is 0.75. A ship that isn't traveling, or has no
        // total time, gives a full bar, which also avoids dividing by zero.
        Follow(static () => My.Ship is { IsTraveling: true, TotalTravelTime: > 0 } ship
            ? Math.Clamp((float)(1 - ship.NextStarSystemTravelTimeRemaining / ship.TotalTravelTime), 0, 1) : 1,
            share => rushTravelProgressBar.FillAmount = gsShipTravelProgressBar.FillAmount = share, Interval);
        Follow(() => Galaxy.GetStarSystemExploredPercentage(Star), share => exploreProgressBar.FillAmount = Ratio.Of(share, 100), Interval);
        // A point comes and goes with the seconds. Its room stays free, or the words would jump.
        string[] points = [" .", " <color=#00000000>.</color>"];
        // Less than a second left gives 0 and still shows the timer, while no time left gives -1
        // and hides it.
        Follow(() => Galaxy.GetStarSystemExplorationTimeRemaining(Star) is > 0 and var left ? (int)left : -1, left =>
        {
            gsExlorationTimerContainer.Active = left >= 0;
            // Even seconds show the point and odd ones a transparent point of the same width.
            if (left >= 0) gsExlorationTimer.Value = FormatTime(left) + points[left % 2];
        });
    }

    private void ShowExplorationAnimation()
    {
        PutBeside(gsExlorationAnimation);
        gsExlorationAnimation.After(CheerSeconds, () => gsExlorationAnimation.Active = false);
    }

    private void Show(SceneObject? button)
    {
        // The old button goes off before the new one comes on, since both can be the same object.
        // In the reverse order it would end up hidden.
        shownButton?.Active = false;
        shownButton = button;
        gsShipIconContainer.Active = IsHere;
        if (IsHere)
        {
            PutBeside(gsShipIconContainer);
            gsShipIcon.SetPicture(My.Ship.ShipDesign?.MiniShipSprite);
            gsStarSystemIcon.SetPicture(currentSystemNode!.systemNode.starSystemDesign?.IconSprite);
            gsStarSystemIcon.Object.Active = IsExplored;
        }
        if (button != null) PutBeside(button);
    }

    private void PutBeside(SceneObject item)
    {
        // Needs a selected star. Callers keep to this, because IsHere and any button from the
        // Button property imply one.
        item.Get<FollowTargetUI>()!.target = currentSystemNode!.Object;
        item.Active = true;
    }

    /// <summary>
    /// Without the free rush, the remaining travel time must still cost something, or the progress
    /// display is shown instead, except to an admin.
    /// </summary>
    private static bool CanShowRushTravel() =>
        FeatureManager.galaxyFreeRush || Prices.GetSpeedUpCostWithConstructionTime(My.Ship.NextStarSystemTravelTimeRemaining) > 0;

    /// <summary>
    /// Negative times count as zero and fractions are dropped, so 59.9 becomes 59.
    /// </summary>
    private static string FormatTime(double seconds) => SharedManager.Instance.ConvertTimeToString((int)Math.Max(0, seconds));
}
