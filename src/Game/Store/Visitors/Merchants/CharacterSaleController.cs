using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Hiring;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Store.Visitors.Merchants;

/// <summary>Somebody who came with the drop ship and asks to be taken along: one for minerals, one for ridudiv.</summary>
public sealed class CharacterSaleController : Component
{
    private const float LookInterval = 0.2f;

    /// <summary>The one whom the player pays in ridudiv.</summary>
    public bool RidudivSale;

    /// <summary>Shown while they are here, and once they have moved in.</summary>
    public SceneObject offer = null!, hiredSign = null!;

    /// <summary>Glitters around somebody rare.</summary>
    public SceneObject specialEffect = null!;

    public CharacterViewController characterView = null!;
    public Text nameText = null!, storyText = null!, priceText = null!;
    public Button purchaseButton = null!;

    /// <summary>One of the two is of a kind that one doesn't meet every day, and could still be hired.</summary>
    public static bool IsSomebodyRareAboard => IsRare(false) || IsRare(true);

    private DailyRewardStatus Mask => MaskOf(RidudivSale);
    private CharacterDesign? SaleCharacterDesign => DesignOf(RidudivSale);

    public void PurchaseSale()
    {
        if (SaleCharacterDesign is not { } design || Errand.IsAbout(Mask)) return;
        SoundManager.Click();
        if (!Recruiting.HasPlace()) return;
        OvResourceGroup cost = CostOf(design);
        MerchantDeal.AskToBuy("Crew Hire", cost, design.CharacterDesignName,
            () => PaymentHelper.Instance.Raise(this, cost, () => Hire(Mask, design), isOnOffer: IsHere), IsHere,
            toll: RidudivSale ? CrewTolls.Hire(My.Ship) : CrewTolls.HireAtPrice(My.Ship));

        bool IsHere() => SaleCharacterDesign == design && CostOf(design).quantity == cost.quantity;
    }

    protected override void Start()
    {
        Follow(() => (SaleCharacterDesign, Price: SaleCharacterDesign is { } design ? CostOf(design).quantity : 0,
            IsHired: IsHired(RidudivSale)), now =>
            {
                offer.Active = now.SaleCharacterDesign != null && !now.IsHired;
                hiredSign.Active = now.IsHired;
                if (!offer.Active) return;
                characterView.SetDesign(now.SaleCharacterDesign);
                nameText.Value = now.SaleCharacterDesign!.CharacterDesignName;
                nameText.Color = now.SaleCharacterDesign.Rarity.RarityColor();
                storyText.Value = now.SaleCharacterDesign.CharacterDesignDescription;
                priceText.Value = now.Price.ToAmountString();
                specialEffect.Active = IsRare(RidudivSale);
            }, LookInterval);
        Follow(() => SaleCharacterDesign is { } design && PaymentHelper.Instance.CurrencyLackAmount(CostOf(design)) == 0,
            canPay => priceText.Color = PriceColor.Of(canPay), LookInterval);
    }

    /// <summary>The newcomer comes aboard even if the player has closed the hold meanwhile.</summary>
    private static void Hire(DailyRewardStatus mask, CharacterDesign design) =>
        RewardManager.Instance.CollectDailyReward(mask, design.CharacterDesignId,
            AlertController.WaitThen<CollectDailyRewardResponse>(static told =>
            {
                if (told.Character is { } newcomer) Recruiting.TellOfHire(newcomer);
            }));

    private OvResourceGroup CostOf(CharacterDesign design) => RidudivSale
        ? new(CurrencyType.Ridudiv, CrewPrices.InRidudiv(My.Ship, design.Rarity))
        : new(CurrencyType.Mineral, CrewPrices.InMinerals(My.Ship, design.Rarity));

    private static DailyRewardStatus MaskOf(bool ridudivSale) => ridudivSale ? DailyRewardStatus.HeroCrew : DailyRewardStatus.CommonCrew;
    private static bool IsHired(bool ridudivSale) => My.User.UserHasDailyRewardStatus(MaskOf(ridudivSale));
    private static bool IsRare(bool ridudivSale) => !IsHired(ridudivSale) && DesignOf(ridudivSale)?.Rarity >= Rarity.Epic;

    private static CharacterDesign? DesignOf(bool ridudivSale) =>
        CharacterManager.Instance.GetCharacterDesignByID(ridudivSale
            ? SettingsManager.Instance.liveOps.HeroCrewId : SettingsManager.Instance.liveOps.CommonCrewId);
}
