using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Ships;

/// <summary>Who finds power when a battle begins: rooms take theirs one after the other, in the order in which they were built.</summary>
public static class PowerOrder
{
    /// <summary>False when those before it take all.</summary>
    /// <param name="room">Null for one that is yet to be built.</param>
    public static bool LeavesAny(OvShip ship, OvRoom? room) =>
        ship.PlacedRooms.Where(other => room == null || other.RoomId < room.RoomId).Sum(FirstShare) < ship.MaxPower;

    /// <summary>What its orders take whatever happens. Others may want more, but not always.</summary>
    private static int FirstShare(OvRoom room) =>
        room.RoomActions.Where(static order => order.ConditionTypeId == OrderList.Always).OrderBy(static order => order.RoomActionIndex)
            .Select(static order => order.ActionTypeDesign)
            .FirstOrDefault(static action => action?.ActionTypeCategory == ActionTypeCategory.SetPower) is { IsSkip: false } action
            ? Math.Clamp(action.ActionTypeParameterValue, 0, room.RoomDesign!.PowerWanted) : 0;
}
