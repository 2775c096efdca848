/*
 * Opens a small menu over a travelling ship, with the price of hurrying for the player's own ship
 * or a lit path for another one. Both kinds of tap go through SelectShip, which first clears what
 * was chosen before; a ship at rest, or a journey that can't be steered, hands over to a star
 * instead. While the menu stands over a ship, that ship's countdown is hidden, and LeaveShip gives
 * it back. Close the menu through DeselectSelectionMenu, which also forgets the ship and puts out
 * the beams.
 */
using Orvane.Game.Galaxy.Effects;
using Orvane.Game.Galaxy.Map;
using Orvane.Game.Store;
using Orvane.Game.Visuals.Widgets.Followers;

namespace Orvane.Game.Galaxy.Display;

/// <summary>The small menu that follows a ship under way after a tap on it. At rest a ship leads to its star instead.</summary>
public sealed class ShipMenu : MapPart
{
    public SceneObject selectionMenuTravelPanel = null!, selectionMenuNPCPanel = null!;
    public SceneObject selectionMenuTravelRushButton = null!, selectionMenuTravelRushFreeButton = null!,
        selectionMenuTravelCancelButton = null!;
    public Text selectionMenuTravelRushText = null!;
    public Template gsMarkerTravelBeamPref = null!;

    private GalaxyShipEntity? currentSelectedShipEntity;

    /// <summary>
    /// Built at first use, because the template and the view's layer are not yet set when the
    /// component is constructed.
    /// </summary>
    private LitWay markerTravelBeams => field ??= new(gsMarkerTravelBeamPref, View.galaxyMapGameLayer);

    /// <summary>The journey can be hurried, or ended at the next star.</summary>
    public static bool CanSteer => CanStop || IsGoalKnown;

    /// <summary>Opens for the player's ship unless nothing can be done about its journey.</summary>
    public void PlayerShipSelected()
    {
        if (Map.playerShipEntity is not { } ship) return;
        // Runs before the check below, so that the former selection is cleared even if this tap
        // ends at a star.
        SelectShip(ship);
        if (!ship.IsTravelling || !CanSteer)
        {
            if (Map.systemNodeEntitiesDictionary.GetValueOrDefault(ship.DestinationStarSystemId) is { } node) View.SystemNodeClicked(node);
            return;
        }
        OpenSelectionMenu(ship, selectionMenuTravelPanel);
        selectionMenuTravelCancelButton.Active = CanStop;
        ShowPrice(Price);
    }

    /// <summary>A ship that travels by itself was tapped.</summary>
    public void NPCShipSelected(GalaxyShipEntity ship)
    {
        SelectShip(ship);
        if (ship.IsTravelling)
        {
            OpenSelectionMenu(ship, selectionMenuNPCPanel);
            CreateMarkerTravelBeamEffect(ship);
        }
        else if (ship.RestNode is { } node) View.SystemNodeClicked(node);
    }

    public void NPCShipArrivedAtDestination(GalaxyShipEntity ship)
    {
        // Compared by marker id, so the arrival of some other ship leaves the menu open.
        if (currentSelectedShipEntity?.shipMarkerId == ship.shipMarkerId) DeselectSelectionMenu();
    }

    public void DeselectSelectionMenu()
    {
        Object.Active = false;
        LeaveShip();
        DestroyMarkerTravelBeam();
    }

    /// <summary>The price falls while the menu is open.</summary>
    protected override void Start() => Follow(static () => Price, ShowPrice);

    /// <summary>
    /// Reckoned from the time left to the next star, not to the end of the whole way.
    /// </summary>
    private static int Price => Prices.GetSpeedUpCostWithConstructionTime(My.Ship.NextStarSystemTravelTimeRemaining);

    /// <summary>
    /// A next star of 0 or less means there is none to stop at. On a way to star 7 through star 5,
    /// next is 5 and the ship can stop; on the last leg next is 7, the goal itself, and it can't.
    /// </summary>
    private static bool CanStop => GalaxyManager.Instance.GetNextStarSystemTravelingTo() is > 0 and var next
        && next != My.Ship.DestinationStarSystemId;

    private static bool IsGoalKnown =>
        GalaxyManager.Instance.GetStarSystemExploredPercentage(My.Ship.DestinationStarSystemId) >= 100;

    private void ShowPrice(int price)
    {
        selectionMenuTravelRushText.Value = price.ToWholeString();
        // With a fully explored goal, a price of 12 shows the paid button, and a price of 0 shows
        // the free one if that feature is on. With an unexplored goal both stay hidden.
        selectionMenuTravelRushButton.Active = IsGoalKnown && price > 0;
        selectionMenuTravelRushFreeButton.Active = IsGoalKnown && price < 1 && FeatureManager.galaxyFreeRush;
    }

    private void SelectShip(GalaxyShipEntity ship)
    {
        View.HideGalaxyMissionPanelUI();
        View.SystemNodeDeselected();
        // Must come before the new ship is stored, since it gives the countdown back to the ship
        // still held in the field.
        LeaveShip();
        currentSelectedShipEntity = ship;
    }

    /// <summary>The menu stands where the ship's countdown is otherwise.</summary>
    private void LeaveShip()
    {
        // A ship that has arrived has no journey to count down, and one that has left the map
        // can't be told.
        if (currentSelectedShipEntity is { IsTravelling: true } ship && ship.Exists()) ship.ToggleNotification(true);
        currentSelectedShipEntity = null;
    }

    private void OpenSelectionMenu(GalaxyShipEntity ship, SceneObject panel)
    {
        SceneObject other = panel == selectionMenuTravelPanel ? selectionMenuNPCPanel : selectionMenuTravelPanel;
        // The click and the growing are for a menu that was closed or showed the other panel. From
        // one ship to another of the same kind it just moves over. Both states are read here,
        // before the lines below change them.
        if (!Object.Active || other.Active)
        {
            SoundManager.Click();
            Object.Active = true;
            Stage.Tweens.Value(Object, 0f, 1, 0.1f, SetSelectionMenuScale);
        }
        ship.ToggleNotification(false);
        Object.Get<FollowTargetUI>()!.target = ship.Object;
        panel.Active = true;
        other.Active = false;
    }

    private void CreateMarkerTravelBeamEffect(GalaxyShipEntity ship) => markerTravelBeams.Light(ship.FullTravelPath);
    private void DestroyMarkerTravelBeam() => markerTravelBeams.PutOut();
    private void SetSelectionMenuScale(float scale) => Box.Scale = new(scale);

    private void RushTravelClicked()
    {
        DeselectSelectionMenu();
        View.RushTravelRequested();
    }

    private void CancelTravelClicked()
    {
        DeselectSelectionMenu();
        View.StopAtNextStar();
    }

    private void InspectGalaxyMarkerClicked()
    {
        // No callback is passed, as no button here waits to be enabled again, unlike in the rows
        // of StarCard.
        if (currentSelectedShipEntity?.ShipMarker is { } marker) View.InspectMarker(marker.systemMarker, null);
    }
}
