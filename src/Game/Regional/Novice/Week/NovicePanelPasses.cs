using System.Globalization;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.Novice.Week;

/// <summary>The pass of the seven days: what experience brings to everybody, and to those who have paid.</summary>
public sealed class NovicePanelPasses : NoviceActivityBasePanel
{
    private const string PackId = "sale2", Free = "0", Paid = "1";

    private ScrollList progressItemContainer = null!;
    private Text levelText = null!, nextlvText = null!, barText = null!, priceText = null!;
    private Image progressBar = null!;
    private SceneObject buyButton = null!;

    /// <summary>What sells the paid rewards; none when the player can't buy it.</summary>
    private static OvPromotionDesign? Offer => PromotionManager.Instance.GetAllValidPromotions().Find(static offer => offer is { PromotionType: PromotionType.NewcomerTheme, PackId: PackId });

    private static PassRung[] Rungs
    {
        get
        {
            NovicePassesItem[] paid = LaneOf(Paid);
            return [.. LaneOf(Free).Select((row, place) => new PassRung(row, paid.ElementAtOrDefault(place)))];
        }
    }

    public void OnClickPurchaseThemeVIP()
    {
        if (Offer is { } offer) Till.Buy(offer.ProductKey, offer, static bought =>
        {
            if (bought.Succeeded) Week.RequestNovicePassesInfo(null);
        });
    }

    protected override void Start() => Follow(static () => (Week.GetNovicePassesInfo, Week.GetNoviceUserInfo), _ => Show());

    private void Show()
    {
        PassRung[] rungs = Rungs;
        NoviceUserInfo player = Week.GetNoviceUserInfo ?? new();
        int most = int.TryParse(player.MaxExp, CultureInfo.InvariantCulture, out int full) ? full : 0, exp = Math.Min(player.Exp, most);
        int passed = rungs.TakeWhile(rung => exp >= rung.Free.GetReqExp).Count();
        levelText.Value = "Level {0}".Translate(passed);
        barText.Value = $"{exp}/{most}";
        progressBar.FillAmount = most > 0 ? (float)exp / most : 0;
        nextlvText.Value = passed < rungs.Length ? "离下一级奖励还差 {0}".Translate(rungs[passed].Free.GetReqExp - exp) : "";
        OvPromotionDesign? offer = player.VipType == 1 ? null : Offer;
        buyButton.Active = offer != null;
        priceText.Value = offer == null ? "" : Till.PriceOf(offer.ProductKey);
        progressItemContainer.Show(rungs);
    }

    private static NovicePassesItem[] LaneOf(string kind) =>
        [.. (Week.GetNovicePassesData?.Data.Values ?? Enumerable.Empty<NovicePassesItem>()).Where(row => row.VipType == kind).OrderBy(static row => row.GetReqExp)];
}
