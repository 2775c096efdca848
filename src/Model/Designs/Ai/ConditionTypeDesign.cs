/*
 * Holds one row of the conditions table, column by column, and works out a few answers from it.
 * The Wire properties carry what is read and written; Color follows ColorString, while IsAvailable
 * and IsPercentageComparison are computed at each read and store nothing.
 */
using Orvane.Model.Records.Progress;
using Orvane.Model.Rules;
using Orvane.Model.Shared;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Ai;

/// <summary>The left half of an order: what must hold.</summary>
[Wire("ConditionType")]
public sealed class ConditionTypeDesign : OvObject
{
    [Wire] public int ConditionTypeId { get; set; }
    [Wire] public string ConditionTypeName { get; set; } = "";
    [Wire] public string ConditionTypeDescription { get; set; } = "";
    [Wire(DropBlanks = true)] public ConditionTypeCategory ConditionTypeCategory { get; set; } // whose things; None always holds
    [Wire(DropBlanks = true)] public ConditionTypeParameter ConditionTypeParameter { get; set; } // what is measured
    [Wire(DropBlanks = true)] public ConditionTypeParameter ConditionTypeKey { get; set; } // closer choice
    [Wire(DropBlanks = true)] public ConditionTypeComparison ConditionTypeComparison { get; set; }
    [Wire] public int ConditionTypeParameterValue { get; set; } // threshold; for percentage comparisons in percent
    [Wire] public int ConditionParameterArgument { get; set; } // DeployCount: the slot, from 1
    /// <summary>
    /// The bits add up: 3 is for both rooms and crew.
    /// </summary>
    [Wire] public int ConditionTypeAvailability { get; set; } // bits: 1 rooms, 2 crew
    [Wire(DropBlanks = true)] public RoomType RoomType { get; set; } // None: any
    [Wire("RoomCategoryType", Else = CategoryType.None, DropBlanks = true)] public CategoryType RoomCategory { get; set; } // None: any
    [Wire] public int RequiredResearchDesignId { get; set; }
    [Wire] public int OrderIndex { get; set; }
    [Wire] public int ImageSpriteId { get; set; }

    /// <summary>
    /// The text is kept even if it can't be parsed; Color then stays as it was. The initial value
    /// goes straight to the backing field, so Color keeps its default until the setter runs.
    /// </summary>
    [Wire] public string ColorString { get; set => Color = RgbaColor.ParseExact(field = value) ?? Color; } = ""; // "255,128,0"
    public RgbaColor Color { get; private set; }

    /// <summary>
    /// Asks the research list of the current Lookups each time, so the answer can change while the
    /// design doesn't.
    /// </summary>
    public bool IsAvailable => Lookups.Current.ListOf<OvResearch>().Fulfill(RequiredResearchDesignId);

    public bool IsPercentageComparison => ConditionTypeComparison
        is ConditionTypeComparison.HigherPercentage or ConditionTypeComparison.LowerPercentage or ConditionTypeComparison.EqualPercentage
        or ConditionTypeComparison.HigherOrEqualPercentage or ConditionTypeComparison.LowerOrEqualPercentage;
}
