namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>What a room is and does, also one that the player doesn't own. Fill it, then show it.</summary>
public sealed class RoomInfoPopupPanel : MenuPanel
{
    public void UpdateRoomInfo(RoomDesign roomDesign, Skin? skin = null) => Pending.Note();
}
