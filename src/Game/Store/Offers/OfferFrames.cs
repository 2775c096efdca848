namespace Orvane.Game.Store.Offers;

/// <summary>How offers of a kind look: the keys of their card, their button and the frames around what is in them.</summary>
public sealed record OfferFrames(string Card, string Button, string Cell)
{
    private static readonly OfferFrames pack = new("NewBankWindow1", "RidudivBuyButton", "BankPromoItemBox"),
        value = new("BankFrame_Offer2", "OfferBuyButton", "BankItemFrame_Offer"),
        special = new("BankFrame_Pack2", "SpecialBuyButton", "2019SummerBankPromo_ItemBox");

    public static OfferFrames Daily { get; } = new("NewBankWindow_Sale", "SpecialMissionDialogBox", "BankItemFrame_Daily");

    /// <summary>The packs of the league and the star party, and those for a growing ship.</summary>
    private static readonly OfferFrames regional = special with { Cell = Daily.Cell }, growing = special with { Cell = pack.Cell };

    /// <summary>Null gives the frames of the packs.</summary>
    public static OfferFrames Of(OvPromotionDesign? offer) => offer?.PromotionType switch
    {
        null => pack,
        PromotionType.DailyDealOffer => Daily,
        PromotionType.ValueOffer => value,
        PromotionType.NewLeagueOffer or PromotionType.StarPartyHandpick or PromotionType.StarPartySales => regional,
        PromotionType.LevelGift => growing,
        _ => special,
    };

    /// <summary>The card of something that has a color of its own.</summary>
    public static string CardOf(PROMOTIONTYPE color) => color switch
    {
        PROMOTIONTYPE.Blue => pack.Card,
        PROMOTIONTYPE.Purple => Daily.Card,
        PROMOTIONTYPE.Red => value.Card,
        _ => special.Card,
    };
}
