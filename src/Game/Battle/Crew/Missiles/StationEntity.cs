namespace Orvane.Game.Battle.Crew.Missiles;

/// <summary>The station that supports a ship from afar.</summary>
public sealed class StationEntity : GameEntity
{
    public ShipDesign? stationShipDesign;
    public List<RoomDesign> stationRoomDesigns = [];

    /// <summary>All its rooms may shoot.</summary>
    public void InitializeRooms() => Pending.Note();

    public void ShowShipNew(bool animateScale, float scaleTime) => Pending.Note();

    /// <summary>Lets the pictures of its designs go.</summary>
    public void ClearEngineSpriteData() => Pending.Note();

    public override void RunNextFrame() => Pending.Note();
}
