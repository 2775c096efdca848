namespace Orvane.Game.Home.Rooms;

/// <summary>Rooms on the screen: on a ship, in the inventory and in menus.</summary>
public sealed partial class RoomManager
{
    /// <summary>The pictures of a design without its skins, by race: those for one race first when descending.</summary>
    public List<RoomDesignSprite> GetRoomDesignSpritesWithRoomDesignId(int roomDesignId, bool orderByDescending)
    {
        var sprites = roomDesignSpriteDictionary.GetValueOrDefault(roomDesignId, []).Where(sprite => sprite.SkinKey == 0);
        return [.. orderByDescending ? sprites.OrderByDescending(sprite => sprite.RaceId) : sprites.OrderBy(sprite => sprite.RaceId)];
    }

    /// <summary>
    /// Builds all rooms of a ship; stored ones only where an inventory is given. Then the action gets the ship, before this
    /// returns.
    /// </summary>
    public void CreateRendererRooms(bool isBattle, ShipEntity shipEntity, Action<ShipEntity>? del, RoomButtonClickDelegate? buttonDel,
        SceneObject? roomInventory, bool createSmoke, bool isMainSceneEntity)
    {
        Pending.Note();
        del?.Invoke(shipEntity);
    }

    /// <summary>Shows only what rooms have on the hull, for a ship on a canvas.</summary>
    public void CreateCanvasRooms(ShipEntity shipEntity, Action<ShipEntity>? del, bool persistSprites)
    {
        Pending.Note();
        del?.Invoke(shipEntity);
    }

    /// <summary>Builds a room at its place on a ship. In a battle its type decides what it can do.</summary>
    public RoomEntity CreateRoom(bool battleEntity, ShipEntity shipEntity, OvRoom ovRoom, RoomDesign roomDesign, RoomButtonClickDelegate? del,
        bool constructing, bool createSmoke, bool isMainSceneEntity) =>
        Pending.Noted<RoomEntity>(battleEntity ? new RoomBattleEntity() : new RoomMainEntity());

    /// <summary>Makes a stored room a card of the inventory, or adds it to the card of its design and skin.</summary>
    public void CreateRoomInInventory(ShipEntity shipEntity, OvRoom thisOvRoom, RoomDesign roomDesign, RoomButtonClickDelegate? del,
        SceneObject? roomInventory, bool setAsFirstSibling = false) => Pending.Note();

    /// <summary>A room of a design alone. A ghost can be seen through; a view for menus is made of images.</summary>
    public RoomTemplate CreateRoomTemplate(RoomDesign thisRoomDesign, OvShip ovShip, bool ghostRoom = false, Skin? skin = null, bool isUI = false)
    {
        Pending.Note();
        SceneObject nothing = Stage.Create(thisRoomDesign.RoomName);
        return new() { roomDesign = thisRoomDesign, container = nothing, room = nothing };
    }

    /// <summary>Shows a room's inside in a panel.</summary>
    public void CreateRoomInPanel(SceneObject parent, OvRoom thisOvRoom, RoomDesign roomDesign, bool alreadyCreated = false) => Pending.Note();

    public void ShowRoomInfoPopupPanel(RoomDesign roomDesign) => Pending.Note();

    /// <summary>Gives a room another design and skin: at once, or after the time of construction.</summary>
    public void ReplaceRoomNew(OvShip ovShip, RoomMainEntity thisRoomEntity, RoomDesign? replacingRoomDesign, bool constructing,
        bool isMainSceneEntity, int skinId) => Pending.Note();

    /// <summary>
    /// Starts building a room and shows it at once. The action hears whether the server agrees. Without a free place there is
    /// no room.
    /// </summary>
    public RoomMainEntity? BuildNewRoom(ShipMainEntity shipEntity, int roomDesignID, int row, int column, RoomButtonClickDelegate? buttonDel,
        Action<OvServerMessage?, RoomMainEntity?>? endAction)
    {
        Pending.Fail(endAction);
        return null;
    }

    /// <summary>Puts a room onto the cells from this one on, without the server.</summary>
    public void MoveRoomToGrid(RoomMainEntity? room, Grid? grid, ShipMainEntity? shipEntity, bool playSmokeAnim, bool unassignGrids) =>
        Pending.Note();

    /// <summary>Takes a room off the ship with all that it holds, without the server.</summary>
    public void StoreRoom(RoomMainEntity roomEntity, ShipEntity shipEntity) => Pending.Note();

    /// <summary>Pays for the end of a construction. The action runs once the server has agreed.</summary>
    public void ConfirmNewBuildRushRoom(RoomMainEntity roomEntity, OvResourceGroup rushCost, Action? endAction) => Pending.Note();
}
