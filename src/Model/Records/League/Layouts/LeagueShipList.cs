namespace Orvane.Model.Records.League.Layouts;

/// <summary>The ships that a player has put together for the league.</summary>
[Wire("ShipService")]
public sealed class LeagueShipList : OvObject
{
    [Wire] public UseSaveIndex? UseSaveIndex { get; set; }
    [Wire("DefendSaveIndex")] public DefendSaveIndex? DefendLayoutSaveIndex { get; set; }
    [WireList("LayoutShips", "LayoutShip")] public List<LayoutShip> Ships { get; } = [];
}
