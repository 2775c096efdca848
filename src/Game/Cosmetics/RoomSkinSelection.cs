using Orvane.Game.Home.Rooms;

namespace Orvane.Game.Cosmetics;

/// <summary>Shows a room in a skin.</summary>
public sealed class RoomSkinSelection : SkinSelectionBase
{
    public void InitializeSkinSelection(RoomDesign roomDesign, Skin? skin)
    {
        RoomManager.Instance.CreateRoomTemplate(roomDesign, My.Ship, ghostRoom: false, skin, isUI: true)
            .PlaceIn(selectionContainer);
        Describe(skin, roomDesign.RoomName);
    }
}
