using Orvane.Model.Designs.Metadata;
using Orvane.Model.Records.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Items;

/// <summary>Anything that can be owned in numbers: resources, gear, ammunition, modules, books, boosters.</summary>
public sealed partial class ItemDesign : OvObject
{
    private Parsed<ItemDesignMetadata?> metadata = new("");

    [Wire] public int ItemDesignId { get; set; }
    [Wire] public string ItemDesignName { get; set; } = "";
    [Wire] public string ItemDesignNameEN { get; set; } = ""; // the inventory's search finds it too
    [Wire] public string ItemDesignKey { get; set; } = "";
    [Wire] public string ItemDesignDescription { get; set; } = "";
    [Wire] public ItemType ItemType { get; set; }
    [Wire] public ItemSubType ItemSubType { get; set; }
    [Wire(Else = Rarity.None)] public Rarity Rarity { get; set; }
    [Wire] public EnhancementType EnhancementType { get; set; }
    [Wire] public double EnhancementValue { get; set; }
    [Wire] public ModuleType ModuleType { get; set; }
    [Wire] public int ModuleArgument { get; set; } // strength of the module
    [Wire] public int MineralCost { get; set; }
    [Wire] public int GasCost { get; set; }
    [Wire("ManufactureCost")] public string? ManufactureCostString { get => manufactureCost.Text; set => manufactureCost.Text = value; }
    [Wire] public int BuildTime { get; set; } // seconds; of a usable item, its pause
    [Wire] public int BuildPrice { get; set; }
    [Wire] public int MinRoomLevel { get; set; } // of the room that makes it
    [Wire] public int Rank { get; set; } // of the room that makes it
    [Wire] public int MinShipLevel { get; set; }
    [Wire] public int RequiredResearchDesignId { get; set; }
    [Wire] public int RootItemDesignId { get; set; }
    [Wire] public int ParentItemDesignId { get; set; } // the design that it is upgraded from
    [Wire("Ingredients")] public string IngredientsString { get => WriteIngredients(); set => ReadIngredients(value); } // "1101x3|5x20"
    [Wire] public int ItemSpace { get; set; }
    [Wire] public int MarketPrice { get; set; } // ridudiv
    [Wire] public int FairPrice { get; set; } // ridudiv
    [Wire] public int OurPrice { get; set; } // ridudiv
    [Wire] public int DropChance { get; set; }
    [Wire] public int MissileDesignId { get; set; }
    [Wire] public int CraftDesignId { get; set; }
    [Wire] public int CharacterDesignId { get; set; }
    [Wire] public int RoomDesignId { get; set; }
    [Wire] public int TrainingDesignId { get; set; }
    [Wire] public int SituationDesignId { get; set; }
    [Wire] public int CharacterPartId { get; set; }
    [Wire] public int RaceId { get; set; }
    [Wire("Content")] public string? ContentString { get => content.Text; set => content.Text = value; } // what is inside
    [Wire] public int Priority { get; set; } // of modules in a battle
    [Wire] public int ReloadModifier { get; set; } // percent; 100 changes nothing
    [Wire] public string RequirementString { get => requirements.Text ?? ""; set => requirements.Text = value; }
    [Wire] public int MaxCount { get; set; } // 0: any number
    [Wire] public int Flags { get; set; } // bits of ItemDesignFlagType
    [Wire] public int ImageSpriteId { get; set; }
    [Wire] public int LogoSpriteId { get; set; }
    [Wire] public int BorderSpriteId { get; set; }
    [Wire] public int ParticleSpriteId { get; set; }
    [Wire] public int AnimationId { get; set; }
    [Wire] public int ActiveAnimationId { get; set; }
    [Wire] public int SoundFileId { get; set; }
    [Wire] public int EquipSoundFileId { get; set; }
    [Wire] public OvCharacterPart? CharacterPart { get; set; } // what it adds to its wearer's figure
    [Wire("Metadata")] public string? MetadataString { get => metadata.Text; set => metadata.Text = value; }

    public ItemDesignMetadata? Metadata => metadata.Get(OvJsonObject.Create<ItemDesignMetadata>);
}
