using Orvane.Model.Designs.Metadata;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Crew;

/// <summary>A kind of crew member: captains, people to hire and androids.</summary>
public sealed class CharacterDesign : OvObject
{
    private Parsed<CharacterDesignMetadata?> metadata = new("");
    private Parsed<int[]> boostValues;

    private Link<SpriteDesign> profile;
    private Link<CollectionDesign> collection;

    [Wire] public int CharacterDesignId { get; set; }
    [Wire] public int RootCharacterDesignId { get; set; } // shared by designs that may merge
    [Wire] public string CharacterDesignName { get; set; } = "";
    [Wire] public string CharacterDesignDescription { get; set; } = "";
    [Wire] public GenderType GenderType { get; set; }
    [Wire] public RaceType RaceType { get; set; }
    [Wire(Else = Rarity.None)] public Rarity Rarity { get; set; }
    public string RarityString => Rarity.ToString();
    [Wire] public ProgressionType ProgressionType { get; set; } // curve from level 1 to MaxCharacterLevel
    [Wire] public int Hp { get; set; } // at level 1; the Final values at MaxCharacterLevel
    [Wire] public int FinalHp { get; set; }
    [Wire] public double Attack { get; set; } // hit points a second
    [Wire] public double FinalAttack { get; set; }
    [Wire] public double Repair { get; set; } // room points a second
    [Wire] public double FinalRepair { get; set; }
    [Wire] public double Pilot { get; set; } // percent of speed for the room, like all station skills
    [Wire] public double FinalPilot { get; set; }
    [Wire] public double Engine { get; set; }
    [Wire] public double FinalEngine { get; set; }
    [Wire] public double Science { get; set; }
    [Wire] public double FinalScience { get; set; }
    [Wire] public double Weapon { get; set; }
    [Wire] public double FinalWeapon { get; set; }
    [Wire] public double Research { get; set; }
    [Wire] public double FinalResearch { get; set; }
    [Wire] public int FireResistance { get; set; }
    [Wire] public double WalkingSpeed { get; set; } // pixels a frame
    [Wire] public int RunSpeed { get; set; }
    [Wire] public SpecialAbilityType SpecialAbilityType { get; set; }
    [Wire] public int SpecialAbilityArgument { get; set; } // hit points, room points or frames
    [Wire] public int SpecialAbilityFinalArgument { get; set; }
    [Wire] public int MaxCharacterLevel { get; set; }
    [Wire] public int TrainingCapacity { get; set; }
    [Wire] public string? BoostValuesString { get => boostValues.Text; set => boostValues.Text = value; }
    public int[] BoostValues => BoostValuesString == null ? [] : boostValues.Get(ParseBoostValues); // extra training capacity of each merge
    [Wire] public int EquipmentMask { get; set; } // bits of the equipment kinds in ItemSubType
    [Wire] public int CollectionDesignId { get; set; }
    [Wire] public int MineralCost { get; set; } // hiring
    [Wire] public int GasCost { get; set; }
    [Wire] public int MinShipLevel { get; set; }
    [Wire] public int MaxCount { get; set; } // 0: any number
    [Wire] public int Flags { get; set; } // bits of CharacterDesignFlagType
    [Wire] public int TagFlags { get; set; } // bits of the role tags on the card
    [Wire] public int Chance { get; set; }
    [Wire] public int TapSoundFileId { get; set; }
    [Wire] public int ActionSoundFileId { get; set; }
    [Wire] public string SpeechVoice { get; set; } = "";
    [Wire] public string SpeechPhrases { get; set; } = ""; // spoken lines
    [Wire] public double SpeechRate { get; set; }
    [Wire] public double SpeechPitch { get; set; }
    [Wire] public int ProfileSpriteId { get; set; }
    [WireList("CharacterParts", "CharacterPart")] public List<OvCharacterPart> CharacterParts { get; } = [];
    [Wire("Metadata")] public string? MetadataString { get => metadata.Text; set => metadata.Text = value; }
    public CharacterDesignMetadata? Metadata => metadata.Get(OvJsonObject.Create<CharacterDesignMetadata>);

    // Carried, never read.
    [Wire] public int Level { get; set; }
    [Wire] public double ManufactureRate { get; set; }
    [Wire] public int XpRequirementScale { get; set; }

    private static int[] ParseBoostValues(string text) => [.. text.Split(',').Select(WireNumbers.ToNumber)];

    public SpriteDesign? ProfileSprite => profile.Get(ProfileSpriteId);
    public CollectionDesign? CollectionDesign => collection.Get(CollectionDesignId);

    /// <summary>The member has a place for that kind of equipment.</summary>
    public bool CanWear(ItemSubType kind) => (int)kind is > 0 and < 64 && (EquipmentMask & (int)kind) != 0;

    /// <summary>The first designs are the captains with whom a game begins.</summary>
    public bool IsCaptain => CharacterDesignId < 7 || HasFlag(CharacterDesignFlagType.IsCaptain);

    /// <summary>What they do best at a station. Fighters, who are equally bad at all of them, do best without one.</summary>
    public EnhancementType Trade
    {
        get
        {
            (EnhancementType Skill, double Value)[] skills =
            [
                (EnhancementType.Pilot, FinalPilot), (EnhancementType.Engine, FinalEngine), (EnhancementType.Science, FinalScience),
                (EnhancementType.Weapon, FinalWeapon),
            ];
            (EnhancementType skill, double best) = skills.MaxBy(static skill => skill.Value);
            return skills.Count(other => other.Value == best) == 1 ? skill : EnhancementType.Attack;
        }
    }

    public bool HasFlag(CharacterDesignFlagType flag) => (Flags & (int)flag) != 0;

    public int RidudivValue => Rarity switch
    {
        Rarity.Common => 20,
        Rarity.Elite => 100,
        Rarity.Unique => 300,
        Rarity.Epic => 1000,
        Rarity.Hero or Rarity.Special => 2800,
        Rarity.Legendary => 4500,
        _ => 0,
    };
}
