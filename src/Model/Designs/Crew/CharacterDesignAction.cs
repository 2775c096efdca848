namespace Orvane.Model.Designs.Crew;

/// <summary>One AI line that a crew member brings along.</summary>
public sealed partial class CharacterDesignAction : OvObject
{
    [Wire] public int CharacterDesignActionId { get; set; }
    [Wire] public int CharacterDesignId { get; set; }
    [Wire] public int CharacterDesignActionIndex { get; set; }
    [Wire] public int ConditionTypeId { get; set; }
    [Wire] public int ActionTypeId { get; set; }
}
