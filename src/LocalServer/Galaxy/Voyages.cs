using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Galaxy;
using Orvane.Model.Rules.Missions;

namespace Orvane.LocalServer;

/// <summary>Where ships are on the galaxy map, and how well their captains know it.</summary>
internal static class Voyages
{
    private const int FirstStar = 1;

    /// <summary>
    /// A new ship has just arrived at the first star. By the time its captain looks at a map, they know their way around there.
    /// </summary>
    public static void Arrive(Player player, OvShip ship)
    {
        ship.OriginStarSystemId = ship.OriginNextStarSystemId = FirstStar;
        ship.FromStarSystemId = ship.NextStarSystemId = ship.DestinationStarSystemId = FirstStar;
        ship.OriginalStarSystemArrivalDate = player.Now;
        player.Save(ship);
        if (player.All<OvUserStarSystem>().Count == 0) player.Save(player.Knowledge(FirstStar));
    }

    /// <summary>The star system where the ship lies; null while it travels.</summary>
    public static int? Berth(this Player player)
    {
        using Player.Scope rules = player.Rules();
        return player.Get<OvShip>().Berth;
    }

    /// <summary>Refuses when the player's ship isn't where the marker is now.</summary>
    public static void Meet(this Player player, OvSystemMarker marker)
    {
        marker = marker.Copy();
        marker.RecalculateFromStarSystemId();
        if (player.Berth() != marker.NextStarSystemId) throw new Refusal("Your ship has to be there.");
    }

    /// <summary>Refuses when the player's ship isn't where the mission is told, or they don't know the place well enough.</summary>
    public static void Reach(this Player player, MissionDesign mission)
    {
        if (!MissionOffers.IsThere(mission, player.Get<OvShip>())) throw new Refusal("Your ship has to be there.");
        if (!MissionOffers.IsExplored(mission)) throw new Refusal("You have to explore more of this star system first.");
    }

    /// <summary>What the player knows of a star system; a new record when that is nothing.</summary>
    public static OvUserStarSystem Knowledge(this Player player, int starSystemId) =>
        player.All<OvUserStarSystem>().Find(system => system.StarSystemId == starSystemId)
        ?? new() { UserId = player.Id, StarSystemId = starSystemId };

    /// <summary>In percent, with what was explored since the ship arrived. Only departures and hurry write that down.</summary>
    public static int Explored(this Player player, int starSystemId)
    {
        using Player.Scope rules = player.Rules();
        return (int)Exploration.PercentageOf(starSystemId);
    }
}
