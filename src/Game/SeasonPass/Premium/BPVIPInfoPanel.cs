using System.Globalization;
using Orvane.Game.Net.Transport;
using Orvane.Game.Regional.Channel;
using Orvane.Game.SeasonPass.Track;
using Orvane.Game.Settings.Diagnostics;
using Orvane.Game.Store;

namespace Orvane.Game.SeasonPass.Premium;

/// <summary>Sells the premium pass of the season, and shows what it opens.</summary>
[Template("BPVIPInfoPanelEx")]
public sealed class BPVIPInfoPanel : MenuPanel, IAPPurchaseInterface
{
    private const string ProductKey = "seasonpass", PackageName = "赛季通行证";

    private Text descriptionText = null!, purchaseButtonText = null!, seasonTimeLeftText = null!;
    private Button purchaseButton = null!;
    private ScrollList rewardList = null!;

    /// <summary>In hundredths.</summary>
    private static int Price => ProductKeyManager.Instance.GetProductKeyDesignByKEY(ProductKey)?.Price ?? 0;

    public void PurchaseButtonClicked()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        if (SettingsManager.Instance.settings.IsFlagEnabled(SettingFlags.AllowTestPaymentInDevelopment))
        {
            purchaseButton.Interactable = false;
            TestManager.Instance.purchaseCallback = this;
            TestManager.Instance.InitiateTestPurchase(ProductKey, 0);
        }
        else if (Configuration.isChinaBuild)
        {
            purchaseButton.Interactable = false;
            string product = (ProductManager.Instance.GetProductDesignByKEY(ProductKey)?.ProductDesignId ?? 0).ToString(CultureInfo.InvariantCulture);
            BaseChannelSDK.Instance.Purchase("0", product, Price, ProductKey, $"{BaseChannelSDK.Instance.GetUserID()}|0|{product}", PackageName, PurchaseButtonSetActive);
        }
    }

    public void PurchaseCompleted(Product? product, OvResourceGroup reward, OvPromotionDesign? promotionDesign) => Thank();
    public void TestPurchaseCompleted(string productId, OvResourceGroup reward, OvPromotionDesign? promotionDesign) => Thank();

    public void PurchaseFailed(OvServerMessage error) => purchaseButton.Interactable = true;

    protected override void Start()
    {
        Follow(static () => SeasonManager.Instance.CurrentActiveSeasonDesign, ShowSeason);
        // Only the regional edition knows the prices from its start on.
        if (Price == 0) ProductKeyManager.Instance.DownloadProductKeyDesigns(null);
        Follow(static () => (SeasonManager.Instance.HasPremiumPass, Price), now =>
        {
            purchaseButton.Interactable = !now.HasPremiumPass;
            purchaseButtonText.Value = now.HasPremiumPass ? "Purchased".Translate() : "￥" + (now.Price / 100m).ToString("0.##", CultureInfo.InvariantCulture);
        });
    }

    protected override void OnDestroy()
    {
        if (TestManager.Instance.purchaseCallback == this) TestManager.Instance.purchaseCallback = null;
        if (Configuration.isChinaBuild) BaseChannelSDK.Instance.CancelPayCallBack();
    }

    private void ShowSeason(SeasonDesign? season)
    {
        string invitation = "Get this season's Premium Pass and unlock the exclusive rewards!".Translate();
        descriptionText.Value = season == null ? invitation : string.Create(CultureInfo.InvariantCulture,
            $"<color=white>{invitation}\n{"This season's duration:".Translate()}</color> {season.FromDate:dd/MM/yyyy} - {season.EndDate:dd/MM/yyyy}");
        seasonTimeLeftText.Value = season == null ? ""
            : $"{"Season Time Left:".Translate()} {(int)(season.EndDate - SharedManager.Instance.CurrentTime()).TotalDays} {"Days".Translate()}";
        rewardList.Show(RewardManager.Instance.GetAllRewardDesignsForSeason(season?.SeasonDesignId ?? 0)
            .Where(static reward => reward.RewardType == RewardType.BattlePassPremium).Select(static (reward, place) => new BPCardData(reward, place)));
    }

    private void PurchaseButtonSetActive(bool isPaid)
    {
        if (!this.Exists()) return;
        purchaseButton.Interactable = true;
        CloseMenu();
    }

    private void Thank()
    {
        AlertController.ShowAlert("Purchase Successful".Translate(), "You have successfully purchased a Premium Pass!".Translate());
        CloseMenu();
    }
}
