using Orvane.Model.Designs.Metadata;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Ships;

/// <summary>A hull.</summary>
public sealed partial class ShipDesign : OvObject
{
    private Parsed<ShipDesignMetadata?> metadata = new("");

    [Wire] public int ShipDesignId { get; set; }
    [Wire] public string ShipDesignName { get; set; } = "";
    [Wire] public string ShipDescription { get; set; } = "";
    [Wire] public int ShipLevel { get; set; }
    [Wire] public int RequiredShipDesignId { get; set; } // the hull it is upgraded from
    [Wire] public int Rows { get; set; } // cells
    [Wire] public int Columns { get; set; } // cells
    [Wire] public string Mask { get; set; } = ""; // Rows x Columns digits, row by row: 0 no cell, otherwise its grid type's bits
    [Wire("Hp")] public double ServerHp { get; set; } // whole hull points
    [Wire] public int RepairTime { get; set; } // seconds for one hull point
    [Wire] public int ExteriorSpriteId { get; set; }
    [Wire] public int InteriorSpriteId { get; set; }
    [Wire] public int LogoSpriteId { get; set; }
    [Wire] public int MiniShipSpriteId { get; set; } // on the map and in backgrounds
    [Wire] public int UpgradeTime { get; set; } // seconds to reach this hull
    [Wire] public int RaceId { get; set; } // faction; 0: any
    [Wire] public int RoomFrameSpriteId { get; set; }
    [Wire] public int LiftSpriteId { get; set; }
    [Wire] public int DoorFrameLeftSpriteId { get; set; }
    [Wire] public int DoorFrameRightSpriteId { get; set; }
    [Wire] public int UpgradeOffsetRows { get; set; } // where the old grid lies in this one
    [Wire] public int UpgradeOffsetColumns { get; set; }
    [Wire] public int EngineX { get; set; } // thrusters, in pixels from the top left corner
    [Wire] public int EngineY { get; set; }
    [Wire] public int ThrustParticleSpriteId { get; set; }
    [Wire] public int ThrustLineAnimationId { get; set; }
    [Wire] public float ThrustScale { get; set; }
    [Wire] public int FlagX { get; set; } // fleet flag, likewise
    [Wire] public int FlagY { get; set; }
    [Wire] public int MineralCapacity { get; set; } // stored by the hull alone
    [Wire] public int GasCapacity { get; set; }
    [Wire] public int EquipmentCapacity { get; set; } // items
    [Wire] public int RequiredResearchDesignId { get; set; }
    [Wire] public bool AllowInteracial { get; set; } // captains of other factions may buy it
    [Wire(Strict = true)] public ShipType ShipType { get; set; }
    [Wire("UnlockCost")] public string? UnlockCostString { get => unlockCost.Text; set => unlockCost.Text = value; }

    /// <summary>What it costs to come from the hull before.</summary>
    [Wire("UpgradeCost")] public string? UpgradeCostString { get => upgradeCost.Text; set => upgradeCost.Text = value; }

    [Wire] public int UnlockFromShipDesignId { get; set; }
    [Wire] public string RequirementString { get => requirements.Text ?? ""; set => requirements.Text = value; }
    [Wire] public VisibilityFlags VisibilityFlags { get; set; }
    [Wire("Metadata")] public string? MetadataString { get => metadata.Text; set => metadata.Text = value; }
    public ShipDesignMetadata? Metadata => metadata.Get(text => text.Length == 0 ? null : OvJsonObject.Create<ShipDesignMetadata>(text));
}
