using Orvane.Game.Home.Crew;

namespace Orvane.Game.Store;

public sealed partial class PromotionManager
{
    public void LoadPromotionDesigns(Action<Outcome>? handler) => table.Load(handler);
    public void DownloadPromotionDesigns(Action<Outcome>? handler) => table.Download(handler);
    public List<OvPromotionDesign> GetPromotionDesignList() => [.. table.Rows];
    public OvPromotionDesign? GetValidValueOfferPromotion() => FirstOf(PromotionType.ValueOffer);

    /// <summary>Leaves out offers that bring ridudiv alone.</summary>
    public OvPromotionDesign? GetAnnoucementsValidSpecialPromotion() => GetAllValidPromotions()
        .Find(static design =>
            design.PromotionType == PromotionType.Offer && !design.ProductKey.Contains("ridudiv", StringComparison.Ordinal));

    /// <summary>Only the first valid offer counts.</summary>
    public bool HasValidPromotion(bool includeVip) =>
        GetValidPromotion() is { PromotionType: not PromotionType.WebPromotion } first
        && (includeVip || first.PromotionType != PromotionType.VIP);

    /// <summary>The picture of the best thing in an offer. Some faces have to be fetched first.</summary>
    public void GetFirstRewardSpriteOfPromotion(OvPromotionDesign? design, bool characterProfile, Action<SpriteDesign?> callback)
    {
        OvResourceGroup? best = GetFirstReward(design);
        if (!characterProfile || best?.resourceType != CurrencyType.Character)
        {
            callback(best?.GetSpriteForReward());
            return;
        }
        CharacterManager.Instance.FetchCharacterImageAsset(best.resourceId,
            () => callback(CharacterManager.Instance.GetCharacterDesignByID(best.resourceId)?.ProfileSprite));
    }

    /// <summary>Reads a list of offers; it takes the place of the known one if asked for.</summary>
    public List<OvPromotionDesign> ParsePromotionDesigns(string xml, bool addToCacheList)
    {
        PromotionDesignContainer read = PromotionDesignContainer.LoadFromText(xml);
        if (addToCacheList) table.Take(read);
        return read.promotionDesigns;
    }

    public void ParsePromotionDesigns(string xml) => table.Parse(xml);

    public OvPromotionDesign? ParsePromotionDesign(string xml, bool addToCacheList) =>
        addToCacheList ? table.ParseRow(xml) : OvObject.Deserialize<OvPromotionDesign>(xml);
}
