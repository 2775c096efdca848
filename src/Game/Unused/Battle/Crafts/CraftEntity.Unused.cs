/*
 * Picks a replacement for a craft's target: of the powered, undestroyed rooms on the target ship
 * with the same category and type, the closest within attack range, or null.
 */
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Battle.Crafts;

public sealed partial class CraftEntity
{
    /// <summary>The nearest room like the target that the craft can reach from here.</summary>
    public RoomBattleEntity? GetAlternateTarget()
    {
        if (targetRoom?.RoomDesign is not { } design) return null;
        using ListStack<RoomBattleEntity>.Loan rooms = Battle.RoomLists.Lend();
        TargetShip.GetRoomEntitiesWithPowerByCategoryAndRoomType(rooms.List, design.CategoryType, design.RoomType, includeDestroyed: false);
        RoomBattleEntity? nearest = null;
        double best = Design.AttackRange;
        foreach (RoomBattleEntity room in rooms)
        {
            double distance = Vector2Double.Distance(Position, room.PositionInWorld);
            // A room exactly at AttackRange counts while none is found yet; after that, equal
            // distances keep the earlier room.
            if (distance > best || (distance == best && nearest != null)) continue;
            best = distance;
            nearest = room;
        }
        return nearest;
    }
}
