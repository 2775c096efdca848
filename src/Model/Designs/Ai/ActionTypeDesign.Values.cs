using Orvane.Model.Records.Progress;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Ai;

public sealed partial class ActionTypeDesign
{
    public bool IsAvailable => Lookups.Current.ListOf<OvResearch>().Fulfil(RequiredResearchDesignId);

    /// <summary>The action picks ammunition by its place in the list.</summary>
    public bool IsOrderIndexAction =>
        ActionTypeCategory == ActionTypeCategory.SetItem && ConditionTypeParameter == ConditionTypeParameter.OrderIndex;
}
