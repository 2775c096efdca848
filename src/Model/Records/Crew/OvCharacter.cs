using System.Text.Json;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Json;
using static Orvane.Model.Shared.Wire.DateForm;

namespace Orvane.Model.Records.Crew;

/// <summary>One crew member.</summary>
public partial class OvCharacter : OvObject
{
    private Parsed<List<Training>> trainingData = new("");

    public OvCharacter() => currentStats = new CharacterStats(this);

    [Wire] public int CharacterId { get; set; }
    [Wire] public int CharacterDesignId { get; set; }
    [Wire] public string CharacterName { get; set; } = "";
    [Wire] public int Level { get; set; }
    [Wire] public int Xp { get; set; }

    /// <summary>The ship that the member is on; <see cref="OwnerShipId"/> is its owner's.</summary>
    [Wire] public int ShipId { get; set; }

    [Wire] public int OwnerShipId { get; set; }
    [Wire] public string OwnerUsername { get; set; } = "";

    /// <summary>The room where the member is placed; 0 for none.</summary>
    [Wire] public int RoomId { get; set; }

    [NoSync] [Wire] public int TargetRoomId { get; set; }

    /// <summary>Where the member was before: the room that they walk from in a battle, and their post while the fleet has them.</summary>
    [Wire] public int OriginRoomId { get; set; }

    /// <summary>When the member was lent to a fleet.</summary>
    [Wire(Date = Origin)] public DateTime DeploymentDate { get; set; } = GameDate.Origin;

    [Wire(Date = Origin)] public DateTime AvailableDate { get; set; } = GameDate.Origin;

    /// <summary>1 marks a favorite.</summary>
    [Wire] public int Flags { get; set; }

    [Wire] public int TagFlags { get; set; }

    /// <summary>Not yet seen by the player.</summary>
    [Wire] public bool IsNew { get; set => IsNewThisSession |= field = value; }

    public bool IsNewThisSession { get; set; }

    [Wire] public int SkillPoints { get; set; }

    /// <summary>In percent, as are all improvements but that of stamina, which is in points.</summary>
    [Wire] public int HpImprovement { get; set; }

    [Wire] public int PilotImprovement { get; set; }
    [Wire] public int RepairImprovement { get; set; }
    [Wire] public int WeaponImprovement { get; set; }
    [Wire] public int ScienceImprovement { get; set; }
    [Wire] public int EngineImprovement { get; set; }
    [Wire] public int AttackImprovement { get; set; }
    [Wire] public int AbilityImprovement { get; set; }
    [Wire] public int StaminaImprovement { get; set; }

    /// <summary>How tired the member is, in hours of rest.</summary>
    [Wire] public int Fatigue { get; set; }

    /// <summary>The running training, or the last one.</summary>
    [Wire] public int TrainingDesignId { get; set; }

    [Wire(Date = Origin)] public DateTime TrainingEndDate { get; set; } = GameDate.Origin;

    /// <summary>Enhancements taken, each of which makes room for more training.</summary>
    [Wire] public int BoostLevel { get; set; }

    /// <summary><see cref="TrainingData"/> as JSON.</summary>
    [Wire("TrainingData")]
    public string TrainingDataString { get => trainingData.Text ?? ""; set => trainingData.Text = value; }

    /// <summary>The steps of a training, also those that are still to come.</summary>
    public List<Training> TrainingData
    {
        get => trainingData.Get(text =>
            string.IsNullOrWhiteSpace(text) ? [] : JsonSerializer.Deserialize<List<Training>>(text, GameJson.Options) ?? []);
        set => TrainingDataString = value.Count > 0 ? JsonSerializer.Serialize(value, GameJson.Options) : "";
    }

    [Wire("ItemIds")] public List<int> EquippedItemIds { get; set; } = [];

    /// <summary><see cref="EquippedItemIds"/> as requests carry them.</summary>
    public string ItemIds { get => IdList.Format(EquippedItemIds); set => EquippedItemIds = IdList.Parse(value); }

    /// <summary>The equipment itself. Setting it also sets its ids.</summary>
    public virtual List<OvItem> EquippedItems
    {
        get;
        set
        {
            field = value;
            EquippedItemIds = [.. value.Select(item => item.ItemId)];
        }
    } = [];

    public virtual OvItem[] Items => [];

    /// <summary>The member's orders.</summary>
    [WireList("CharacterActions", "CharacterAction")] public List<OvCharacterAction> CharacterActions { get; set; } = [];

    /// <summary>The orders that choose a target, and those that use the special power, in order.</summary>
    public List<BattleOrder> targetActionList { get; } = [];

    public List<BattleOrder> usePowerAICommands { get; } = [];

    [Wire] public double XCoordinate { get; set; }
    [Wire] public double YCoordinate { get; set; }
    [Wire] public double XCoordinateShipRelative { get; set; }
    [Wire] public double YCoordinateShipRelative { get; set; }
    [Wire] public double BattleCharacterHp { get; set; }
    [Wire] public int Stamina { get; set; }

    /// <summary>The battle frame of the next attack or repair.</summary>
    [Wire] public int FrameToAttackOrRepair { get; set; }

    /// <summary>The working hit points in hundredths.</summary>
    public virtual double Hp { get; set; }

    public CharacterStatus characterStatus { get; set; }
    [Sync] public CharacterStats currentStats { get; private set; }
    [Sync] public CollectionBonus collectionBonus { get; } = new();

    /// <summary>The order in which battles and menus read a crew.</summary>
    public static IEnumerable<T> ByName<T>(IEnumerable<T> crew) where T : OvCharacter =>
        crew.OrderBy(member => Names.SortKey(member.CharacterName), StringComparer.Ordinal).ThenBy(member => member.CharacterId);
}
