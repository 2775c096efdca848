namespace Orvane.Model.Designs.Items;

/// <summary>One AI line that an AI book holds.</summary>
public sealed partial class ItemDesignAction : OvObject
{
    [Wire] public int ItemDesignActionId { get; set; }
    [Wire] public int ItemDesignId { get; set; }
    [Wire] public int ItemDesignActionIndex { get; set; }
    [Wire] public int ConditionTypeId { get; set; }
    [Wire] public int ActionTypeId { get; set; }
}
