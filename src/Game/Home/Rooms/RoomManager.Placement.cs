using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Entities;

namespace Orvane.Game.Home.Rooms;

/// <summary>Rooms on their way over the ship and into the store. The server hears of it from whoever moves them.</summary>
public sealed partial class RoomManager
{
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

    /// <summary>
    /// Takes a room that everybody has left off the ship, without the server. What it has made comes aboard as far as it fits. Its
    /// picture is left to the caller.
    /// </summary>
    public void StoreRoom(RoomMainEntity roomEntity, ShipEntity shipEntity)
    {
        if (roomEntity.Room is not { } record) return;
        roomEntity.CollectResources(animate: false, notifyServer: false);
        roomEntity.ForgetPickup();
        LeaveCells(roomEntity);
        record.RoomStatus = RoomStatus.Inventory;
        record.Row = -1;
        record.Column = -1;
        shipEntity.UpdateWays(record);
        if (record.RoomType == RoomType.Engine) shipEntity.Figure?.CreateOrRefreshThrusters();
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
