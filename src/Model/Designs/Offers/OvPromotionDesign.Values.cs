using Orvane.Model.Designs.Pictures;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules;

namespace Orvane.Model.Designs.Offers;

public sealed partial class OvPromotionDesign
{
    private Parsed<OvResourceGroup[]> rewards = new("");
    private Link<SpriteDesign> icon, picture, background, title, closeButton, button, bonusFrame, purchase;

    public SpriteDesign? IconSprite => icon.Get(IconSpriteId);
    public SpriteDesign? Sprite => picture.Get(SpriteId);
    public SpriteDesign? BackgroundSprite => background.Get(BackgroundSpriteId);
    public SpriteDesign? TitleSprite => title.Get(TitleSpriteId);
    public SpriteDesign? CloseButtonSprite => closeButton.Get(CloseButtonSpriteId);
    public SpriteDesign? ButtonSprite => button.Get(ButtonSpriteId);
    public SpriteDesign? BonusFrameSprite => bonusFrame.Get(BonusFrameSpriteId);
    public SpriteDesign? PurchaseSprite => purchase.Get(PurchaseSpriteId);

    public OvResourceGroup[] Rewards => rewards.Get(text => OvResourceGroup.ParseRewardStrings(text));

    /// <summary>In seconds, until the offer closes for good or for a while.</summary>
    public double PromotionTimeRemaining => OfferDays.TimeLeft(FromDate, ToDate, Lookups.Current.CurrentTime, AvailableEveryXDays, AvailableForDays);
}
