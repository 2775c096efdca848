/*
 * Turns the order of a room or a crew member into the list of rooms it can apply to. The caller
 * hands in the list; the private methods have a ship fill it by category and type, then strike out
 * rooms that are closed to the side that gives the order. For crew, rooms without a free place are
 * struck out as well. Means asks the same kind of question about a single room and needs no list.
 */
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;

namespace Orvane.Game.Battle.Simulation;

/// <summary>The rooms that an order means.</summary>
public sealed partial class BattleFrameController
{
    /// <summary>The rooms that a room's order means.</summary>
    public void GetValidRoomsFromRoomActionType(List<RoomBattleEntity> rooms, RoomBattleEntity controlRoom,
        ActionTypeDesign action, bool targetDestruction) =>
        RoomEntitiesWithActionType(rooms, controlRoom.ShipBattleEntity!, action, targetDestruction);

    /// <summary>The rooms that a crew member's order means, and that have a free place.</summary>
    public void GetValidRoomsFromCharacterActionType(List<RoomBattleEntity> rooms, CharacterBattleEntity character,
        ActionTypeDesign action, bool targetDestruction)
    {
        RoomEntitiesWithActionType(rooms, character.ShipBattleEntity!, action, targetDestruction);
        // Comes after the filling, since it can only strike out what is already in the list.
        RemoveFull(rooms, character);
    }

    /// <summary>Others like the present target, on its ship.</summary>
    public void GetValidRoomsOfSameRoomTargetType(List<RoomBattleEntity> rooms, RoomBattleEntity controlRoom,
        RoomBattleEntity currentTarget, RoomType type, CategoryType category, bool targetDestruction) =>
        GetValidRoomsOfSameRoomTargetType(rooms, controlRoom.ShipBattleEntity!, currentTarget, type, category, targetDestruction);

    public void GetValidRoomsOfSameRoomTargetType(List<RoomBattleEntity> rooms, CharacterBattleEntity character,
        RoomBattleEntity currentTarget, RoomType type, CategoryType category, bool targetDestruction)
    {
        GetValidRoomsOfSameRoomTargetType(rooms, character.ShipBattleEntity!, currentTarget, type, category, targetDestruction);
        RemoveFull(rooms, character);
    }

    /// <summary>
    /// The room's order means that room, and nothing comes before it: asked about the present target, it spares a look at all others.
    /// </summary>
    public static bool Means(ActionTypeDesign action, RoomBattleEntity controlRoom, RoomBattleEntity room)
    {
        ShipBattleEntity own = controlRoom.ShipBattleEntity!;
        // Destroyed rooms count only on the own ship here.
        return room.shipEntity == ShipMeantBy(action, own) && room.IsOpenTo(own)
            && room.IsChoiceFor(action.RoomCategoryType, action.RoomType, includeDestroyed: room.shipEntity == own);
    }

    /// <summary>
    /// An order whose condition is about neither ship gives null, and with it no rooms.
    /// </summary>
    private static ShipBattleEntity? ShipMeantBy(ActionTypeDesign action, ShipBattleEntity own) => action.ConditionTypeCategory switch
    {
        ConditionTypeCategory.YourShip => own,
        ConditionTypeCategory.EnemyShip => own.enemyShipEntity,
        _ => null,
    };

    private static void RoomEntitiesWithActionType(List<RoomBattleEntity> rooms, ShipBattleEntity own,
        ActionTypeDesign action, bool targetDestruction)
    {
        ShipBattleEntity? ship = ShipMeantBy(action, own);
        // Without a ship nothing is added. For the own ship the last argument is true whatever
        // targetDestruction says.
        ship?.GetRoomEntitiesWithPowerByCategoryAndRoomType(rooms, action.RoomCategoryType, action.RoomType,
            ship == own || targetDestruction);
        RemoveClosed(rooms, own);
    }

    private static void GetValidRoomsOfSameRoomTargetType(List<RoomBattleEntity> rooms, ShipBattleEntity own, RoomBattleEntity target,
        RoomType type, CategoryType category, bool targetDestruction)
    {
        // The ship searched is the target's, whichever side that is. Owner ids decide here whether
        // it is the own side.
        target.ShipBattleEntity?.GetRoomEntitiesWithPowerByCategoryAndRoomType(rooms, category, type,
            target.OwnerId == own.OwnerId || targetDestruction, target.Id);
        RemoveClosed(rooms, own);
    }

    private static void RemoveClosed(List<RoomBattleEntity> rooms, ShipBattleEntity own)
    {
        // Backwards, because RemoveAt moves up what follows. With B and C closed in A, B, C, a
        // forward loop would remove B at 1, go on to 2 and miss C, which is now at 1.
        for (int i = rooms.Count - 1; i >= 0; i--)
            if (!rooms[i].IsOpenTo(own)) rooms.RemoveAt(i);
    }

    /// <summary>
    /// The room that the character already has as target stays in the list without being asked for
    /// a place. For others, -1 means that there is none.
    /// </summary>
    private static void RemoveFull(List<RoomBattleEntity> rooms, CharacterBattleEntity character)
    {
        for (int i = rooms.Count - 1; i >= 0; i--)
            if (rooms[i] != character.TargetRoom && rooms[i].GetCharacterPositionFromRoom(character, getTrue: false) == -1)
                rooms.RemoveAt(i);
    }
}
