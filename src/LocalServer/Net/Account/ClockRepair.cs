using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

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
        Mend<OvMainRoom>(room =>
        {
            room.ConstructionStartDate = Begun(room.ConstructionStartDate);
            room.ManufactureStartDate = Begun(room.ManufactureStartDate);
        });
        Mend<OvResearch>(research => research.ResearchStartDate = Begun(research.ResearchStartDate));
        Mend<OvMainCharacter>(member =>
        {
            member.DeploymentDate = Begun(member.DeploymentDate);
            member.TrainingEndDate = Due(member.TrainingEndDate);
            member.AvailableDate = Due(member.AvailableDate);
        });
        Mend<UserFleetCollection>(print => print.StartDate = Begun(print.StartDate));
        Mend<OvShip>(ship =>
        {
            ship.UpdateDate = Begun(ship.UpdateDate);
            ship.UpgradeStartDate = Begun(ship.UpgradeStartDate);
            ship.OriginalStarSystemArrivalDate = Due(ship.OriginalStarSystemArrivalDate);
        });
        Mend<OvUser>(user =>
        {
            user.LastBoostDate = Begun(user.LastBoostDate);
            user.UserSeason?.PurchaseVIPDate = Begun(user.UserSeason.PurchaseVIPDate);
            user.CooldownExpiryDate = Due(user.CooldownExpiryDate);
            user.BlockAuthAttemptsUntilDate = Due(user.BlockAuthAttemptsUntilDate);
            user.UpdateDate = Counted(user.UpdateDate);
            user.LastLoginDate = Counted(user.LastLoginDate);
            user.LastCatalogPurchaseDate = Counted(user.LastCatalogPurchaseDate);
            user.LastVipClaimDate = Counted(user.LastVipClaimDate);
            user.LastPurchaseDate = Counted(user.LastPurchaseDate);
            user.AllianceJoinDate = Begun(user.AllianceJoinDate);
        });
        Mend<LeftSeason>(page => page.UserSeason?.PurchaseVIPDate = Begun(page.UserSeason.PurchaseVIPDate));
        Mend<OvSale>(sale => sale.StatusDate = Begun(sale.StatusDate));
        Mend<LegendDay>(day => day.Date = Begun(day.Date));
        Mend<LastVisit>(visit => visit.Date = Begun(visit.Date));
        Mend<Loan>(loan => loan.Date = Begun(loan.Date));
        Mend<LiveSearch>(search => search.BeginDate = search.AskDate = Begun(search.AskDate));
        Mend<Demotion>(demotion => demotion.Date = Begun(demotion.Date));
        Mend<PlayersWheel>(wheel => wheel.FreeDate = Counted(wheel.FreeDate));
        Mend<LiveBalance>(balance => balance.SettledDate = Counted(balance.SettledDate));
        Mend<Campaign>(campaign => campaign.LastGiftDate = Counted(campaign.LastGiftDate));
        Mend<TaskRound>(round =>
        {
            if (round.Begin > player.Now.AddDays(1) && round.LeftDate < lastSeen) round.LeftDate = lastSeen;
        });
        Mend<Situation>(luck =>
        {
            if (luck.SituationCategory != SituationCategory.User) return;
            // Its end stays: the clock may be behind now, and a bottle isn't to lose hours by that.
            luck.FromDate = Begun(luck.FromDate);
            luck.ResetDate = Due(luck.ResetDate);
        });
        Mend<OvSystemMarker>(marker =>
        {
            marker.OriginalStarSystemArrivalDate = Due(marker.OriginalStarSystemArrivalDate);
            marker.TravelStartDate = Due(marker.TravelStartDate);
            // What was won before waits for as long as it should.
            if (!Sky.IsWon(marker) || marker.CompletionDate > player.Now) marker.ExpiryDate = Due(marker.ExpiryDate);
            marker.CompletionDate = Due(marker.CompletionDate);
            marker.LastUpdateDate = Begun(marker.LastUpdateDate);
        });
        Sky.TurnBack(player);
        // Others look at these, too.
        World world = player.World;
        int fleet = player.Get<OvUser>().AllianceId;
        Mend(task => FleetTasks.TurnBack(world, task), world.All<AllianceTask>(fleet));
        Mend(line => line.MessageDate = Begun(line.MessageDate), FleetNews.Of(world, fleet));
        Mend(recruit =>
        {
            // Whoever is on the way has the right date already, if another member came back before this one.
            if (recruit.JoinDate > player.Now.AddDays(Recruits.DaysUntilAllAreThere)) recruit.JoinDate = Due(recruit.JoinDate);
            recruit.RankDate = Begun(recruit.RankDate);
        }, world.Player(fleet).All<Recruit>());
        Mend(fight =>
        {
            fight.Begin = Begun(fight.Begin);
            fight.End = Begun(fight.End);
        }, world.All<ArenaFight>().Where(fight => fight.UserId == player.Id));

        void Mend<T>(Action<T> change, IEnumerable<T>? records = null) where T : OvObject, new()
        {
            foreach (T record in records ?? player.All<T>())
            {
                change(record);
                player.World.Save(record);
            }
        }

        DateTime Begun(DateTime date) => date > player.Now ? Earlier(date - ahead, player.Now) : date;
        DateTime Due(DateTime date) => date > player.Now ? date - ahead : date;

        // What each day brings has come for that day. One is held back for it, not all until then.
        DateTime Counted(DateTime date) => Earlier(date, player.Now.AddDays(1));
    }

    private static DateTime Earlier(DateTime one, DateTime other) => one < other ? one : other;
}
