using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Skins;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Ship;

/// <summary>What follows from a room's design and from the time.</summary>
public partial class OvRoom
{
    private Link<RoomDesign> design, upgradeDesign;
    private Link<MissileDesign> missile;
    private Link<Skin> currentSkin;

    public RoomDesign? RoomDesign => design.Get(RoomDesignId);
    public RoomType RoomType => RoomDesign?.RoomType ?? RoomType.None;
    public CategoryType CategoryType => RoomDesign?.CategoryType ?? CategoryType.Weapon;
    public string RoomName => RoomDesign?.RoomName ?? "";
    public int Level => RoomDesign?.Level ?? 0;

    /// <summary>The cells that it covers when it stands on its ship.</summary>
    public CellBlock Cells => new(Column, Row, RoomDesign?.Columns ?? 0, RoomDesign?.Rows ?? 0);

    /// <summary>What the running work makes of the room; while it is first built, what it is.</summary>
    public RoomDesign? UpgradeToRoomDesign
    {
        get => upgradeDesign.Get(UpgradeToRoomDesignId);
        set => upgradeDesign.Set(UpgradeToRoomDesignId, value);
    }

    /// <summary>For whoever tells of the work on it.</summary>
    public string NameWhenReady => (UpgradeToRoomDesign ?? RoomDesign)?.RoomName ?? "";

    public double ConstructionTimeElapsed => (Lookups.Current.BattleTime - ConstructionStartDate).TotalSeconds;

    /// <summary>How many seconds the work on the room still takes. Ships of missions have no work to wait for.</summary>
    public float ConstructionTimeRemaining =>
        UpgradeToRoomDesign is not { } goal || Lookups.Current.Of(this).CurrentUser?.UserType == UserType.Mission
            ? 0
            : Math.Max(0, goal.ConstructionTime - (float)ConstructionTimeElapsed);

    /// <summary>A room is normal again as soon as the work on it is done.</summary>
    public virtual RoomStatus RoomStatus
    {
        get => ServerRoomStatus is RoomStatus.Building or RoomStatus.Upgrading && ConstructionTimeRemaining <= 0
            ? RoomStatus.Normal : ServerRoomStatus;
        set => ServerRoomStatus = value;
    }

    /// <summary>The room stands on the ship and has been built, though it may be worked on.</summary>
    public bool IsPlaced => RoomStatus is not (RoomStatus.Inventory or RoomStatus.Building);

    /// <summary>The room does what it is for.</summary>
    public bool IsWorking => RoomStatus is RoomStatus.Normal or RoomStatus.Upgrading;

    /// <summary>The hit points of the whole room, in hundredths.</summary>
    public double MaxHp => RoomDesign is not { } built || (built.RoomType == RoomType.Reactor && RoomStatus == RoomStatus.Building)
        ? 0
        : built.MaxSystemPower + built.MaxPowerGenerated;

    /// <summary>In hundredths. What runs on charges gives no more than it holds.</summary>
    public int MaxPowerGeneratable => RoomDesign is not { } built ? 0
        : built.RefillCost.Length == 0 ? built.MaxPowerGenerated
        : Math.Min(CapacityUsed * 100, built.MaxPowerGenerated);

    public int TotalDefenceBonus => defenceEnhance + tempDefence + (RoomDesign?.DefaultDefenceBonus ?? 0);

    public MissileDesign? MissileDesign { get => missile.Get(MissileDesignId); set => missile.Set(MissileDesignId, value); }

    /// <summary>When the room will hold as much as it can; never for one that makes nothing.</summary>
    public DateTime ManufactureFullDate =>
        RoomDesign is not { } built
            ? DateTime.MaxValue : Production.FullDate(ManufactureStartDate, built.ManufactureRate, built.ManufactureCapacity);

    public Skin? CurrentSkin => currentSkin.Get(CurrentSkinId);

    protected virtual int MissileDesignId => RoomDesign?.MissileDesignId ?? 0;

    private int UpgradeToRoomDesignId => ServerRoomStatus == RoomStatus.Building ? RoomDesignId : UpgradeRoomDesignId;
}
