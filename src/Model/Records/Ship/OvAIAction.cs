namespace Orvane.Model.Records.Ship;

/// <summary>One AI line: when the condition holds, act.</summary>
public abstract class OvAIAction : OvObject
{
    [Wire] public int ConditionTypeId { get; set; }
    [Wire] public int ActionTypeId { get; set; }
}
