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

    /// <summary>What can be won is known before the battle.</summary>
    public static void Set(OvBattle battle) =>
        battle.AttackerWinRewardsString = battle.AttackerBaseWinRewardsString = Stakes.Entries((CurrencyType.Supply, Supplies));

    public static void Book(Player raider, OvBattle battle)
    {
        // Whoever has left their fleet meanwhile has nobody to bring them to.
        if (GivingAnswers.MayGive(raider)) GivingAnswers.Supply(raider, Supplies);
        World world = raider.World;
        // Those of neighbors are full again by the next day.
        if (world.Find<OvUser>(battle.DefendingUserId) is not { UserType: UserType.UserTypeAlliance } starbase) return;
        Player keeper = world.Player(starbase.Id);
        keeper.Change(static user => user.Credits -= Math.Min(user.Credits, Supplies));
        OvAlliance fleet = FleetStores.OwnerOf(keeper);
        fleet.ImmunityDate = world.CurrentTime + quiet;
        world.Save(fleet);
    }
}
