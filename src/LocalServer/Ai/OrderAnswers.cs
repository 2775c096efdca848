/*
 * Takes the requests by which a player creates, edits, moves, deletes, clears or copies the orders
 * of a room or a crew member. A request that names the room or crew member goes through OfRoom or
 * OfCrew; one that names just an order goes through WithRoomOrder or WithCrewOrder, which search
 * the player's own for its holder. Both ways lead to an OwnOrders, which checks the change, makes
 * it in the holder's list and saves the holder. BeginnerAnswers enters by OfRoom and OfCrew too,
 * to write and compare ready-made orders.
 */
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What rooms and crew shall do in a battle without being asked.</summary>
internal static class OrderAnswers
{
    /// <summary>
    /// The reply carries the new order, because its id is what later edits, moves and deletions
    /// have to name.
    /// </summary>
    [Serves("/RoomService/CreateRoomAction")]
    [Serves("/WebApi/RoomService/CreateRoomAction", League = true)]
    private static Reply CreateRoomOrder(Player player, int roomId, int roomActionIndex, int actionTypeId, int conditionTypeId) =>
        OfRoom(player, roomId).Create(roomActionIndex, actionTypeId, conditionTypeId);

    /// <summary>
    /// The request doesn't name the room, so the order's id has to lead to it. An id that none of
    /// the player's rooms holds is refused there, before Edit looks for it.
    /// </summary>
    [Serves("/RoomService/EditRoomAction")]
    [Serves("/WebApi/RoomService/EditRoomAction", League = true)]
    private static Reply EditRoomOrder(Player player, int roomActionId, int actionTypeId, int conditionTypeId) =>
        WithRoomOrder(player, roomActionId).Edit(roomActionId, actionTypeId, conditionTypeId);

    [Serves("/RoomService/MoveRoomAction")]
    [Serves("/WebApi/RoomService/MoveRoomAction", League = true)]
    private static Reply MoveRoomOrder(Player player, int roomActionId, int newIndex) =>
        WithRoomOrder(player, roomActionId).Move(roomActionId, newIndex);

    [Serves("/RoomService/DeleteRoomAction")]
    [Serves("/WebApi/RoomService/DeleteRoomAction", League = true)]
    private static Reply DeleteRoomOrder(Player player, int roomActionId) => WithRoomOrder(player, roomActionId).Delete(roomActionId);

    [Serves("/RoomService/DeleteRoomActions")]
    [Serves("/WebApi/RoomService/DeleteRoomActions", League = true)]
    private static Reply ClearRoomOrders(Player player, int roomId) => OfRoom(player, roomId).Clear();

    /// <summary>Rooms of another kind wouldn't know what to do with them.</summary>
    [Serves("/RoomService/CopyRoomActions")]
    [Serves("/WebApi/RoomService/CopyRoomActions", League = true)]
    private static Reply CopyRoomOrders(Player player, int roomId, int toRoomId)
    {
        // The RoomType is compared, not the design, so orders can pass between different designs
        // of one type.
        if (roomId == toRoomId || player.Get<OvMainRoom>(roomId).RoomType != player.Get<OvMainRoom>(toRoomId).RoomType)
            throw new Refusal("These orders are for another room.");
        // The target's old orders are replaced, not added to. CopyFrom keeps to the player's
        // limit: of five orders, a limit of three leaves the first three.
        return new Reply().With("RoomActions", OfRoom(player, toRoomId).CopyFrom(OfRoom(player, roomId)));
    }

    [Serves("/CharacterService/CreateCharacterAction")]
    [Serves("/WebApi/CharacterService/CreateCharacterAction", League = true)]
    private static Reply CreateCharacterOrder(Player player, int characterId, int characterActionIndex,
        int actionTypeId, int conditionTypeId) =>
        OfCrew(player, characterId).Create(characterActionIndex, actionTypeId, conditionTypeId);

    [Serves("/CharacterService/EditCharacterAction")]
    [Serves("/WebApi/CharacterService/EditCharacterAction", League = true)]
    private static Reply EditCharacterOrder(Player player, int characterActionId, int actionTypeId, int conditionTypeId) =>
        WithCrewOrder(player, characterActionId).Edit(characterActionId, actionTypeId, conditionTypeId);

    [Serves("/CharacterService/MoveCharacterAction")]
    [Serves("/WebApi/CharacterService/MoveCharacterAction", League = true)]
    private static Reply MoveCharacterOrder(Player player, int characterActionId, int newIndex) =>
        WithCrewOrder(player, characterActionId).Move(characterActionId, newIndex);

    [Serves("/CharacterService/DeleteCharacterAction")]
    [Serves("/WebApi/CharacterService/DeleteCharacterAction", League = true)]
    private static Reply DeleteCharacterOrder(Player player, int characterActionId) =>
        WithCrewOrder(player, characterActionId).Delete(characterActionId);

    [Serves("/CharacterService/DeleteCharacterActions")]
    [Serves("/WebApi/CharacterService/DeleteCharacterActions", League = true)]
    private static Reply ClearCharacterOrders(Player player, int characterId) => OfCrew(player, characterId).Clear();

    [Serves("/CharacterService/CopyCharacterActions")]
    [Serves("/WebApi/CharacterService/CopyCharacterActions", League = true)]
    private static Reply CopyCrewOrders(Player player, int characterId, int toCharacterId)
    {
        // No type is compared here, unlike with rooms: it is enough that the two are different
        // crew members.
        if (characterId == toCharacterId) throw new Refusal("They know these orders already.");
        return new Reply().With("CharacterActions", OfCrew(player, toCharacterId).CopyFrom(OfCrew(player, characterId)));
    }

    internal static OwnOrders<OvRoomAction> OfRoom(Player player, int roomId) => Of(player, player.Get<OvMainRoom>(roomId));
    internal static OwnOrders<OvCharacterAction> OfCrew(Player player, int characterId) =>
        Of(player, player.Get<OvMainCharacter>(characterId));

    /// <summary>
    /// The list is what gets changed, the room what gets saved afterwards. TargetRoom makes Check
    /// refuse conditions that aren't meant for rooms.
    /// </summary>
    private static OwnOrders<OvRoomAction> Of(Player player, OvMainRoom room) =>
        new(player, room, room.RoomId, room.RoomActions, ConditionTypeAvailabilityMask.TargetRoom);

    /// <summary>
    /// A condition without the TargetCharacter bit is refused for crew, even if rooms may use it.
    /// </summary>
    private static OwnOrders<OvCharacterAction> Of(Player player, OvMainCharacter member) =>
        new(player, member, member.CharacterId, member.CharacterActions, ConditionTypeAvailabilityMask.TargetCharacter);

    /// <summary>
    /// Select is lazy, so rooms are wrapped one after another just until one holds the order. Crew
    /// aren't searched, so the id of a crew member's order is refused here.
    /// </summary>
    private static OwnOrders<OvRoomAction> WithRoomOrder(Player player, int orderId) =>
        OwnOrders<OvRoomAction>.With(player.All<OvMainRoom>().Select(room => Of(player, room)), orderId);

    private static OwnOrders<OvCharacterAction> WithCrewOrder(Player player, int orderId) =>
        OwnOrders<OvCharacterAction>.With(player.All<OvMainCharacter>().Select(member => Of(player, member)), orderId);
}
