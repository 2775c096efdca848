using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Ship;

namespace Orvane.Model.Rules.Galaxy;

/// <summary>How well a player knows a star system. It grows while the player's ship stays there.</summary>
public static class Exploration
{
    /// <summary>How much of a star system the player knows, in percent.</summary>
    /// <param name="system">What is known so far; a system that was never visited is unknown.</param>
    /// <param name="duration">Seconds for all of it.</param>
    public static double Percentage(OvUserStarSystem? system, int duration, OvShip? ship, DateTime now)
    {
        if (system == null) return 0;
        int known = system.ExplorationPercentage;
        if (ship?.DestinationStarSystemId != system.StarSystemId || known >= 100) return known;
        if (duration < 1) return 100;
        int left = duration - (int)(known / 100.0 * duration);
        return known + ((100 - known) * Math.Clamp((now - ship.NextStarSystemArrivalDate).TotalSeconds / left, 0, 1));
    }

    /// <summary>Seconds until all of the system is known. Below 0 since it is, 0 for a system that was never visited.</summary>
    public static double Remaining(OvUserStarSystem? system, int duration, OvShip? ship, DateTime now)
    {
        if (system == null) return 0;
        double left = duration - (int)(system.ExplorationPercentage / 100.0 * duration);
        if (ship?.DestinationStarSystemId != system.StarSystemId) return left;
        return duration > 0 ? left - (now - ship.NextStarSystemArrivalDate).TotalSeconds : 0;
    }

    /// <summary>What the player knows of a star system now.</summary>
    public static double PercentageOf(int starSystemId)
    {
        OvUserStarSystem? known = Lookups.Current.ListOf<OvUserStarSystem>().FirstOrDefault(system => system.StarSystemId == starSystemId);
        return Percentage(known, known?.StarSystemDesign?.ExplorationDuration ?? 0, Lookups.Current.PlayerShip,
            Lookups.Current.CurrentTime);
    }

    /// <summary>All that the player knows, in whole percent.</summary>
    public static Dictionary<int, int> Percentages(IEnumerable<OvUserStarSystem> systems, OvShip? ship, DateTime now)
    {
        Dictionary<int, int> known = [];
        foreach (OvUserStarSystem system in systems)
            known.TryAdd(system.StarSystemId, (int)Percentage(system, system.StarSystemDesign?.ExplorationDuration ?? 0, ship, now));
        return known;
    }
}
