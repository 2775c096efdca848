using Orvane.Game.Galaxy;
using Orvane.Game.Galaxy.Map;
using Orvane.Game.Galaxy.Panels;

namespace Orvane.Game.Adventure.Missions;

/// <summary>Who a ship on the galaxy map is, where it goes and what it takes to meet it. It closes when the ship leaves the map.</summary>
public sealed class MarkerInfoMenuPanel : MenuPanel<GalaxyShipEntity>
{
    private const double LongestExpiry = 2_500_000;

    public Image titleIcon = null!, markerImage = null!, hpBar = null!;
    public Text expiryTimerText = null!, descriptionText = null!, travelText = null!, arrivalTimerText = null!, hpText = null!,
        shipQuantityText = null!, interactButtonText = null!;
    public SceneObject hpPanel = null!, requirementsContainer = null!, rewardPanel = null!, rewardContainer = null!, routeContainer = null!;
    public RequirementsPanel requirementsPanel = null!;
    public Button interactButton = null!;
    public Template rewardTemplate = null!, routeButtonTemplate = null!;

    /// <summary>Runs when the player has decided to meet the ship and the panel is closed.</summary>
    public Action? interactAction { get; set; }

    /// <summary>Runs when the panel was closed in any other way.</summary>
    public Action? closeAction { get; set; }

    protected override GalaxyShipEntity Sample =>
        GalaxySceneController.Instance?.markerShipEntitiesDictionary.Values.FirstOrDefault() ?? base.Sample;

    private OvSystemMarker? Marker => Subject.Exists() ? Subject.ShipMarker?.systemMarker : null;

    public override void ShowMenu()
    {
        // Gone by the time of the click.
        if (Marker == null)
        {
            AlertController.ShowAlert("Oops".Translate(), "This ship has left.".Translate());
            Leave();
            return;
        }
        base.ShowMenu();
        Follow(() => (Marker, Subject.IsTravelling, Subject.IsWaitingForTravelCooldown), _ => UpdateUI());
        Follow(() => Marker is { } marker ? DeedAt(marker) : "", deed => interactButtonText.Value = deed.Translate().ToUpperInvariant());
        Follow(() => ExpressionHelper.EvaluateForPlayer(Marker?.RequirementString ?? ""),
            isWelcome => interactButton.Interactable = isWelcome);
        Follow(() => (int)(Marker?.ExpiryTimeRemaining ?? -1), ShowExpiry);
        Follow(() => Subject.IsTravelling && Marker is { } marker
            ? (int)(marker.OriginalStarSystemArrivalDate - My.Now).TotalSeconds : -1, ShowArrival);
    }

    public override void CloseMenu() => CloseMenu(closeAction);

    public void UpdateUI()
    {
        if (Marker is not { } marker) return;
        titleText!.Value = marker.Title.ToUpperInvariant();
        markerImage.SetPicture(marker.IconSprite);
        descriptionText.Value = MissionListSelection.DescriptionOf(marker).Translate();
        ShowStrength(marker);
        ShowJourney();
        ShowKind(marker);
        requirementsContainer.Active = !string.IsNullOrWhiteSpace(marker.RequirementString);
        if (requirementsContainer.Active)
            requirementsPanel.InitializeRequirementsDisplay(OvRequirementSet.ParseRequirementSets(marker.RequirementString));
        ShowRoute();
    }

    private void ShowStrength(OvSystemMarker marker)
    {
        bool hasPoints = marker.CompletionValueType == CompletionValueType.Hp;
        hpPanel.Active = hasPoints;
        hpText.Value = $"{"HP".Translate()}: {marker.CompletionValueRemaining}/{marker.CompletionOriginalValue}";
        hpBar.FillAmount = Ratio.Of(marker.CompletionValueRemaining, marker.CompletionOriginalValue);
        int ships = hasPoints ? marker.ShipIds.Count : marker.CompletionValueRemaining;
        shipQuantityText.Object.Active = ships > 1;
        shipQuantityText.Value = $"{"Fleet Size".Translate()}: {ships}";
    }

    private void ShowJourney()
    {
        string from = MarkedTitleOf(Subject.OriginStarSystemId);
        string to = MarkedTitleOf(Subject.DestinationStarSystemId);
        travelText.Value = !Subject.IsTravelling ? "Currently idle at {0}.".Translate(Subject.IsWaitingForTravelCooldown ? from : to)
            : from != to ? "Currently travelling from {0} to {1}.".Translate(from, to) : "Currently travelling to {0}.".Translate(to);
    }

    private void ShowKind(OvSystemMarker marker)
    {
        bool isMerchant = marker.MarkerType == MarkerType.MerchantShip;
        bool isFoe = marker.MarkerType == MarkerType.NPCShip;
        titleIcon.Object.Active = isMerchant || isFoe;
        if (titleIcon.Object.Active)
            titleIcon.SetPicture(SpriteManager.GetSpriteByKey(isMerchant ? "TraderMarker" : "CombatObjectiveMarker"));
        rewardPanel.Active = isFoe && marker.Rewards.Length > 0;
        if (rewardPanel.Active)
            rewardTemplate.Fill(rewardContainer, marker.Rewards,
                static (MarkerInfoReward cell, OvResourceGroup reward) => cell.InitializeReward(reward));
    }

    /// <summary>What the player can do about the ship from where they are.</summary>
    private static string DeedAt(OvSystemMarker marker) =>
        !marker.IsAtPlayer() ? "Intercept!" : marker.MarkerType == MarkerType.NPCShip ? "Engage" : "Visit";

    private void ShowRoute()
    {
        int here = Subject.IsWaitingForTravelCooldown ? Subject.OriginStarSystemId : Subject.NextStarSystemId;
        routeButtonTemplate.Fill(routeContainer, Subject.FullTravelPath.Index(),
            (MarkerInfoTravelRouteButton step, (int Place, int StarSystem) star) =>
            {
                step.link.Active = star.Place > 0;
                step.InitializeButton(GalaxyManager.TitleOf(star.StarSystem),
                    () => SystemLinkClicked(star.StarSystem), star.StarSystem == here);
            });
    }

    private void ShowExpiry(int seconds)
    {
        expiryTimerText.Object.Active = seconds <= LongestExpiry;
        expiryTimerText.Value = SharedManager.Instance.ConvertTimeToString(seconds);
        if (Marker is not { IsExpired: false }) HandleClose();
    }

    /// <summary>Whoever has arrived goes on some time: the server knows where.</summary>
    private void ShowArrival(int seconds)
    {
        arrivalTimerText.Object.Active = seconds >= 0;
        arrivalTimerText.Value = "Arriving in: {0}".Translate(SharedManager.Instance.ConvertTimeToString(seconds));
        if (seconds < 0) Subject.GetUpdatedMarkerDataFromServer();
    }

    private void InteractButtonClicked() => CloseMenu(interactAction);

    private void SystemLinkClicked(int starSystemId)
    {
        GalaxySceneView.Instance?.SystemTextLinkClicked(starSystemId);
        HandleClose();
    }

    private static string MarkedTitleOf(int starSystemId) => $"<color=yellow>{GalaxyManager.TitleOf(starSystemId)}</color>";
}
