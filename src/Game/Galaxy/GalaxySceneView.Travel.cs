using Orvane.Game.Galaxy.Effects;
using Orvane.Game.Galaxy.Map;
using Orvane.Game.Store;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Galaxy;

/// <summary>Setting off, hurrying, turning back, and what exploring brings.</summary>
public sealed partial class GalaxySceneView
{
    private const float TipPause = 1;

    public SceneObject galaxyMapGameLayer = null!;
    public Template gsPlayerTravelBeamPref = null!;

    /// <summary>The rest of an exploration has been paid for, and the server hasn't answered yet.</summary>
    public bool IsExplorationRushed { get; private set; }

    private LitWay playerTravelBeams => field ??= new(gsPlayerTravelBeamPref, galaxyMapGameLayer);

    public void SystemTravelButtonClicked()
    {
        if (!My.Ship.IsTraveling || ChosenStar is { } node && node.systemNode.Id != My.Ship.DestinationStarSystemId)
            StartRequestToTravel();
        else RushTravelRequested();
    }

    /// <summary>Sets off for the chosen star.</summary>
    public void StartRequestToTravel()
    {
        if (ChosenStar is { } node) TravelTo(node);
    }

    private void TravelTo(SystemNodeEntity node)
    {
        if (!CheckSystemRequirement(node))
        {
            ShowRequirements(node);
            return;
        }
        if (Map.playerShipEntity?.ShipMarker is { } sign) sign.node?.UnattachObject(sign);
        Depart(node, "Initiating travel...");
        HideGalaxyMissionPanelUI();
        SystemNodeDeselected();
        Map.playerShipEntity?.ShipMarker?.Object.Active = false;
    }

    /// <summary>The answer to a wish to travel.</summary>
    public void StartTravel(Outcome ended, SystemNodeEntity node)
    {
        if (Failed(ended) || Map.playerShipEntity is not { } ship) return;
        ship.Object.Alpha = 1;
        ship.SetPath(node.systemNode.Id);
        ship.RefreshLinkStates();
        ship.UpdateUI();
        ship.UpdatePosition();
        ship.StartTravelTimer();
        SafeSelectSystemNodeEntityy();
        // The tip that led to this button has to go first.
        Object.After(TipPause, static () => TutorialManager.Instance.ShowTip(TutorialTip.FirstTravelStarting));
        Sounds.PlaySound("engine.ogg");
    }

    /// <summary>Shows the destination when the ship arrives. Lit is the way there, or to the chosen star.</summary>
    private void FollowJourney(Component display)
    {
        bool wasTravelling = Map.playerShipEntity is { IsTravelling: true };
        display.Follow(static () => Map.playerShipEntity is { IsTravelling: true }, isTravelling =>
        {
            if (wasTravelling && !isTravelling) SafeSelectSystemNodeEntityy();
            wasTravelling = isTravelling;
        });
        display.Follow(() => (Journey: Map.playerShipEntity is { IsTravelling: true } ship ? ship.currentPath : null,
            Here: My.Ship.DestinationStarSystemId, ChosenStar), way =>
            playerTravelBeams.Light(way switch
            {
                { Journey: { } journey } => journey.Path,
                { ChosenStar: { } node } => [.. My.Ship.WayBetween(way.Here, node.systemNode.Id).Select(static star => star.SystemId)],
                _ => [],
            }));
    }

    public void RushTravelRequested() =>
        Hurry(static () => My.Ship.NextStarSystemTravelTimeRemaining, "Rush Travel".Translate(),
            static price => "Speed up travel for {0} {1}?".Translate(price.quantity, price.GetRewardName()), () =>
            {
                Sounds.PlaySound("warp_transition.ogg");
                GalaxyManager.Instance.SpeedUpTravelling(SimpleManager.ReloadAfter);
                Map.RushTravel();
            });

    /// <summary>Ends the journey at the next star.</summary>
    public void StopAtNextStar()
    {
        My.Ship.RecalculateFromStarSystemId();
        if (Map.systemNodeEntitiesDictionary.GetValueOrDefault(My.Ship.NextStarSystemId) is { } node) Depart(node, "Cancelling travel...");
    }

    public void RushExplorationClicked()
    {
        int here = My.Ship.DestinationStarSystemId;
        SoundManager.Click();
        if (IsExplorationRushed || GalaxyManager.Instance.GetUserStarSystemByStarSystemId(here) is not { } system) return;
        Hurry(() => GalaxyManager.Instance.GetStarSystemExplorationTimeRemaining(here), "Rush Exploration".Translate(),
            static price => "Speed up exploration for {0} {1}?".Translate(price.quantity, price.GetRewardName()), () =>
            {
                Sounds.PlaySound("warp_cooldown.ogg");
                IsExplorationRushed = true;
                GalaxyManager.Instance.SpeedUpExploring(system.UserStarSystemId, ended =>
                {
                    IsExplorationRushed = false;
                    SimpleManager.ReloadAfter(ended);
                });
            });
    }

    private void Depart(SystemNodeEntity node, string message) =>
        GalaxyManager.Instance.GoToSystem(node.systemNode.Id,
            this.WaitForAnswer(ended => StartTravel(ended, node), message.Translate()));

    /// <summary>
    /// Takes the price for the end of a wait. Whoever pays nothing hears of it. When the server refuses, the game begins anew with what
    /// is true, also for those who have left the map by then: otherwise they would miss what they haven't paid.
    /// </summary>
    private static void Hurry(Func<double> left, string title, Func<OvResourceGroup, string> question, Action pay,
        Action? declined = null) =>
        new RushOffer(left, question).Ask(title, price =>
        {
            My.Purse.Ridudiv -= price.quantity;
            pay();
        }, declined);

    /// <summary>The player hears why.</summary>
    private static bool Failed(Outcome ended)
    {
        AlertController.ShowFailure(ended);
        return !ended.Succeeded;
    }
}
