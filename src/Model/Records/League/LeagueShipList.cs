namespace Orvane.Model.Records.League;

/// <summary>The ships that a player has put together for the league.</summary>
[Wire("ShipService")]
public sealed class LeagueShipList : OvObject
{
    [Wire] public UseSaveIndex? UseSaveIndex { get; set; }
    [Wire("DefendSaveIndex")] public DefendSaveIndex? DefendLayoutSaveIndex { get; set; }
    [WireList("LayoutShips", "LayoutShip")] public List<LayoutShip> Ships { get; } = [];
}

/// <summary>The one that they change now.</summary>
public sealed class UseSaveIndex : OvObject
{
    [Wire("curSaveIndex")] public int CurSaveIndex { get; set; }
}

/// <summary>The one that others attack.</summary>
public sealed class DefendSaveIndex : OvObject
{
    [Wire("defendSaveIndex")] public int CurDefendSaveIndex { get; set; }
}

public sealed class LayoutShip : OvObject
{
    [Wire] public int SpriteId { get; set; }
    [Wire] public int AttackCount { get; set; }
    [Wire] public int SaveIndex { get; set; }
    [Wire("UpdateDate", Date = DateForm.Origin)] public DateTime updateDate { get; set; } = GameDate.Origin;
}
