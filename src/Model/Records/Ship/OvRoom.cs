using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Items;
using Orvane.Model.Shared.Enums;
using static Orvane.Model.Shared.Wire.DateForm;

namespace Orvane.Model.Records.Ship;

/// <summary>One room of a ship.</summary>
public partial class OvRoom : OvObject
{
    public const int ROOM_SWITCH_TIME = 3600;

    [Wire] public int RoomId { get; set; }
    [Wire] public int RoomDesignId { get; set; }
    [Wire] public int ShipId { get; set; }

    /// <summary>The grid cell of the room's top left corner, with <see cref="Column"/>.</summary>
    [Wire] public int Row { get; set; }

    [Wire] public int Column { get; set; }

    /// <summary>The status as the server last told it; <see cref="RoomStatus"/> also knows when a construction is done.</summary>
    [Wire("RoomStatus")] public RoomStatus ServerRoomStatus { get; set; }

    /// <summary>The start of the running construction or upgrade.</summary>
    [Wire(Date = Origin)] public DateTime ConstructionStartDate { get; set; }

    [Wire] public int UpgradeRoomDesignId { get; set; }
    [Wire("PreviousSkinKey")] public int PreviousSkinId { get; set; }
    [Wire("CurrentSkinKey")] public int CurrentSkinId { get; set; }

    /// <summary>Stored charges, in a room that is refilled.</summary>
    [Sync] [Wire] public int CapacityUsed { get; set; }

    /// <summary>The start of the item that is being made. Both sides count from the same second.</summary>
    [Wire(Date = Origin)] public DateTime ManufactureStartDate { get; set => field = GameDate.WholeSeconds(value); }

    [Wire] public int Manufactured { get; set; }

    /// <summary>The items in production as entries; in a recycling room, the ids of the blended crew.</summary>
    [Wire] public string ManufactureString { get; set; } = "";

    /// <summary>The items in production as they were paid for: see <see cref="Rules.Ships.AmmoBill"/>.</summary>
    [Wire] public string ManufactureBill { get; set; } = "";

    /// <summary>The items to keep in stock, as entries.</summary>
    [Wire] public string TargetManufactureString { get; set; } = "";

    [Wire] public string SalvageString { get; set; } = "";

    [Wire] public int RandomSeed { get; set; }
    [NoSync] [Wire] public int TargetRoomId { get; set; }
    [Wire] public int TargetCraftId { get; set; }
    [Sync] [Wire] public int AssignedPower { get; set; }
    [Sync] [Wire] public int SystemPower { get; set; }
    [Sync] [Wire] public int PowerGenerated { get; set; }
    [NoSync] [Wire] public int TotalDamage { get; set; }
    [Sync] [Wire] public decimal Progress { get; set; }

    /// <summary>Progress that was bought.</summary>
    [Sync] public decimal RushedProgress { get; set; }

    public decimal TotalProgress => Progress + RushedProgress;

    [Wire] public double CenterX { get; set; }
    [Wire] public double CenterY { get; set; }

    [Wire("ItemIds")] public List<int> ModuleItemIds { get; set; } = [];

    /// <summary><see cref="ModuleItemIds"/> as requests carry them.</summary>
    public string ModuleItemIdsString { get => IdList.Format(ModuleItemIds); set => ModuleItemIds = IdList.Parse(value); }

    /// <summary>The modules themselves. Setting them also sets their ids.</summary>
    public List<OvItem> ModuleItems
    {
        get;
        set
        {
            field = value;
            ModuleItemIds = [.. value.Select(item => item.ItemId)];
        }
    } = [];

    /// <summary>The room's orders.</summary>
    [WireList("RoomActions", "RoomAction")] public List<OvRoomAction> RoomActions { get; set; } = [];

    /// <summary>The orders that set the room's power, its ammunition and its target, in order.</summary>
    public List<BattleOrder> setPowerActionList { get; } = [];

    public List<BattleOrder> setItemActionList { get; } = [];
    public List<BattleOrder> targetActionList { get; } = [];

    /// <summary>The working hit points in hundredths.</summary>
    public double Hp { get; set; }

    public Vector2Double Position { get; set; }

    /// <summary>A room that the server doesn't know yet stays locked.</summary>
    public bool Locked { get; set => field = value || RoomId < 1; }

    public bool rearming { get; set; }
    [NoSync] public bool destroyed { get; set; }
    public bool constructing { get; set; }
    public int defenceEnhance { get; set; }
    public int fireResistance { get; set; }
    public int tempDefence { get; set; }
    [Sync] public double ReloadModifier { get; set; } = 1;
}
