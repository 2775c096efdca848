namespace Orvane.Game.Ai;

/// <summary>
/// What the server is asked about orders. Those of rooms and those of crew are the same, under other names.
/// </summary>
/// <param name="owner">Whose orders they are, as the values' names have it.</param>
internal sealed class OrderRequests(string owner, string create, string edit, string move, string delete, string clear, string copy)
{
    public static readonly OrderRequests OfRooms = new("Room",
        create: "/RoomService/CreateRoomAction", edit: "/RoomService/EditRoomAction", move: "/RoomService/MoveRoomAction",
        delete: "/RoomService/DeleteRoomAction", clear: "/RoomService/DeleteRoomActions", copy: "/RoomService/CopyRoomActions");

    public static readonly OrderRequests OfCrew = new("Character",
        create: "/CharacterService/CreateCharacterAction", edit: "/CharacterService/EditCharacterAction",
        move: "/CharacterService/MoveCharacterAction", delete: "/CharacterService/DeleteCharacterAction",
        clear: "/CharacterService/DeleteCharacterActions", copy: "/CharacterService/CopyCharacterActions");

    private readonly string ownerId = $"{owner.ToLowerInvariant()}Id", orderId = $"{owner.ToLowerInvariant()}ActionId";

    public Request Delete(int order) => Request.Post(delete).With(orderId, order).Authorized();
    public Request Clear(int id) => Request.Post(clear).With(ownerId, id).Authorized();
    public Request Copy(int from, int to) => Request.Post(copy).With(ownerId, from).With($"to{owner}Id", to).Authorized();
    public Request Move(int order, int newIndex) => Request.Post(move).With(orderId, order).With("newIndex", newIndex).Authorized();

    public Request Create(int id, int index, int actionTypeId, int conditionTypeId) =>
        Request.Post(create).With(ownerId, id).With($"{owner.ToLowerInvariant()}ActionIndex", index)
            .With("actionTypeId", actionTypeId).With("conditionTypeId", conditionTypeId).Authorized();

    public Request Edit(int order, int actionTypeId, int conditionTypeId) =>
        Request.Post(edit).With(orderId, order).With("actionTypeId", actionTypeId).With("conditionTypeId", conditionTypeId).Authorized();
}
