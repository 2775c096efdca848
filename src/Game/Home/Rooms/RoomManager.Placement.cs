using System.Globalization;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Rooms.Home;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Entities.Ship.Home;
using Orvane.Game.Home.Crew;
using Orvane.Game.Net.Account;
using Orvane.Game.Store;

namespace Orvane.Game.Home.Rooms;

/// <summary>
/// Rooms on their way onto the ship, over it and into the store. Everything happens at once, without waiting for the server.
/// </summary>
public sealed partial class RoomManager
{
    /// <summary>
    /// Starts building a room and shows it at once, locked until the server agrees; the action hears of that. Whoever calls has found
    /// the place and paid.
    /// </summary>
    public RoomMainEntity? BuildNewRoom(ShipMainEntity shipEntity, int roomDesignID, int row, int column,
        RoomButtonClickDelegate? buttonDel,
        Action<Outcome>? endAction)
    {
        if (CreateFakeRoom(shipEntity, roomDesignID, row, column, buttonDel) is not { Room: { } record } room) return null;
        BuyRoom(roomDesignID, column, row, record.ConstructionStartDate.ToString("s", CultureInfo.InvariantCulture),
            record.RoomId, shipEntity, endAction);
        shipEntity.UpdateWays(record);
        return room;
    }

    /// <summary>A room that the server doesn't know yet. Its number comes from its place.</summary>
    public RoomMainEntity? CreateFakeRoom(ShipMainEntity shipEntity, int roomDesignID, int row, int column,
        RoomButtonClickDelegate? buttonDel)
    {
        if (shipEntity.OvMainShip is not { } ship || GetRoomDesignById(roomDesignID) is not { } design) return null;
        DateTime now = My.Now;
        bool isWork = My.User.UserType != UserType.Mission;
        OvMainRoom record = new()
        {
            RoomId = -Math.Abs(column + 256 * row),
            Row = row,
            Column = column,
            Locked = isWork,
            RoomDesignId = roomDesignID,
            ShipId = ship.ShipId,
            ConstructionStartDate = now,
            ManufactureStartDate = now,
            ServerRoomStatus = RoomStatus.Building,
        };
        ship.AddRoom(record);
        return CreateRoom(battleEntity: false, shipEntity, record, design, buttonDel, isWork, createSmoke: true,
            isMainSceneEntity: true) as RoomMainEntity;
    }

    /// <summary>Puts a room onto the cells from this one on, without the server. Two rooms that change places leave no cell free.</summary>
    public void MoveRoomToGrid(RoomMainEntity? room, Grid? grid, ShipMainEntity? shipEntity, bool playSmokeAnim, bool unassignGrids)
    {
        if (room?.Room is not { } record || grid == null || shipEntity == null) return;
        if (unassignGrids) LeaveCells(room);
        record.Row = grid.row;
        record.Column = grid.column;
        room.PlaceOnCells();
        ShowInPlace(room, shipEntity);
        room.PlacePickup();
        room.CheckRoomResources();
        if (record.RoomStatus == RoomStatus.Normal) room.Figure?.RefreshImage();
        if (playSmokeAnim) room.Figure?.CreateBuildSmokeParticles();
        shipEntity.UpdateWays(record);
        foreach (CharacterEntity member in room.friendlyCharactersInRoom.ToArray())
        {
            CharacterManager.Instance.ResetCrewPosition(member, shipEntity, doNotRandomize: true);
            member.InitializeAnimation();
        }
    }

    /// <summary>Takes a room that everybody has left off the ship, without the server. Its picture is left to the caller.</summary>
    public void StoreRoom(RoomMainEntity roomEntity, ShipEntity shipEntity)
    {
        if (roomEntity.Room is not { } record) return;
        roomEntity.CollectResources(animate: false, notifyServer: false, isLast: true);
        LeaveCells(roomEntity);
        record.RoomStatus = RoomStatus.Inventory;
        record.Row = -1;
        record.Column = -1;
        shipEntity.UpdateWays(record);
        roomEntity.Figure?.exterior?.Active = false;
    }

    /// <summary>The room stands here no longer: its cells are free, and nothing of it is seen.</summary>
    public void TakeDownRoom(RoomMainEntity room, ShipEntity ship)
    {
        LeaveCells(room);
        ship.roomEntities.Remove(room);
        if (room.Room is { } record) ship.UpdateWays(record);
        room.resourceObject?.Destroy();
        room.Figure?.DestroyAll();
        room.Object?.Destroy();
    }

    /// <summary>Pays for the end of a construction. The action runs once the server has agreed.</summary>
    public void ConfirmNewBuildRushRoom(RoomMainEntity roomEntity, OvResourceGroup rushCost, Action? endAction)
    {
        if (!RidudivExchange.CanPay(rushCost)) return;
        if (roomEntity.Room is not { RoomStatus: RoomStatus.Building or RoomStatus.Upgrading } record) return;
        UserManager.Ridudiv -= rushCost.quantity;
        record.ConstructionStartDate = record.ConstructionStartDate.AddSeconds(-record.ConstructionTimeRemaining);
        roomEntity.StopRoomConstructionTimer();
        roomEntity.ConstructionFinished(canceled: false);
        RushRoomConstruction(record.RoomId, ended => RushRoomConstructionComplete(ended, endAction));
    }

    public void RushRoomConstructionComplete(Outcome outcome, Action? endAction)
    {
        if (outcome.Succeeded) endAction?.Invoke();
        else ReloadAfter(outcome);
    }

    private static void LeaveCells(RoomEntity room)
    {
        foreach (Grid cell in room.surroundingGrids)
            if (cell.RoomEntity == room) cell.RoomEntity = null;
    }

    /// <summary>Whoever carried the room may have taken its parts out of the ship's layers.</summary>
    private static void ShowInPlace(RoomEntity room, ShipEntity ship)
    {
        Vector2 place = room.LocalPosition.ConvertToVector2();
        foreach ((SceneObject? part, SceneObject? layer) in ((SceneObject?, SceneObject?)[])
            [(room.Object, ship.Figure?.roomLayer), (room.Figure?.frame, ship.Figure?.frameLayer),
                (room.Figure?.overlay, ship.Figure?.overlayLayer), (room.Figure?.exterior, ship.Figure?.exteriorWeaponsLayer)])
        {
            if (!part.Exists() || !layer.Exists()) continue;
            if (part.Parent != layer) part.MoveTo(layer);
            part.Box.Position = place;
            part.Box.Scale = Vector2.One;
        }
        room.Figure?.exterior?.Active = true;
    }
}
