using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Members give their fleet what they can spare.</summary>
internal static class GivingAnswers
{
    [Serves("/AllianceService/DonateRidudiv", Checksum = "clientDateTime key")]
    private static Reply GiveRidudiv(Player player, int quantity)
    {
        int fleet = FleetOf(player);
        if (quantity < 1) throw new Refusal("Please choose how many.");
        player.Pay(new(CurrencyType.Ridudiv, quantity));
        Count(player, quantity);
        FleetStores.GiveRidudiv(player.World, fleet, quantity);
        FleetNews.TellOfGift(player, "{0} has given the fleet {1} ridudiv.", quantity);
        NeighborAdmirals.SaveForStarbase(player);
        return new Reply(FleetAnswers.Find(player.World, fleet), player.Get<OvUser>());
    }

    /// <summary>The items become supplies of the starbase.</summary>
    [Serves("/AllianceService/DonateItems")]
    private static Reply GiveItems(Player player, int itemId, int quantity)
    {
        int fleet = FleetOf(player);
        OvMainItem stack = Stock.Free(player, itemId, quantity);
        if (FleetAnswers.Find(player.World, fleet).AllianceShipUserId == 0) throw new Refusal("This fleet has no starbase yet.");
        if (!ItemUsage.CanBeDonated(stack)) throw new Refusal("Your fleet has no use for this.");
        Stock.Take(player, stack, quantity);
        ItemDesign design = stack.ItemDesign!;
        int supplies = ItemUsage.SuppliesFor(design, quantity);
        Supply(player, supplies);
        TaskBook.Count(player, ObjectiveType.DonateSupplyCount, supplies);
        FleetNews.TellOfGift(player, "{0} has given the starbase {1} {2}.", quantity, design.ItemDesignName);
        return new Reply(player.Get<OvUser>());
    }

    /// <summary>Adds what members give or win for the starbase.</summary>
    public static void Supply(Player player, int quantity)
    {
        int fleet = FleetOf(player);
        Count(player, quantity);
        FleetStores.GiveSupplies(player.World, fleet, quantity);
    }

    private static void Count(Player player, int quantity) => player.Change(user =>
    {
        user.AllianceSupplyDonation += quantity;
        user.TotalSupplyDonation += quantity;
    });

    /// <summary>They have a fleet that can store supplies.</summary>
    public static bool MaySupply(Player player) =>
        player.Get<OvUser>() is var user && user.IsMember() && FleetStores.HasPlaceForSupplies(player.World, user.AllianceId);

    /// <summary>The fleet of a member.</summary>
    public static int FleetOf(Player player) =>
        player.Get<OvUser>() is var user && user.IsMember() ? user.AllianceId : throw new Refusal("Only members can give something.");
}
