using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store.Bank;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store.Offers;

/// <summary>What the news say about the bank: its sale, or else an offer.</summary>
public sealed record SaleNotice(string Header, string Title, OfferFrames Frames, SpriteDesign? Picture, string Goods, Color Color,
    DateTime End, Action Explain)
{
    private const int LeastShipLevel = 5;

    private static readonly Color ridudivColor = new(122 / 255f, 1, 185 / 255f),
        gasColor = new(175 / 255f, 70 / 255f, 150 / 255f), mineralColor = new(20 / 255f, 189 / 255f, 223 / 255f);

    /// <summary>What comes with it besides. The sale of several packs at once has no such list.</summary>
    public IReadOnlyList<OvResourceGroup> Rewards { get; private init; } = [];

    /// <summary>None for the bank's own sale.</summary>
    public OvPromotionDesign? Offer { get; private init; }

    /// <summary>Whoever comes along has stars.</summary>
    public Rarity? Stars { get; private init; }

    /// <summary>The news tell the player of the bank's sale, when there is one. Small ships have other worries.</summary>
    public static bool TellsOfSale =>
        !Configuration.Instance.PEventMarketingDisabled && RidudivSale.IsForPlayer && My.ShipLevel >= LeastShipLevel;

    /// <summary>None on days without anything.</summary>
    public static SaleNotice? Today => !My.Place.Offers.Advertises ? null : OfSale(SettingsManager.Instance.liveOps)
        ?? ((PromotionManager.Instance.GetValidDailySalePromotion() ?? PromotionManager.Instance.GetValidSpecialPromotion()) is { } offer
            ? Of(offer) : null);

    /// <summary>
    /// What a press on something that comes along does; null tells what the thing is. An offer's money leads where the offer does.
    /// </summary>
    public Action? ExplanationOf(OvResourceGroup reward) => reward.resourceType switch
    {
        CurrencyType.Ridudiv or CurrencyType.Points or CurrencyType.PurchasePoints when Offer != null => Explain,
        CurrencyType.PurchasePoints => () => TellOfBonus(reward.quantity, "Reward Points", "Tour_Point_Icon"),
        _ => null,
    };

    private static SaleNotice Of(OvPromotionDesign offer) => new(offer.PromotionType switch
    {
        PromotionType.DailyDealOffer => "Daily Sale",
        PromotionType.ValueOffer => "Value Offer",
        _ => "Special Pack",
    }, offer.SubTitle, OfferFrames.Of(offer), offer.IconSprite, offer.Title, Color.White, offer.ToDate, static () => BankMenuPanel.Open())
    { Rewards = offer.Rewards, Offer = offer };

    private static SaleNotice? OfSale(LiveOps sale)
    {
        if (!TellsOfSale) return null;
        (SpriteDesign? Picture, string Goods, Color Color) sold = sale.SaleType switch
        {
            SaleType.Character when CharacterManager.Instance.GetCharacterDesignByID(sale.SaleArgument) is { } member =>
                (member.ProfileSprite, member.CharacterDesignName, member.Rarity.RarityColor()),
            SaleType.Room when RoomManager.Instance.GetRoomDesignById(sale.SaleArgument) is { } room =>
                (room.InteriorSprite, $"{room.RoomName} x {sale.SaleQuantity.ToWholeString()}", Color.White),
            SaleType.Item when ItemManager.Instance.GetItemDesignByID(sale.SaleArgument) is { } item =>
                (item.ImageSprite, $"{item.ItemDesignName} x {sale.SaleQuantity.ToWholeString()}", item.ItemDesignId switch
                {
                    OvResourceGroup.GasItemDesignId => gasColor,
                    OvResourceGroup.MineralItemDesignId => mineralColor,
                    _ => item.Rarity.RarityColor(),
                }),
            SaleType.Bonus when sale.SaleArgument > 0 =>
                (SpriteManager.GetSpriteByKey("RidudivProfile"), $"{"Ridudiv".Translate()} + {sale.SaleArgument.Percent()}", ridudivColor),
            SaleType.Bonus when sale.SaleQuantity > 0 =>
                (SpriteManager.GetSpriteByKey("RidudivProfile"), $"{"Ridudiv".Translate()} + {sale.SaleQuantity.ToWholeString()}",
                    ridudivColor),
            _ => (null, "", Color.White),
        };
        if (sold.Goods.Length == 0) return null;
        BankOffer[] packs = [.. RidudivPacks.All.Select(static pack => new BankOffer(pack.ProductId)).Where(static pack => pack.HasSale)];
        return new("Daily Special", sale.SaleTitle.Length > 0 ? sale.SaleTitle : "Special Sale".Translate(), OfferFrames.Daily,
            sold.Picture, sold.Goods, sold.Color, sale.SaleEndDate, () => ExplainSale(sale))
        {
            Rewards = packs is [var only]
                ? [.. only.Contents.Where(reward => reward.resourceType == CurrencyType.PurchasePoints
                    || reward.resourceType == CurrencyType.Ridudiv && sale.SaleType != SaleType.Bonus)
                    .DistinctBy(static reward => reward.resourceType)] : [],
            Stars = sale.SaleType == SaleType.Character
                ? CharacterManager.Instance.GetCharacterDesignByID(sale.SaleArgument)?.Rarity : null,
        };
    }

    private static void ExplainSale(LiveOps sale)
    {
        if (sale.SaleType != SaleType.Bonus) InfoCards.ShowInformationOfObjectTypeSale(sale.SaleType, sale.SaleArgument);
        else if (sale.SaleArgument < 1) TellOfBonus(sale.SaleQuantity, "Ridudiv", "iconCash");
        else Tell("You will receive {0}% increase in value of valid ridudiv pack purchases.".Translate(
            $"<color=yellow>{sale.SaleArgument}</color>"), "iconCash");
    }

    private static void TellOfBonus(int quantity, string currency, string icon) =>
        Tell("You will receive a bonus of {0} {1} upon purchase of valid ridudiv packs.".Translate(
            $"<color=yellow>{quantity.ToWholeString()}</color>", $"<color=lime>{currency.Translate()}</color>"), icon);

    private static void Tell(string message, string icon) =>
        AlertController.ShowAlert(new("Special Sale".Translate(), message, Sprite: SpriteManager.GetSpriteByKey(icon)));
}
