using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Ship;

/// <summary>
/// Hull, shield and power. Hull and shield are in hundredths, but for <see cref="ShipCurrentHP"/>; power is in whole units.
/// </summary>
public partial class OvShip
{
    private Link<ShipDesign> design, upgradeDesign;
    private Link<SpriteDesign> allianceSprite;
    private int? ownRows, ownColumns;
    private int[,]? ownMask;

    public ShipDesign? ShipDesign => design.Get(ShipDesignId);
    public ShipDesign? UpgradeShipDesign => upgradeDesign.Get(UpgradeShipDesignId);
    public SpriteDesign? AllianceSprite => allianceSprite.Get(AllianceSpriteId);
    public ItemDesign? SkinItemDesign => Lookups.Current.Find<ItemDesign>(SkinItemDesignId);

    /// <summary>What the shield looks like, and when something hits it.</summary>
    public SpriteDesign? ShieldSprite { get => field ?? Lookups.Current.FindSprite("Shield"); set; }

    public SpriteDesign? ShieldActiveSprite { get => field ?? Lookups.Current.FindSprite("ShieldActive"); set; }

    /// <summary>The size of <see cref="mask"/>: the hull's, unless a scene sets another one.</summary>
    public int rows { get => ownRows ?? ShipDesign?.Rows ?? 0; set => ownRows = value; }

    public int columns { get => ownColumns ?? ShipDesign?.Columns ?? 0; set => ownColumns = value; }

    /// <summary>The grid type of each cell by column and row; 0 where the hull has none.</summary>
    public int[,] mask { get => ownMask ?? ShipDesign?.Cells ?? new int[0, 0]; set => ownMask = value; }

    /// <summary>Where its cells are. For a mirrored ship, take it <c>with { IsMirrored = true }</c>.</summary>
    public ShipGeometry Geometry => new(columns, rows);

    /// <summary>What hull rooms add, stored ones too.</summary>
    public int BonusHp => CapacityOf((_, design) => design.RoomType == RoomType.Hull) * 100;

    public double MaxHp => (ShipDesign?.Hp ?? 0) + BonusHp;

    /// <summary>Whole hull points now: the crew repairs all the time.</summary>
    public double ShipCurrentHP => ShipDesign is { } hull
        ? HullRepair.Points(InitialHP, MaxHp, hull.RepairTime, (Lookups.Current.CurrentTime - UpdateDate).TotalSeconds) / 100
        : 0;

    public double MaxShield =>
        100 * CapacityOf((room, design) => design.RoomType == RoomType.Shield && room.RoomStatus == RoomStatus.Normal);

    public double AvailableShield =>
        100 * CapacityOf((room, design) => design.RoomType == RoomType.Shield && room.RoomStatus == RoomStatus.Normal && room.Hp > 0);

    public virtual int MaxPower => CalculateMaxPower();

    /// <summary>What no room wants of the reactors' power.</summary>
    public int PowerLeft => Math.Max(0, MaxPower - PlacedRooms.Sum(static room => room.RoomDesign!.PowerWanted));

    public double ImmunityTimeRemaining => (ImmunityDate - Lookups.Current.CurrentTime).TotalSeconds;

    public int CalculateMaxPower()
    {
        int sum = 0;
        foreach (OvRoom room in Rooms)
            if (room.RoomType == RoomType.Reactor && room.IsWorking) sum += BattleMath.ToInt(Math.Floor(room.MaxHp / 100));
        return sum;
    }
}
