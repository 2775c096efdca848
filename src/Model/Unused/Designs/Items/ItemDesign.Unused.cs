using Orvane.Model.Records.Progress;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Items;

public sealed partial class ItemDesign
{
    public bool IsStackable => ItemSubType == ItemSubType.AIBook;

    /// <summary>The player's research that opens the item; null while it hasn't begun.</summary>
    public OvResearch? RequiredOvResearch => Lookups.Current.ListOf<OvResearch>().Of(RequiredResearchDesignId);
}
