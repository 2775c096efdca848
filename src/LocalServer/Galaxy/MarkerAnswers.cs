using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What waits at the stars: work, prey, trade, and what explorers find.</summary>
internal static class MarkerAnswers
{
    private const string Marker = "starSystemMarkerId clientDateTime accessToken key";

    [Serves("/GalaxyService/ListStarSystemMarkers")]
    private static Reply List(Player player) => new Reply().With("StarSystemMarkers", player.All<OvSystemMarker>());

    [Serves("/GalaxyService/ListUserMarkers2")]
    private static Reply ListOwn(Player player) => new Reply().With("UserMarkers", player.All<UserMarker>());

    /// <summary>The ship has gone on by itself before anybody looks.</summary>
    [Serves("/GalaxyService/UpdateMarkerMovement", Checksum = Marker)]
    private static Reply Follow(Player player, int starSystemMarkerId)
    {
        OvSystemMarker marker = player.Get<OvSystemMarker>(starSystemMarkerId);
        // Also when it had to stay: otherwise the game asks again at once.
        marker.LastUpdateDate = player.Now;
        return new(player.Save(marker));
    }

    [Serves("/GalaxyService/CollectMarker2", Checksum = Marker)]
    private static Reply Collect(Player player, int starSystemMarkerId)
    {
        OvSystemMarker marker = player.Get<OvSystemMarker>(starSystemMarkerId);
        if (!marker.IsCompleted || marker.IsCollectedLocal) throw new Refusal("There is nothing to collect here yet.");
        player.Meet(marker);
        marker.IsCollectedLocal = true;
        player.Delete(marker);
        // The game lists what has come aboard.
        OvSystemMarker told = marker.Copy();
        told.RewardString = OvResourceGroup.Write(marker.Rewards.Where(player.HasPlaceFor));
        // Without a place for any of it, all of it stays there.
        return new(GiveRewards(player, marker.Rewards, told.RewardString.Length > 0 ? Rest.Left : Rest.Refused).Prepend(told));
    }

    [Serves("/GalaxyService/SpeedUpMining", Checksum = Marker)]
    private static Reply Hurry(Player player, int starSystemMarkerId)
    {
        OvSystemMarker marker = player.Get<OvSystemMarker>(starSystemMarkerId);
        if (marker.MarkerType != MarkerType.Mining) throw new Refusal("There is nothing to hurry here.");
        if (marker.IsCompleted) return new(marker);
        player.PayForTime((marker.CompletionDate - player.Now).TotalSeconds);
        Sky.Complete(player, marker);
        return new(marker);
    }

    /// <summary>The sign of a mission that the player has done meanwhile.</summary>
    [Serves("/GalaxyService/CheckMarker", Checksum = Marker)]
    private static Reply Check(Player player, int starSystemMarkerId)
    {
        OvSystemMarker marker = player.Get<OvSystemMarker>(starSystemMarkerId);
        if (!player.Get<OvUser>().CompletedMissionDesignIds.Contains(marker.MissionDesignId))
            throw new Refusal("This mission isn't done yet.");
        if (!marker.IsCompleted) Sky.Complete(player, marker);
        return new(marker);
    }

    /// <summary>
    /// Price and goods are those of the marker: what the game says is only compared with them. Whoever has met the merchant may go on
    /// buying while they sail, and rest at the next star.
    /// </summary>
    [Serves("/GalaxyService/PurchaseFromMarker3")]
    private static Reply Buy(Player player, int starSystemMarkerId, int argument, bool ridudivConversion, string purchaseItemString = "")
    {
        OvSystemMarker marker = player.Get<OvSystemMarker>(starSystemMarkerId);
        if (marker.MarkerType != MarkerType.MerchantShip || marker.IsExpired) throw new Refusal("The merchant has left.");
        int here = marker.OriginStarSystemId;
        if (player.Berth() is not { } berth || berth != here && !player.Lookups.MarkerWays.From(here).Contains(berth))
            throw new Refusal("Your ship has to be there.");
        OvResourceGroup[] goods = marker.Rewards, prices = marker.Costs;
        if (argument < 0 || argument >= Math.Min(goods.Length, prices.Length)) throw new Refusal("The merchant doesn't have that.");
        OvResourceGroup offer = goods[argument];
        OvResourceGroup price = prices[argument];
        if (purchaseItemString.Length > 0 && !offer.IsSameAs(OvResourceGroup.ParseRewardStrings(purchaseItemString)))
            throw new Refusal("The merchant has something else today.");
        if (marker.IsMerchantSaleIndexPurchased(1 << argument)) throw new Refusal("You have bought this already.");
        if (marker.IsForMembers(argument) && !player.Get<OvUser>().IsVIP)
            throw new Refusal("This offer is for members.");
        player.ExpectLimit(offer);
        List<OvObject> changed = player.Pay(price, ridudivConversion);
        marker.ServerPurchaseFlags |= 1 << argument;
        marker.LastUpdateDate = player.Now;
        player.Save(marker);
        changed.Add(player.Receive(offer, Rest.Comes));
        return new(changed.Prepend(marker).Append(player.Get<OvUser>()).Distinct());
    }

    [Serves("/MissionService/CollectExplorationReward", Checksum = "clientDateTime missionDesignId accessToken key")]
    private static Reply Find(Player player, int missionDesignId)
    {
        MissionDesign mission = player.World.Get<MissionDesign>(missionDesignId);
        if (mission.MissionType != MissionDesignType.Exploration || mission.MissionEvents is not [var found, ..])
            throw new Refusal("There is nothing to find here.");
        player.Reach(mission);
        if (!MissionOffers.Fits(mission, player.Ship.ShipDesign!.ShipLevel) || !player.Meets(mission.Condition))
            throw new Refusal("Your ship isn't ready for this.");
        if (player.Get<OvUser>().CompletedMissionDesignIds.Contains(missionDesignId)) throw new Refusal("You have found this already.");
        player.Change(user =>
        {
            user.CompletedMissionDesignIds = [.. user.CompletedMissionDesignIds, missionDesignId];
            user.CompletedMissionEventIds = [.. user.CompletedMissionEventIds.Union([found.MissionEventId])];
        });
        return new(GiveRewards(player, found.RewardItems,
            Rest.Waits($"\"{mission.MissionTitle}\": your ship had no place for this.")).Prepend(found));
    }

    /// <summary>The records that a reply tells of. What the account alone has gained nobody lists.</summary>
    private static OvObject[] GiveRewards(Player player, IEnumerable<OvResourceGroup> rewards, Rest rest) =>
        [.. player.ReceiveAll(rewards, rest).Distinct().Where(static record => record is not OvUser)];

    private static bool IsSameAs(this OvResourceGroup offer, OvResourceGroup[] named) => named is [var one]
        && (one.resourceType, one.resourceId, one.quantity) == (offer.resourceType, offer.resourceId, offer.quantity);
}
