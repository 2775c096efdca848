using Orvane.Model.Designs.Rooms;

namespace Orvane.Model.Records.Ship;

/// <summary>A craft's state in a battle.</summary>
public sealed class OvCraft : OvObject
{
    [Wire] public int CraftId { get; set; }
    [Sync] [Wire("BattleHp")] public double Hp { get; set; }

    /// <summary>Kept to five decimals.</summary>
    [Sync] [Wire] public decimal Progress { get; set => field = Math.Round(value, 5, MidpointRounding.AwayFromZero); }

    /// <summary>The battle frame of its arrival.</summary>
    [Sync] [Wire] public int ArrivedFrame { get; set; }

    [Wire] public double PositionX { get; set; }
    [Wire] public double PositionY { get; set; }
    [Wire] public int TargetRoomId { get; set; }

    /// <summary>Set by the battle that launches the craft.</summary>
    [Sync] public CraftDesign? CraftDesign { get; set; }
}
