using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Whoever beats another fleet's starbase brings their own a part of what its pantries gather in a day. After that it has some hours of
/// quiet.
/// </summary>
internal static class RaidLoot
{
    private const int LeastSupplies = 100;

    /// <summary>
    /// With its hours of quiet a starbase keeps a part of each day, however many raid it. Neighbors come while nobody is there to do
    /// anything about it.
    /// </summary>
    private const double ShareOfDay = 0.25, ShareOfNeighbor = 0.05;

    private static readonly TimeSpan quiet = TimeSpan.FromHours(8);

    /// <summary>What can be won is known before the battle: nothing for a fleet that has no place for it.</summary>
    public static void Set(Player raider, OvBattle battle, Fighter starbase)
    {
        if (FleetStores.HasPlaceForSupplies(raider.World, raider.Get<OvUser>().AllianceId)) Set(battle, starbase, ShareOfDay);
    }

    public static void SetForNeighbor(OvBattle battle, Fighter starbase) => Set(battle, starbase, ShareOfNeighbor);

    private static void Set(OvBattle battle, Fighter starbase, double share)
    {
        double gathered = starbase.Ship.Rooms.Where(static room => room.RoomDesign is { RoomType: RoomType.Supply })
            .Sum(static room => room.RoomDesign!.ManufactureRate * TimeSpan.SecondsPerDay);
        int supplies = Math.Max(LeastSupplies, (int)Math.Round(gathered * share));
        battle.AttackerWinRewardsString = battle.AttackerBaseWinRewardsString = Stakes.Entries((CurrencyType.Supply, supplies));
    }

    public static void Book(Player raider, OvBattle battle)
    {
        int won = battle.AttackerWinSupplyResult;
        if (won < 1) return;
        bool comesHome = GivingAnswers.MaySupply(raider);
        // Whoever has left their fleet meanwhile brings them to the next one.
        raider.Receive(new(CurrencyType.Supply, won), Rest.Comes);
        if (comesHome) FleetNews.TellOfGift(raider, "{0} has beaten the starbase {1} and brings home {2} supplies.", battle.DefendingShipName, won);
    }

    /// <summary>
    /// What the raid means for those whose starbase it was; its Starlog shows it. The stores of neighbors in the tables are full again by
    /// the next day, but they have their hours of quiet, too.
    /// </summary>
    public static void Defend(World world, OvBattle battle)
    {
        bool isLost = battle.OutcomeType == OutcomeType.AttackerWon;
        if (world.Find<OvUser>(battle.DefendingUserId) is not { UserType: UserType.UserTypeAlliance } starbase)
        {
            // A founded fleet may have disbanded meanwhile.
            if (!isLost || battle.DefendingOvUser is not { AllianceId: not 0 and var neighbors }
                || world.Tables.Find<Fleet>(neighbors) == null) return;
            Treasury stores = FleetStores.Of(world, neighbors);
            stores.ImmunityDate = battle.BattleEndDate + quiet;
            world.Save(stores);
            return;
        }
        Player keeper = world.Player(starbase.Id);
        int lost = isLost ? Math.Min(starbase.Credits, battle.AttackerWinSupplyResult) : 0;
        OvAlliance fleet = FleetStores.OwnerOf(keeper);
        if (isLost)
        {
            keeper.Change(user => user.Credits -= lost);
            battle.DefenderLoseRewardsString = Stakes.Entries((CurrencyType.Supply, lost));
            world.Save(battle);
            fleet.ImmunityDate = battle.BattleEndDate + quiet;
            world.Save(fleet);
        }
        string raider = battle.AttackingOvUser?.Name ?? battle.AttackingShipName;
        FleetNews.Say(world, fleet.AllianceId, starbase, ActivityType.None, lost > 0
            ? $"{raider} has beaten our starbase and taken {lost} supplies."
            : isLost ? $"{raider} has beaten our starbase." : (FormattableString)$"{raider} has attacked our starbase. It stood its ground.",
            battle.BattleEndDate);
        Booking.Defend(keeper, battle, counts: false);
    }
}
