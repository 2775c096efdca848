namespace Orvane.Model.Designs.Rooms;

[Wire("RoomDesigns")]
public sealed class RoomDesignsContainer : DesignAbstractContainer<RoomDesignsContainer, RoomDesign>
{
    public List<RoomDesign> roomDesigns => Records;
}
