using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Hiring;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Store.Payments;
using Orvane.Game.Tutorial.Guide;

namespace Orvane.Game.Store.Shop.Draws;

/// <summary>One way to new crew.</summary>
public sealed class ShopCrewDrawItem : ListRow<DrawDesign>
{
    private const float LockedAlpha = 40 / 255f;
    public Image drawImage = null!, costIcon = null!;
    public SceneObject buyButton = null!;
    public Text nameText = null!, drawCostText = null!, drawBonusText = null!, drawDisableText = null!, drawDisableButtonText = null!;

    protected override void Fill(DrawDesign record)
    {
        OvResourceGroup price = Recruiting.PriceOf(record);
        ResearchDesign? needed = ResearchManager.Instance.GetResearchDesignById(record.RequiredResearchDesignId);
        bool isLocked = needed != null
            && ResearchManager.Instance.GetResearch(needed.ResearchDesignId)?.ResearchState != ResearchState.Completed;
        Object.Get<Image>()?.SetPicture(record.BackgroundSprite);
        drawImage.SetPicture(record.DrawSprite);
        drawImage.Object.Alpha = isLocked ? LockedAlpha : 1;
        nameText.Value = record.DrawName.Translate();

        costIcon.SetPicture(price.GetSpriteForReward());
        drawCostText.Value = price.quantity < 1 ? "FREE".Translate() : price.quantity.ToAmountString();
        drawCostText.Color = PriceColor.Of(PaymentHelper.Instance.CurrencyLackAmount(price) == 0);
        costIcon.Object.Active = drawCostText.Object.Active = !isLocked;
        buyButton.Interactable = !isLocked && Recruiting.DrawsLeft > 0;
        // The first one is for everybody.
        buyButton.GetOrAdd<GuideObject>().GuideEvent = record == CharacterManager.Instance.GetAllDrawDesigns()[0]
            ? GuideEvent.ShopItemBuyButtonClicked : GuideEvent.None;

        Recruiting.TellPromise(drawBonusText, record);
        drawBonusText.Object.Active &= !isLocked;
        drawDisableText.Object.Active = drawDisableButtonText.Object.Active = isLocked;
        if (isLocked) drawDisableText.Value = "{0} Research is required".Translate(needed!.ResearchName);
    }
}
