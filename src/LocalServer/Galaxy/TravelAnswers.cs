using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Galaxy;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Journeys between the stars, and what is seen at their end.</summary>
internal static class TravelAnswers
{
    /// <summary>Also turns a ship back that is on its way: it flies on to the next star at least.</summary>
    [Serves("/GalaxyService/GoTo", Checksum = "clientDateTime starSystemId accessToken key")]
    private static Reply Travel(Player player, int starSystemId)
    {
        OvShip ship = player.Get<OvShip>();
        if (player.Berth() == starSystemId) throw new Refusal("You are there already.");
        bool isSettingOut = player.Berth() != null;
        OvUserStarSystem left = player.Knowledge(ship.DestinationStarSystemId);
        int explored = player.Explored(left.StarSystemId);
        if (!ship.HeadFor(starSystemId, player.Now))
            throw new Refusal("There is no way to this star system yet. Please explore the ones before it.");
        // From now on nobody is there to see more.
        left.ExplorationPercentage = explored;
        player.Save(left);
        player.Save(ship);
        if (isSettingOut) TaskBook.Count(player, ObjectiveType.TravelSystemCount);
        player.Save(player.Knowledge(starSystemId));
        return new();
    }

    [Serves("/GalaxyService/SpeedUpTravelling", Checksum = "clientDateTime accessToken key")]
    private static Reply Arrive(Player player)
    {
        OvShip ship = player.Get<OvShip>();
        if (player.Berth() != null) return new();
        player.PayForTime((ship.OriginalStarSystemArrivalDate - player.Now).TotalSeconds);
        ship.FromStarSystemId = ship.NextStarSystemId = ship.DestinationStarSystemId;
        ship.OriginalStarSystemArrivalDate = player.Now;
        player.Save(ship);
        return new();
    }

    [Serves("/GalaxyService/SpeedUpExploring", Checksum = "userStarSystemId clientDateTime accessToken key")]
    private static Reply Explore(Player player, int userStarSystemId)
    {
        OvUserStarSystem system = player.Get<OvUserStarSystem>(userStarSystemId);
        if (player.Berth() != system.StarSystemId) throw new Refusal("Your ship has to be there.");
        player.PayForTime(Exploration.Remaining(system, system.StarSystemDesign?.ExplorationDuration ?? 0, player.Ship, player.Now));
        system.ExplorationPercentage = 100;
        return new(player.Save(system));
    }
}
