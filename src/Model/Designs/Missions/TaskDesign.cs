using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Missions;

/// <summary>A goal with a reward, for a player, a fleet or everybody together.</summary>
public sealed partial class TaskDesign : OvObject
{
    [Wire] public int TaskDesignId { get; set; }
    [Wire] public string Name { get; set; } = "";
    [Wire] public string Description { get; set; } = "";
    [Wire] public TaskCategory TaskCategory { get; set; }
    [Wire] public ObjectiveType ObjectiveType { get; set; }
    [Wire] public string ObjectiveArgument { get; set; } = ""; // of a BattleReport task: an expression over the report
    [Wire] public int ObjectiveAmount { get; set; }
    [Wire] public string RewardString { get; set => reward.SetUnlessEmpty(field = value); } = "";
    [Wire] public int SeasonDesignId { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime AvailableFrom { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime AvailableTo { get; set; }
    [Wire] public int GlobalProgress { get; set; } // of all players together
    [Wire] public int IconSpriteId { get; set; }
    [Wire] public int Flags { get; set; } // bits of TaskDesignFlagsType

    // Carried, never read.
    [Wire] public string RewardDistributionString { get; set; } = "";
}
