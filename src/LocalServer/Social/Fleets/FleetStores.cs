using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What a fleet has. Its ridudiv are its own; supplies lie at the starbase, whose account counts them.</summary>
internal static class FleetStores
{
    public static void GiveRidudiv(World world, int fleet, int quantity)
    {
        if (world.Find<OvAlliance>(fleet) is not { } founded)
        {
            Treasury treasury = Of(world, fleet);
            treasury.Credits += quantity;
            world.Save(treasury);
            // The fleet itself is only in the tables.
            foreach (OvUser member in People.Players(world).Where(member => member.AllianceId == fleet))
                world.Show(new OvAlliance { AllianceId = fleet }, world.Player(member.Id));
            return;
        }
        founded.Credits += quantity;
        world.Save(founded);
    }

    /// <summary>They lie at the starbase, which not every fleet has.</summary>
    public static bool HasPlaceForSupplies(World world, int fleet) => KeptFleets.StarbaseOf(world, fleet) != 0;

    public static void GiveSupplies(World world, int fleet, int quantity)
    {
        if (!HasPlaceForSupplies(world, fleet)) throw new Refusal("This fleet has no starbase yet.");
        if (world.Find<OvAlliance>(fleet) is not { } founded)
        {
            Treasury treasury = Of(world, fleet);
            treasury.SupplyQuantity += quantity;
            world.Save(treasury);
        }
        else world.Player(founded.AllianceShipUserId).Change(starbase => starbase.Credits += quantity);
    }

    public static OvObject PayRidudiv(Player starbase, int quantity)
    {
        OvAlliance fleet = OwnerOf(starbase);
        if (fleet.Credits < quantity) throw new Refusal("Not enough ridudiv.");
        fleet.Credits -= quantity;
        return starbase.World.Save(fleet);
    }

    public static OvObject PaySupplies(Player starbase, int quantity)
    {
        if (starbase.Get<OvUser>().Credits < quantity) throw new Refusal("Not enough supplies.");
        return starbase.Change(user => user.Credits -= quantity);
    }

    /// <summary>Gives the price back to where it came from.</summary>
    public static OvObject Refund(Player starbase, OvResourceGroup amount)
    {
        if (amount.resourceType != CurrencyType.Ridudiv) return starbase.Change(user => user.Credits += amount.quantity);
        OvAlliance fleet = OwnerOf(starbase);
        fleet.Credits += amount.quantity;
        return starbase.World.Save(fleet);
    }

    public static OvAlliance OwnerOf(Player starbase) =>
        starbase.World.All<OvAlliance>(starbase.Id).FirstOrDefault() ?? throw new Refusal("Only a starbase has room for supplies.");

    /// <summary>The treasury of a fleet of neighbors.</summary>
    public static Treasury Of(World world, int fleet) => world.Find<Treasury>(fleet) ?? new() { TreasuryId = fleet };
}
