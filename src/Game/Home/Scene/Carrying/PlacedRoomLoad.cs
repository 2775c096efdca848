using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms.Figures;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;

namespace Orvane.Game.Home.Scene.Carrying;

/// <summary>A room that stands on the ship is moved, with all that is in it.</summary>
/// <param name="pressed">The pixel where it was taken hold of.</param>
public sealed class PlacedRoomLoad(RoomMainEntity room, Vector2 pressed) : RoomLoad(room.RoomDesign!, room)
{
    private static RoomManager Rooms => RoomManager.Instance;

    private Grid OwnCell => Ship.gridMap!.grid[room.Room!.Column, room.Room.Row];

    public override void Lift(SceneObject carrier)
    {
        Vector2 place = room.LocalPosition.ConvertToVector2();
        Display.hand.ShowFrame(room.Object!.Box.Size, place);
        Hold = place - Ship.Figure!.templateLayer!.Box.FromScreen(pressed);
        RoomFigure figure = room.Figure!;
        // Each part comes to lie above those before it, so they are taken from the lowest to the highest.
        IEnumerable<SceneObject?> parts = room.friendlyCharactersInRoom.SelectMany(static member =>
            new SceneObject?[] { member.Object, member.Figure?.pet });
        foreach (SceneObject? part in (SceneObject?[])[figure.Object, .. parts, figure.frame, figure.overlay, room.resourceObject])
            if (part.Exists()) part.MoveTo(carrier, keepsWorldPlace: true);
        foreach (CharacterEntity member in room.friendlyCharactersInRoom) (member as CharacterMainEntity)?.StopWander();
    }

    public override void Return() => Rooms.MoveRoomToGrid(room, OwnCell, Ship, playSmokeAnim: false, unassignGrids: true);

    /// <summary>The server hears of it even when the room is back where it was.</summary>
    protected override void Place(Grid cell)
    {
        Sound(room);
        Rooms.MoveRoomToGrid(room, cell, Ship, playSmokeAnim: true, unassignGrids: true);
        Rooms.MoveRoom(room.Room!, cell.row, cell.column, SimpleManager.ReloadAfter);
    }

    protected override void Swap(Grid cell, RoomMainEntity partner)
    {
        Grid own = OwnCell;
        Sound(room);
        Sound(partner);
        Rooms.MoveRoomToGrid(room, cell, Ship, playSmokeAnim: true, unassignGrids: false);
        Rooms.MoveRoomToGrid(partner, own, Ship, playSmokeAnim: true, unassignGrids: false);
        Rooms.SwapRoom(room.Room!, partner.Room!, SimpleManager.ReloadAfter);
    }

    private static void Sound(RoomMainEntity moved) =>
        SoundManager.Instance.PlaySoundAt("construction.ogg", moved.Object!.Box.WorldPosition);
}
