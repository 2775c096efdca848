using Orvane.Model.Designs.Ai;

namespace Orvane.Model.Records.Ship;

/// <summary>One order: when the condition holds, act.</summary>
public abstract class OvAIAction : OvObject
{
    private Link<ConditionTypeDesign> condition;
    private Link<ActionTypeDesign> action;

    /// <summary>The order's own number.</summary>
    public abstract int OrderId { get; set; }

    /// <summary>The room or crew member that follows it.</summary>
    public abstract int OwnerId { get; set; }

    /// <summary>The order's place in its list.</summary>
    public abstract int Index { get; set; }

    [Wire] public int ConditionTypeId { get; set; }
    [Wire] public int ActionTypeId { get; set; }

    public ConditionTypeDesign? ConditionTypeDesign { get => condition.Get(ConditionTypeId); set => condition.Set(ConditionTypeId, value); }
    public ActionTypeDesign? ActionTypeDesign { get => action.Get(ActionTypeId); set => action.Set(ActionTypeId, value); }
}
