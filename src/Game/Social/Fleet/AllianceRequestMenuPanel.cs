namespace Orvane.Game.Social.Fleet;

/// <summary>The crew that members lend to each other.</summary>
public sealed class AllianceRequestMenuPanel : MenuPanel
{
    /// <summary>The room that gets who is borrowed.</summary>
    public RoomEntity? allianceRoomEntity { get; set; }
}
