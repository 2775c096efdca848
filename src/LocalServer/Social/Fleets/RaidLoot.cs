using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Whoever beats another fleet's starbase brings their own some of its supplies. After that it has some hours of quiet.</summary>
internal static class RaidLoot
{
    private const int Supplies = 100;

    private static readonly TimeSpan quiet = TimeSpan.FromHours(8);

    /// <summary>What can be won is known before the battle: nothing for a fleet that has no place for it.</summary>
    public static void Set(Player raider, OvBattle battle)
    {
        if (FleetStores.HasPlaceForSupplies(raider.World, raider.Get<OvUser>().AllianceId))
            battle.AttackerWinRewardsString = battle.AttackerBaseWinRewardsString = Stakes.Entries((CurrencyType.Supply, Supplies));
    }

    public static void Book(Player raider, OvBattle battle)
    {
        World world = raider.World;
        int won = battle.AttackerWinSupplyResult;
        if (won > 0)
        {
            bool comesHome = GivingAnswers.MaySupply(raider);
            // Whoever has left their fleet meanwhile brings them to the next one.
            raider.Receive(new(CurrencyType.Supply, won), Rest.Comes);
            if (comesHome) FleetNews.TellOfGift(raider, "{0} has beaten the starbase {1} and brings home {2} supplies.", battle.DefendingShipName, won);
        }
        // Those of neighbors are full again by the next day.
        if (world.Find<OvUser>(battle.DefendingUserId) is not { UserType: UserType.UserTypeAlliance } starbase) return;
        Player keeper = world.Player(starbase.Id);
        int lost = Math.Min(starbase.Credits, won);
        OvUser robbed = keeper.Change(user => user.Credits -= lost);
        battle.DefenderLoseRewardsString = Stakes.Entries((CurrencyType.Supply, lost));
        raider.Save(battle);
        OvAlliance fleet = FleetStores.OwnerOf(keeper);
        FleetNews.Tell(world, fleet.AllianceId, robbed, new()
        {
            MessageString = keeper.Say(lost > 0 ? "{0} has beaten our starbase and taken {1} supplies." : "{0} has beaten our starbase.",
                raider.Get<OvUser>().Name, lost),
        });
        fleet.ImmunityDate = world.CurrentTime + quiet;
        world.Save(fleet);
    }
}
