/*
 * Shows the league's goods in one list per kind and the star diamond packs on a page of their own.
 * A click on a good goes through OfferGood, which either names the first obstacle or asks for
 * consent; Buy then sends the request and ShowGoods rebuilds the lists from the held shop record.
 * The packs come from the valid promotions and are listed again when their ids change.
 */
using Orvane.Game.Regional.Channel;
using Orvane.Game.Store;
using Orvane.Game.Store.Bank;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.League.Shop;

/// <summary>Sells goods for star diamonds, and star diamonds in packs. Whoever opens it has fetched the goods.</summary>
public sealed class ChinaLeagueShopPanel : MenuPanel
{
    private const string Title = "提示";
    /// <summary>
    /// Must stay the index of the -1 in tabTypes, as OfferGood opens this page for a player short
    /// of diamonds.
    /// </summary>
    private const int PackPage = 1;

    /// <summary>The kinds of goods, by tab. The page of packs has none.</summary>
    private static readonly int[] tabTypes = [0, -1, 1, 2];

    /// <summary>
    /// One list for each kind that is not negative, in the order of tabTypes. The page of packs has
    /// no place here.
    /// </summary>
    private readonly ScrollList[] goodLists = [];
    private ScrollList packList = null!;
    private SceneObject noPacks = null!, helpPanel = null!, stashButton = null!;
    private Tabs tabs = null!;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;

    /// <summary>
    /// Each enumeration builds new BankOffer objects, so RefreshBankButtons copies them to an array
    /// once and uses that for both the list and the count.
    /// </summary>
    private static IEnumerable<BankOffer> Packs => PromotionManager.Instance.GetAllValidPromotions()
        .Where(static offer => offer.PromotionType == PromotionType.NewLeagueOffer)
        .Select(static offer => new BankOffer(offer.PackId, offer)
        {
            Paying = static () => BaseChannelSDK.Instance.ReportBuriedPoint(BuriedPointEnum.ClickLeaguePurchaseStarDiamondPack),
            // Whatever the channel says of the payment, the purse is counted afterwards.
            Paid = static _ => LeagueMenus.CountPurse(),
        });

    public void OpenHelpPanel() => helpPanel.Active = true;
    public void CloseHelpPanel() => helpPanel.Active = false;

    public void OpenFragmentWarehousePanel()
    {
        BaseChannelSDK.Instance.ReportBuriedPoint(BuriedPointEnum.ClickLeagueStash);
        LeagueMenus.OpenStash();
    }

    protected override void Start()
    {
        stashButton.Active = My.Place.TakesDeliveries;
        ShowGoods();
        Follow(static () => Packs.Select(static pack => pack.Promotion!.PromotionDesignId).ToArray(), _ => RefreshBankButtons(), 1);
    }

    private void ShowGoods()
    {
        // The -1 goes before the pairing, so kinds 0, 1 and 2 meet lists 0, 1 and 2 although their
        // tabs are 0, 2 and 3. Without that filter, each list after the first would get the wrong
        // kind.
        foreach ((int type, ScrollList list) in tabTypes.Where(static type => type >= 0).Zip(goodLists))
            list.Show((League.ChinaLeagueShopInfo?.StoreItemList ?? []).Where(good => good.TabType == type)
                .OrderBy(static good => good.SortIndex), OfferGood);
    }

    /// <summary>
    /// The order decides which reason the player hears: limit reached, too few diamonds, no stock,
    /// then requirement or room on the ship. A good both too dear and sold out therefore leads to
    /// the packs. With no league data the comparison of diamonds is false, and the later checks go
    /// on.
    /// </summary>
    private void OfferGood(ChinaLeagueShopInfoDesign good)
    {
        if (LeagueGoods.RefuseMore(good.RequirementSets) is { } limit) AlertController.ShowAlert(Title.Translate(), limit);
        else if (League.ChinaLeagueMainData?.StarDiamond < good.Price)
            AlertController.ShowOptionPanel(Title.Translate(), "当前星钻不足，是否需要补充？".Translate(), () =>
            {
                if (this.Exists()) tabs.Open(PackPage);
            });
        else if (good.Stock < 1) AlertController.ShowAlert(Title.Translate(), "库存不足".Translate());
        else if (LeagueGoods.Refuse(good.RequirementString, good.Rewards) is { } reason)
            AlertController.ShowAlert(Title.Translate(), reason);
        else AlertController.ShowOptionPanel(Title.Translate(),
            "是否消耗{0}个星钻购买{1}".Translate(good.Price, NameOf(good)) + MerchantDeal.PackHint(good.Rewards),
            () => Buy(good));
    }

    /// <summary>
    /// Only the first reward gives the name, with its quantity when above 1; a good without rewards
    /// goes by its own name.
    /// </summary>
    private static string NameOf(ChinaLeagueShopInfoDesign good) =>
        good.Rewards.FirstOrDefault() is not { } reward ? good.Name ?? ""
        : reward.quantity > 1 ? $"{reward.GetRewardName()} x{reward.quantity.ToWholeString()}" : reward.GetRewardName();

    private void Buy(ChinaLeagueShopInfoDesign good) =>
        LeagueMenus.Fetch(ChinaLeagueDataType.RequestChinaLeagueShopBuy, good.StoreItemId, () =>
        {
            if (this.Exists()) ShowGoods();
        });

    private void RefreshBankButtons()
    {
        BankOffer[] packs = [.. Packs];
        packList.Show(packs);
        noPacks.Active = packs.Length == 0;
    }
}
