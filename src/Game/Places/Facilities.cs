using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Places;

/// <summary>What can be done with the ship that the player is aboard: its hull, its rooms and its things.</summary>
public abstract class Facilities
{
    /// <summary>Rooms, equipment and crew are made better here, and not only looked at.</summary>
    public abstract bool Improves { get; }

    /// <summary>Things are sold, given away, taken apart or thrown out.</summary>
    public abstract bool PartsWithThings { get; }

    /// <summary>Rooms make things while time goes by.</summary>
    public abstract bool Produces { get; }

    /// <summary>The printers make ridudiv.</summary>
    public abstract bool Prints { get; }

    /// <summary>The crew are copies of those at home, who learn nothing of what is taught here.</summary>
    public abstract bool HasCopies { get; }

    /// <summary>Rooms can have another look.</summary>
    public abstract bool HasSkins { get; }

    /// <summary>The laboratory works for the fleet, which has research and limits of its own.</summary>
    public abstract bool ResearchesForFleet { get; }

    public abstract bool TakesModules(OvRoom room);
    public abstract bool Stores(RoomType room);
    public abstract bool Uses(ItemDesign item);
}

internal sealed class HomeFacilities : Facilities
{
    public override bool Improves => true;
    public override bool PartsWithThings => true;
    public override bool Produces => true;
    public override bool Prints => true;
    public override bool HasCopies => false;
    public override bool HasSkins => true;
    public override bool ResearchesForFleet => false;
    public override bool TakesModules(OvRoom room) => ModulePlaces.HasCeiling(room);
    public override bool Stores(RoomType room) => true;
    public override bool Uses(ItemDesign item) => true;
}

internal sealed class StarbaseFacilities : Facilities
{
    public override bool Improves => true;
    public override bool PartsWithThings => true;
    public override bool Produces => true;
    public override bool Prints => false;
    public override bool HasCopies => false;
    public override bool HasSkins => true;
    public override bool ResearchesForFleet => true;
    public override bool TakesModules(OvRoom room) => ModulePlaces.HasCeiling(room);

    /// <summary>The crew has its places in the embassy.</summary>
    public override bool Stores(RoomType room) => room != RoomType.Council;

    public override bool Uses(ItemDesign item) => true;
}

internal sealed class LeagueFacilities : Facilities
{
    public override bool Improves => false;
    public override bool PartsWithThings => false;
    public override bool Produces => false;
    public override bool Prints => false;
    public override bool HasCopies => true;
    public override bool HasSkins => false;
    public override bool ResearchesForFleet => false;
    public override bool TakesModules(OvRoom room) => true;
    public override bool Stores(RoomType room) => true;

    public override bool Uses(ItemDesign item) =>
        item.HasFlag(ItemDesignFlagType.UseOnCrew) || item.HasFlag(ItemDesignFlagType.UseOnRoom);
}
