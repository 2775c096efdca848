using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>Whether a ship can do without one of its rooms, and what is lost with it.</summary>
public static class RoomRemoval
{
    /// <summary>Null when the room may go into the store.</summary>
    /// <param name="replacement">The stored room that takes its place, if any.</param>
    public static Objection? Refuse(OvMainShip ship, OvRoom room, OvRoom? replacement = null)
    {
        if (room.RoomDesign is not { } design) return null;
        Lookups game = Lookups.Current.Of(ship);
        int inside = ship.Characters.Count(member => member.RoomId == room.RoomId);
        if (!game.IsAtStarbase && inside > 0 && ship.TotalOwnedCrewOnShip - inside <= 0)
            return Error(CrewPlaces.KeepWatch);
        if (replacement != null && room.ConstructionTimeRemaining > 0) return Error("You cannot remove a room that is under construction!");
        switch (design.RoomType)
        {
            case RoomType.Training:
                return ship.Characters.Any(member =>
                    member.RoomId == room.RoomId && member.TrainingDesignId != 0 && member.TrainingEndDate > game.CurrentTime)
                    ? Error("You can't remove this room as there is a crew that is currently in training.") : null;
            case RoomType.Research when game.ListOf<OvResearch>().UnderWay() != null:
                return Error("You can't remove the Laboratory while it is researching.");
            case RoomType.Storage:
                return design.ManufactureType == ItemType.Equipment
                    && MissingItemSpace(ship, design, replacement?.RoomDesign) is > 0 and var missing
                    ? new("Oops",
                        game.Translate("You can't remove this room as you will exceed your item Storage capacity by {0}.", missing)) : null;
            case RoomType.Council when game.CurrentUser is { AllianceId: not 0 } && replacement?.RoomType != RoomType.Council:
                return Error("You can't remove the Fleet Council while you are still in a Fleet.");
            case RoomType.Reactor when ship.TotalFunctioningReactors == 1 && replacement?.RoomType != RoomType.Reactor:
                return Error("You need at least one functioning reactor to power the ship.");
            case RoomType.Bedroom when !game.IsAtStarbase && (replacement != null || game.CurrentUser?.UserType != UserType.Mission)
                && !CanSleepWithout(ship, room, design, replacement?.RoomDesign):
                return new("But where will we sleep?",
                    game.Translate("There won't be enough bedroom space for the crew if we remove this!"));
            case RoomType.Bedroom when !game.IsAtStarbase
                && ship.Characters.Any(member => member.RoomId == room.RoomId && !member.IsAvailable):
                return Error("You have crew in this room that are currently unavailable due to Prestige merging. Try again when the merge is complete.");
            default:
                return null;
        }

        Objection Error(string text) => new("Error", game.Translate(text));
    }

    /// <summary>The minerals or the gas that neither the other stores nor the one in its place can take.</summary>
    public static int Excess(OvShip ship, RoomDesign store, RoomDesign? replacement = null)
    {
        int lost = store.Capacity - InPlaceOf(store, replacement);
        return lost <= 0 ? 0 : Math.Max(0, store switch
        {
            { RoomType: RoomType.Storage, ManufactureType: ItemType.Mineral } => lost + ship.TotalMinerals - ship.MineralCapacity,
            { RoomType: RoomType.Storage, ManufactureType: ItemType.Gas } => lost + ship.TotalGas - ship.GasCapacity,
            _ => 0,
        });
    }

    /// <summary>What the room has made and the stores can't take.</summary>
    public static int Overflow(OvShip ship, OvRoom room) =>
        Math.Max(0, Production.Waiting(room, Lookups.Current.Of(ship).CurrentTime)
            - StoreRooms.PlaceFor(ship, room.RoomDesign?.ManufactureType ?? ItemType.None));

    /// <summary>Research makes each store hold more. Where another room takes its place, only what the store itself holds counts.</summary>
    private static int MissingItemSpace(OvShip ship, RoomDesign design, RoomDesign? replacement)
    {
        (int modifier, int increase) = replacement != null ? (100, 0) : Lookups.Current.Of(ship).ListOf<OvResearch>().StorageBonuses();
        int lost = (design.Capacity * modifier / 100) + increase - InPlaceOf(design, replacement);
        return lost <= 0 ? 0 : lost + ship.TotalItemSpaceUsed - ship.ItemCapacity;
    }

    private static bool CanSleepWithout(OvMainShip ship, OvRoom room, RoomDesign design, RoomDesign? replacement)
    {
        int instead = InPlaceOf(design, replacement);
        return (instead > 0 || ship.CountPlacedRoomsOfType(RoomType.Bedroom) > 1)
            && ship.TotalOwnedCrewOnShip - ship.Characters.Count(member => member.RoomId == room.RoomId && member.IsOwnedByPlayer)
                <= ship.CrewCapacity - design.Capacity + instead;
    }

    /// <summary>How much of the same the new room holds.</summary>
    private static int InPlaceOf(RoomDesign design, RoomDesign? replacement) =>
        replacement != null && (replacement.RoomType, replacement.ManufactureType) == (design.RoomType, design.ManufactureType)
            ? replacement.Capacity : 0;
}
