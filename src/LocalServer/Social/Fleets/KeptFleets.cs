using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;

namespace Orvane.LocalServer;

/// <summary>
/// Fleets of which something is kept: those that players have founded, and those of neighbors since players have a say there.
/// </summary>
internal static class KeptFleets
{
    /// <summary>Null as long as all about the fleet stands in the tables. Nobody changes this one.</summary>
    public static OvAlliance? Find(World world, int id) => world.Shown<OvAlliance>(id, static kept => kept.Copy());

    /// <summary>A fleet that is to be changed. From now on it is more than the tables say, and so is its starbase.</summary>
    public static OvAlliance Of(World world, int id) =>
        world.Find<OvAlliance>(id) ?? TakeOver(world, world.Tables.Find<Fleet>(id) ?? throw new Refusal("This fleet has left."));

    /// <summary>The fleet as the tables have it, with what its members have given.</summary>
    public static OvAlliance Describe(World world, Fleet fleet) => new()
    {
        AllianceId = fleet.FleetId,
        AllianceName = fleet.AllianceName,
        AllianceDescription = fleet.AllianceDescription,
        AllianceSpriteId = fleet.AllianceSpriteId,
        AllianceCountryCode = fleet.AllianceCountryCode,
        AllianceShipUserId = fleet.StarbaseId,
        MinTrophyRequired = fleet.MinTrophyRequired,
        RequiresApproval = fleet.RequiresApproval,
        DivisionDesignId = FleetBoards.DivisionOf(world, fleet.FleetId),
        Credits = FleetStores.Of(world, fleet.FleetId).Credits,
        ImmunityDate = FleetStores.Of(world, fleet.FleetId).ImmunityDate,
    };

    /// <summary>How long nobody raids the fleet's starbase again.</summary>
    public static DateTime ImmunityOf(World world, int id) =>
        Find(world, id)?.ImmunityDate ?? FleetStores.Of(world, id).ImmunityDate;

    /// <summary>As its reader reads it: what the tables say in their language, what a leader has written as it stands.</summary>
    public static string DescriptionOf(World world, OvAlliance fleet) =>
        world.Tables.Find<Fleet>(fleet.AllianceId)?.AllianceDescription == fleet.AllianceDescription
            ? world.Say(fleet.AllianceDescription) : fleet.AllianceDescription;

    /// <summary>The id of the fleet's starbase; 0 without one.</summary>
    public static int StarbaseOf(World world, int id) =>
        Find(world, id)?.AllianceShipUserId ?? world.Tables.Find<Fleet>(id)?.StarbaseId ?? 0;

    /// <summary>The starbase itself, with its printers at work; null without one.</summary>
    public static OvMainShip? ShipOf(World world, int id) =>
        world.Find<OvAlliance>(id) is { AllianceShipUserId: not 0 } founded ? Prints.KeepRunning(world.Player(founded.AllianceShipUserId))
        : world.Tables.Find<Fleet>(id) is { ShipId: not 0 } neighbors ? InspectAnswers.StarbaseOf(world, neighbors) : null;

    /// <summary>The starbase with which neighbors began; null where the fleet had none, or players have founded it.</summary>
    public static ReadyShip? PlanOf(World world, int id) => world.Tables.Find<ReadyShip>(world.Tables.Find<Fleet>(id)?.ShipId ?? 0);

    private static OvAlliance TakeOver(World world, Fleet fleet)
    {
        OvAlliance kept = FleetNews.ShelfOf(world, fleet.FleetId).Save(Describe(world, fleet));
        if (PlanOf(world, fleet.FleetId) is not { } plan) return kept;
        int supplies = FleetStores.Of(world, fleet.FleetId).SupplyQuantity;
        Player keeper = StarbaseAnswers.Build(world, kept, plan, plan.ShipName, fleet.StarbaseId);
        keeper.Change(starbase => starbase.Credits = supplies);
        Prints.KeepRunning(keeper, areOld: true);
        return kept;
    }
}
