using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Items;

/// <summary>A stack of items of one design.</summary>
[Wire("Item")]
public partial class OvItem : OvObject
{
    public const string ALL_ITEMS_CACHE = "allItems";

    [Wire] public int ItemId { get; set; }
    [Wire] public int ShipId { get; set; }
    [Wire] public int ItemDesignId { get; set; }
    [Wire] public int Quantity { get; set; }

    /// <summary>The stack's own enhancement, on top of its design's.</summary>
    [Wire] public EnhancementType BonusEnhancementType { get; set; }

    [Wire] public double BonusEnhancementValue { get; set; }

    /// <summary>The skin that the stack stands for; 0 for none.</summary>
    [Wire("SkinKey")] public int SkinId { get; set; }

    /// <summary>Not yet seen by the player.</summary>
    [Wire]
    public bool IsNew
    {
        get;
        set
        {
            field = value;
            IsNewThisSession |= value;
        }
    }

    public bool IsNewThisSession { get; set; }
}
