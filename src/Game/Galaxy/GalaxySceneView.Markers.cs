/*
 * Handles clicks on signs and ships: meeting, fighting, trading, collecting and rushing. Each
 * action first checks that the marker is still there, then whether the player can reach it or is
 * beside it, and only then acts. The errorAction that is passed along is called after success as
 * well as failure, so it serves as the caller's sign that the attempt is over.
 */
using Orvane.Game.Adventure.Missions;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Galaxy.Encounters;
using Orvane.Game.Galaxy.Map;
using Orvane.Game.Startup.Files;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Galaxy;

/// <summary>What the player does about the things at the stars.</summary>
public sealed partial class GalaxySceneView
{
    public void SystemMarkerClicked(GalaxyMarkerEntity markerEntity)
    {
        OvSystemMarker marker = markerEntity.systemMarker;
        // The mission is done but its sign still stands, so the marker is checked again. The click
        // goes on without waiting for the answer.
        if (marker.MarkerType == MarkerType.MissionObjective
            && My.User.CompletedMissionDesignIds.Contains(marker.MissionDesignId) && !marker.IsFakeMarker)
            GalaxyManager.Instance.CheckMarker(marker.StarSystemMarkerId,
                this.WhileHere<List<OvSystemMarker>>(static ended => Failed(ended)));
        // With origin 4, next 7 and destination 9, a ship waiting for its cooldown leads to 4 and
        // one past it to 7. Where next is 0 the destination, 9, is taken.
        bool isRestingShip = marker is { IsGalaxyShipMarker: true, IsCompleted: false };
        // Signs of missions stand still and tell nothing of a way.
        int place = isRestingShip && marker.IsWaitingForTravelCooldown ? marker.OriginStarSystemId
            : marker.NextStarSystemId != 0 ? marker.NextStarSystemId : marker.DestinationStarSystemId;
        if (isRestingShip) InspectMarker(marker, null);
        // A ship's star is chosen only if the player has a way there; other signs choose their
        // star regardless.
        if (Map.systemNodeEntitiesDictionary.GetValueOrDefault(place) is { } node
            && (!isRestingShip || My.Ship.HasValidPathToStarSystem(place)))
            SystemNodeClicked(node);
    }

    /// <summary>Tells who a ship is, and lets the player meet it.</summary>
    public void InspectMarker(OvSystemMarker marker, Action? errorAction)
    {
        SoundManager.Click();
        if (ShipOf(marker) is not { } ship)
        {
            TellGone(marker, errorAction);
            return;
        }
        // No card means nobody will call closeAction later, so the caller is told at once.
        if (MarkerInfoMenuPanel.Open(ship) is not { } card)
        {
            errorAction?.Invoke();
            return;
        }
        card.interactAction = () => InterceptMarker(marker, errorAction);
        card.closeAction = errorAction;
    }

    /// <summary>Trades with a merchant and fights everybody else. Whoever isn't there yet is shown the star, to travel there.</summary>
    public void InterceptMarker(OvSystemMarker marker, Action? errorAction = null)
    {
        // Brings the ship's place up to date before NextStarSystemId is read.
        marker.RecalculateFromStarSystemId();
        if (Map.systemNodeEntitiesDictionary.GetValueOrDefault(marker.NextStarSystemId) is not { } node
            || marker.IsGalaxyShipMarker && ShipOf(marker) == null)
        {
            TellGone(marker, errorAction);
            return;
        }
        if (!My.Ship.HasValidPathToStarSystem(node.systemNode.Id)) Refuse(node);
        else if (!marker.IsAtPlayer())
        {
            // Choosing the same star again would tell the player nothing, so a completed marker
            // there gets an explanation instead.
            if (marker.IsCompleted && ChosenStar == node)
                AlertController.ShowAlert("You are too far away".Translate(),
                    "Travel to {0} first.".Translate(node.systemNode.Name), isError: true);
            else SystemNodeSelected(node);
        }
        else if (marker.MarkerType == MarkerType.NPCShip) HullCheck.Then(() => Attack(marker));
        else if (marker.MarkerType == MarkerType.MerchantShip) GalaxyMerchantMenuPanel.Open(ShipOf(marker)!);
        // Reached from every branch above, also when a fight or a trade has begun.
        errorAction?.Invoke();
    }

    /// <summary>Takes what waits at a marker, after a look at the stores.</summary>
    public void CollectMarker(OvSystemMarker marker, Action? errorAction)
    {
        if (!marker.IsOnMap())
        {
            TellGone(marker, errorAction);
            return;
        }
        // From afar nothing is collected; InterceptMarker refuses or shows the star instead.
        if (!marker.IsAtPlayer())
        {
            InterceptMarker(marker, errorAction);
            return;
        }
        // Three outcomes: refused altogether, taken only after the player agrees to lose a part,
        // or taken at once.
        if (RewardHelper.Refuses(marker.Rewards, out bool isPartly, out HashSet<int> files)) errorAction?.Invoke();
        else if (isPartly) RewardHelper.AskToLoseSome(Collect, errorAction);
        else Collect();

        // The download's result is ignored, so the marker is collected even if pictures are
        // missing.
        void Collect() => AlertController.StartAssetDownload(files, endAction: _ =>
            GalaxyManager.Instance.CollectMarker(marker.StarSystemMarkerId, this.WhileHere<List<OvSystemMarker>>(ended =>
            {
                errorAction?.Invoke();
                MarkerCollected(ended);
            })));
    }

    /// <summary>Ends the work at a marker now.</summary>
    public void RushMarker(OvSystemMarker marker, Action? cancelAction)
    {
        if (!marker.IsOnMap())
        {
            TellGone(marker, cancelAction);
            return;
        }
        string name = marker.Title;
        string gain = marker.Rewards.Length == 0 ? ""
            : "\n" + "Waiting for you there: {0}".Translate(string.Join(", ", marker.Rewards.Select(static reward => reward.GetCountedName("yellow"))));
        // The time is passed as a function, so that it can be read again while the question is
        // open.
        Hurry(() => marker.CompletionTimeRemaining, "Rush {0}".Translate(name),
            price => "Speed up {0} for {1} {2}?".Translate(name, price.quantity, price.GetRewardName()) + gain, () =>
            {
                selectionMenu.DeselectSelectionMenu();
                GalaxyManager.Instance.SpeedUpMining(marker.StarSystemMarkerId, static ended => SimpleManager.ReloadAfter(ended));
            }, cancelAction);
    }

    /// <summary>
    /// A ship may still be listed after its entity has gone, so being listed isn't enough.
    /// </summary>
    private static GalaxyShipEntity? ShipOf(OvSystemMarker marker) =>
        Map.markerShipEntitiesDictionary.GetValueOrDefault(marker.StarSystemMarkerId) is { } ship && ship.Exists() ? ship : null;

    /// <summary>The marker's time was over before the player clicked.</summary>
    private static void TellGone(OvSystemMarker marker, Action? errorAction)
    {
        AlertController.ShowAlert(marker.Title, "That isn't there any more.".Translate());
        errorAction?.Invoke();
    }

    private void MarkerCollected(Outcome<List<OvSystemMarker>> ended)
    {
        if (Failed(ended)) return;
        // Only markers that came back as collected count. If none did, the text is empty and no
        // alert appears, but the mission panel is still refreshed.
        IEnumerable<string> received = ended.Value!.Where(static marker => marker.IsCollected).SelectMany(static marker => marker.Rewards)
            .Select(static reward =>
                $"<color=lime>{reward.GetRewardName()}</color> x<color=yellow>{reward.quantity.ToWholeString()}</color>");
        if (string.Join('\n', received) is { Length: > 0 } text) AlertController.ShowAlert("You have received:".Translate(), text);
        RefreshMissionPanel();
    }

    /// <summary>
    /// Shares BeginSearch with matches between players but raises no search cost. The marker's id
    /// in the plan tells whom the fight is with.
    /// </summary>
    private void Attack(OvSystemMarker marker) =>
        BeginSearch(new() { battleType = BattleType.PVE, battleMarkerId = marker.StarSystemMarkerId });
}
