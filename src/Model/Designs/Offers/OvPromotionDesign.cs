using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Offers;

/// <summary>An offer of the store, or a membership level.</summary>
[Wire("PromotionDesign")]
public sealed partial class OvPromotionDesign : OvObject
{
    [Wire] public int PromotionDesignId { get; set; }
    [Wire] public PromotionType PromotionType { get; set; }
    [Wire] public string Name { get; set; } = "";
    [Wire] public string Title { get; set; } = "";
    [Wire] public string SubTitle { get; set; } = "";
    [Wire] public string Description { get; set; } = "";
    [Wire] public string ProductKey { get; set; } = ""; // the product that the bank sells
    [Wire] public string PackId { get; set; } = "";
    [Wire] public string? RewardString { get => rewards.Text; set => rewards.Text = value; }
    [Wire] public string RequirementString { get => requirements.Text ?? ""; set => requirements.Text = value; }
    [Wire] public int RequiredPromotionDesignId { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime FromDate { get; set; }
    [Wire(Date = DateForm.Origin)] public DateTime ToDate { get; set; }
    [Wire] public int AvailableEveryXDays { get; set; } // length of a cycle; 0: never on sale
    [Wire] public int AvailableForDays { get; set; } // open at the start of each cycle
    [Wire] public int XPBonusPercentage { get; set; }
    [Wire] public int RidudivBonusPercentage { get; set; }
    [Wire] public int ResourceConversionDiscountPercentage { get; set; }
    [Wire] public int SpeedUpDiscountPercentage { get; set; }
    [Wire] public int RewardStoreDiscountPercentage { get; set; }
    [Wire] public int ExtraCrewDraws { get; set; } // a day
    [Wire] public int OrderIndex { get; set; }
    [Wire] public int Flags { get; set; } // bits of PromotionDesignFlag
    [Wire] public int IconSpriteId { get; set; }
    [Wire] public int SpriteId { get; set; }
    [Wire] public int BackgroundSpriteId { get; set; }
    [Wire] public int TitleSpriteId { get; set; }
    [Wire] public int CloseButtonSpriteId { get; set; }
    [Wire] public int ButtonSpriteId { get; set; }
    [Wire] public int BonusFrameSpriteId { get; set; }
    [Wire] public int PurchaseSpriteId { get; set; }
}
