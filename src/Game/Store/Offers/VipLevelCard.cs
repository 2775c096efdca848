namespace Orvane.Game.Store.Offers;

/// <summary>A level of the bank's regular guests, with what it brings.</summary>
public sealed class VipLevelCard : Component
{
    private Image badge = null!;
    private Text titleText = null!, benefitsText = null!;

    /// <summary>Nothing for no level.</summary>
    public void Show(OvPromotionDesign? level)
    {
        Object.Active = level != null;
        if (level == null) return;
        badge.SetPicture(level.IconSprite);
        titleText.Value = level.Name;
        (string Label, int Value, string Unit)[] benefits =
        [
            ("XP Bonus", level.XPBonusPercentage, "%".Translate()),
            ("Ridudiv Purchase Bonus", level.RidudivBonusPercentage, "%".Translate()),
            ("Resource Refill Discount", level.ResourceConversionDiscountPercentage, "%".Translate()),
            ("Rush Discount", level.SpeedUpDiscountPercentage, "%".Translate()),
            ("Reward Store Discount", level.RewardStoreDiscountPercentage, "%".Translate()),
            ("Extra Daily Crew Draws", level.ExtraCrewDraws, ""),
        ];
        benefitsText.Value = string.Join('\n', benefits.Where(static benefit => benefit.Value > 0)
            .Select(static benefit => $"{benefit.Label.Translate()}: <color=lime>{benefit.Value}</color>{benefit.Unit}"));
    }
}
