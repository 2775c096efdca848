using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;

namespace Orvane.LocalServer;

/// <summary>
/// The server's clock ran ahead when the player was last here, and is right again. What was under way goes on where they left it: it would
/// stand still until the clock comes there once more.
/// </summary>
internal static class ClockRepair
{
    /// <summary>Clocks are set by a few seconds now and then.</summary>
    private static readonly TimeSpan usual = TimeSpan.FromMinutes(1);

    public static void Settle(Player player, DateTime lastSeen)
    {
        TimeSpan ahead = lastSeen - player.Now;
        if (ahead < usual || player.ShipIfAny == null) return;
        foreach (OvMainRoom room in player.All<OvMainRoom>())
        {
            room.ConstructionStartDate = Begun(room.ConstructionStartDate);
            room.ManufactureStartDate = Begun(room.ManufactureStartDate);
            player.Save(room);
        }
        foreach (OvResearch research in player.All<OvResearch>())
        {
            research.ResearchStartDate = Begun(research.ResearchStartDate);
            player.Save(research);
        }
        foreach (OvMainCharacter member in player.All<OvMainCharacter>())
        {
            member.DeploymentDate = Begun(member.DeploymentDate);
            member.TrainingEndDate = Due(member.TrainingEndDate);
            member.AvailableDate = Due(member.AvailableDate);
            player.Save(member);
        }
        foreach (UserFleetCollection print in player.All<UserFleetCollection>())
        {
            print.StartDate = Begun(print.StartDate);
            player.Save(print);
        }
        OvShip ship = player.Get<OvShip>();
        ship.UpdateDate = Begun(ship.UpdateDate);
        ship.UpgradeStartDate = Begun(ship.UpgradeStartDate);
        ship.OriginalStarSystemArrivalDate = Due(ship.OriginalStarSystemArrivalDate);
        player.Save(ship);
        player.Change(user =>
        {
            user.LastBoostDate = Begun(user.LastBoostDate);
            user.CooldownExpiryDate = Due(user.CooldownExpiryDate);
            user.BlockAuthAttemptsUntilDate = Due(user.BlockAuthAttemptsUntilDate);
        });
        foreach (OvSystemMarker marker in player.All<OvSystemMarker>())
        {
            marker.OriginalStarSystemArrivalDate = Due(marker.OriginalStarSystemArrivalDate);
            marker.TravelStartDate = Due(marker.TravelStartDate);
            marker.CompletionDate = Due(marker.CompletionDate);
            marker.ExpiryDate = Due(marker.ExpiryDate);
            player.Save(marker);
        }
        Sky.TurnBack(player);

        DateTime Begun(DateTime date) => date > player.Now ? Earlier(date - ahead, player.Now) : date;
        DateTime Due(DateTime date) => date > player.Now ? date - ahead : date;
    }

    private static DateTime Earlier(DateTime one, DateTime other) => one < other ? one : other;
}
