using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Hiring;
using Orvane.Game.Home.Items;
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
    public Text nameText = null!, rarityText = null!;
    public Text drawCostText = null!, drawBonusText = null!, drawDisableText = null!, drawDisableButtonText = null!;

    private ResearchDesign? Needed => ResearchManager.Instance.GetResearchDesignById(Record.RequiredResearchDesignId);

    private bool IsLocked => Needed is { } needed
        && ResearchManager.Instance.GetResearch(needed.ResearchDesignId)?.ResearchState != ResearchState.Completed;

    /// <summary>Whoever comes aboard or leaves changes the price.</summary>
    protected override void Start()
    {
        Follow(() => (Record, IsLocked), shown => ShowLock(shown.IsLocked));
        Follow(() => (Record, IsLocked, Recruiting.DrawsLeft, Recruiting.PriceOf(Record).quantity, Recruiting.Purse), _ => ShowPrice(),
            interval: 0.2f);
    }

    protected override void Fill(DrawDesign record)
    {
        Object.Get<Image>()?.SetPicture(record.BackgroundSprite);
        drawImage.SetPicture(record.DrawSprite);
        nameText.Value = record.DrawName;
        rarityText.Value = "{0} to {1}".Translate(Name(record.MinCrewRarity), Name(record.MaxCrewRarity));
        costIcon.SetPicture(Recruiting.PriceOf(record).GetSpriteForReward());
        // The first one is for everybody.
        buyButton.GetOrAdd<GuideObject>().GuideEvent = record == CharacterManager.Instance.GetAllDrawDesigns()[0]
            ? GuideEvent.ShopItemBuyButtonClicked : GuideEvent.None;
        ShowPrice();

        static string Name(int rarity) => ItemManager.Instance.RarityEnumString((Rarity)rarity, userReadable: true);
    }

    private void ShowPrice()
    {
        OvResourceGroup price = Recruiting.PriceOf(Record);
        drawCostText.Value = price.quantity < 1 ? "FREE".Translate() : price.quantity.ToAmountString();
        drawCostText.Color = PriceColor.Of(PaymentHelper.Instance.CurrencyLackAmount(price) == 0);
        buyButton.Interactable = !IsLocked && Recruiting.DrawsLeft > 0;
        Recruiting.TellPromise(drawBonusText, Record);
        drawBonusText.Object.Active &= !IsLocked;
    }

    private void ShowLock(bool isLocked)
    {
        drawImage.Object.Alpha = isLocked ? LockedAlpha : 1;
        costIcon.Object.Active = drawCostText.Object.Active = !isLocked;
        drawDisableText.Object.Active = drawDisableButtonText.Object.Active = isLocked;
        if (isLocked) drawDisableText.Value = "{0} Research is required".Translate(Needed!.ResearchName);
    }
}
