using Orvane.Model.Designs.Ai;

namespace Orvane.Model.Records.Ship;

/// <summary>One AI line: when the condition holds, act.</summary>
public abstract class OvAIAction : OvObject
{
    private Link<ConditionTypeDesign> condition;
    private Link<ActionTypeDesign> action;

    [Wire] public int ConditionTypeId { get; set; }
    [Wire] public int ActionTypeId { get; set; }

    public ConditionTypeDesign? ConditionTypeDesign { get => condition.Get(ConditionTypeId); set => condition.Set(ConditionTypeId, value); }
    public ActionTypeDesign? ActionTypeDesign { get => action.Get(ActionTypeId); set => action.Set(ActionTypeId, value); }
}
