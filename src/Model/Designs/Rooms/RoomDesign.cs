using Orvane.Model.Designs.Metadata;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Rooms;

/// <summary>A kind of room at one of its levels.</summary>
public sealed partial class RoomDesign : OvObject
{
    private Parsed<RoomDesignMetadata?> metadata = new("");

    [Wire] public int RoomDesignId { get; set; }
    [Wire] public int RootRoomDesignId { get; set; } // the first step of its line
    [Wire] public int UpgradeFromRoomDesignId { get; set; }
    [Wire] public int Level { get; set; } // step along the line
    [Wire] public int MinShipLevel { get; set; }
    [Wire] public string RoomName { get; set; } = ""; // with its level: "Rocket Rack Lv.3"
    [Wire] public string RoomShortName { get; set; } = "";
    [Wire] public string RoomDescription { get; set; } = "";
    [Wire] public RoomType RoomType { get; set; }
    [Wire] public CategoryType CategoryType { get; set; }
    [Wire] public int Rows { get; set; } // cells
    [Wire] public int Columns { get; set; } // cells
    [Wire] public int SupportedGridTypes { get; set; } // bits of the hull's cells: 1 inside, 2 mount
    [Wire] public int ConstructionTime { get; set; } // seconds
    [Wire] public string PriceString { get; set => price.SetUnlessEmpty(field = value); } = "";
    [Wire("MaxSystemPower")] public int ServerMaxSystemPower { get; set; } // whole units it can take
    [Wire("MaxPowerGenerated")] public int ServerMaxPowerGenerated { get; set; } // whole units
    [Wire] public int Capacity { get; set; } // what a room can most of all; its meaning and unit go by type, as with the next two
    [Wire] public int MinRange { get; set; }
    [Wire] public int Range { get; set; }
    [Wire] public int ReloadTime { get; set; } // frames
    [Wire] public int ActivationDelay { get; set; } // frames
    [Wire] public int CooldownTime { get; set; } // frames
    [Wire] public ItemType ManufactureType { get; set; } // what it makes or stores
    [Wire] public int ManufactureCapacity { get; set; } // units held until collected; Shield and Engine: hundredths
    [Wire] public float ManufactureRate { get; set; } // units a second
    [Wire] public int ItemRank { get; set; } // of the items that it makes or uses
    [Wire] public int MissileDesignId { get; set; }
    [Wire] public int CraftDesignId { get; set; }
    [Wire] public string? RefillCostString { get => refillCost.Text; set => refillCost.Text = value; }
    [Wire] public int DefaultDefenceBonus { get; set; } // percent
    [Wire] public EnhancementType EnhancementType { get; set; } // the crew skill that speeds it up
    [Wire] public int RoomVariantType { get; set; } // tells rooms of one type apart: a Trap of variant 1 stuns
    [Wire] public int Flags { get; set; } // bits of RoomFlags
    [Wire] public string RequirementString { get => requirements.Text ?? ""; set => requirements.Text = value; }
    [Wire] public int MaxCount { get; set; } // limit for limited sales
    [Wire] public bool FlipOnEnemyShip { get; set; }
    [Wire] public int ImageSpriteId { get; set; }
    [Wire] public int ConstructionSpriteId { get; set; }
    [Wire] public int LogoSpriteId { get; set; }
    [Wire("Metadata")] public string? MetadataString { get => metadata.Text; set => metadata.Text = value; }
    public RoomDesignMetadata? Metadata => metadata.Get(OvJsonObject.Create<RoomDesignMetadata>);

    // Carried, never read.
    [Wire] public int RandomImprovements { get; set; }
    [Wire] public int ImprovementAmounts { get; set; }
    [Wire] public bool Rotate { get; set; }
}
