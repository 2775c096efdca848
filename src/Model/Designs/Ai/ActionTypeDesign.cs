using Orvane.Model.Records.Progress;
using Orvane.Model.Rules;
using Orvane.Model.Shared;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Ai;

/// <summary>The right half of an order: what is done then.</summary>
[Wire("ActionType")]
public sealed class ActionTypeDesign : OvObject
{
    [Wire] public int ActionTypeId { get; set; }
    [Wire] public string ActionTypeName { get; set; } = "";
    [Wire] public string ActionTypeDescription { get; set; } = "";
    [Wire] public ActionTypeCategory ActionTypeCategory { get; set; }
    [Wire] public string ActionTypeKey { get; set; } = "";
    [Wire] public int ActionTypeParameterValue { get; set; } // amount of power
    [Wire(DropBlanks = true)] public ActionTypeParameterRelativity ActionTypeParameterRelativity { get; set; }
    [Wire(DropBlanks = true)] public ConditionTypeCategory ConditionTypeCategory { get; set; } // whose things are chosen from
    [Wire(DropBlanks = true)] public ConditionTypeParameter ConditionTypeParameter { get; set; } // by what
    [Wire] public int ConditionParameterArgument { get; set; } // SetItem: the slot
    [Wire] public RoomType RoomType { get; set; } // rooms that may use it; None: all
    [Wire(Strict = true)] public CategoryType RoomCategoryType { get; set; } // rooms chosen from; None: any
    [Wire] public int RequiredResearchDesignId { get; set; }
    [Wire] public int OrderIndex { get; set; }
    [Wire] public int ImageSpriteId { get; set; }

    [Wire] public string ColorString { get; set => Color = RgbaColor.ParseExact(field = value) ?? Color; } = ""; // "255,128,0"
    public RgbaColor Color { get; private set; }

    /// <summary>Passes over as many of the orders after it as its value says.</summary>
    public bool IsSkip => ActionTypeKey is "SkipSetPower" or "SkipSetItem" or "SkipSetTarget" or "SkipSpecialPower";

    /// <summary>Goes on from what another order has begun: alone it leads to nothing.</summary>
    public bool IsSequel => ActionTypeKey is "KeepCurrentPower" or "TargetCurrentTarget" or "TargetAnotherTarget";

    public bool IsAvailable => Lookups.Current.ListOf<OvResearch>().Fulfill(RequiredResearchDesignId);

    /// <summary>The action picks ammunition by its place in the list.</summary>
    public bool IsOrderIndexAction =>
        ActionTypeCategory == ActionTypeCategory.SetItem && ConditionTypeParameter == ConditionTypeParameter.OrderIndex;
}
