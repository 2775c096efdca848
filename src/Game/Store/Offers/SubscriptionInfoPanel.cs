using Orvane.Game.Regional.Channel;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store.Offers;

/// <summary>What members get, and how to become one.</summary>
public sealed class SubscriptionInfoPanel : MenuPanel
{
    private const string Folder = "/orvanecraftrate/";

    private ScrollList rewardsPanel = null!;
    private Text descriptionText = null!, priceText = null!;
    private Button joinButton = null!;
    private SceneObject costCrossoutLine = null!, pagesPanel = null!, restoreButton = null!;
    private bool isJoining;

    private static string Pages => BaseChannelSDK.Instance.officialUrl;

    public void TermsAndConditionsClicked() => Read("Subscription.htm");
    public void ShowPrivacy() => Read("privacy.htm");

    public void Join()
    {
        isJoining = true;
        Buy(this.WhileHere(_ => CloseMenu()));
    }

    /// <summary>Also for those who have read elsewhere what members get.</summary>
    public static void Buy(Action<Outcome> ended)
    {
        if (Edition.Current.HasChannel)
            BaseChannelSDK.Instance.ReportGiftPopUpBuriedPoint(GiftPopUpEnum.Member, GiftPopUpSourceEnum.None, "", "0",
                BuriedPointEnum.ClickGiftPopUP);
        Till.Buy(Purchases.Membership, ended: ended);
    }

    /// <summary>Looks for a membership that was paid for and that the game doesn't know of.</summary>
    public void OnClickRestoreSubscriptionButton()
    {
        isJoining = true;
        PurchaseManager.Instance.RestoreTransactionOnGameServer(succeeded =>
        {
            isJoining = false;
            if (!succeeded) AlertController.ShowAlert("恢复失败".Translate(), "恢复订阅失败，请确认您已购买过会员订阅。".Translate());
        });
    }

    protected override void Start()
    {
        rewardsPanel.Show(MemberBenefit.All);
        descriptionText.Value = "Become a Orvane member and access a variety of exclusive bonuses and perks!".Translate() + "\n\n" + (!Till.TakesMoney
            ? "No money is taken. A membership lasts a month and then simply ends.".Translate()
            : "This is a one month subscription. Payment will be charged to your Account at confirmation of purchase. Subscriptions are auto renewed monthly before the end of the current period. Subscriptions may be managed by the user and auto-renewal may be turned off by going to the user's Account Settings after purchase. ".Translate());
        pagesPanel.Active = Pages.Length > 0;
        priceText.Value = Till.PriceOf(Purchases.Membership);
        Follow(() => (My.User.IsVIP, isJoining), now =>
        {
            joinButton.Interactable = !now.IsVIP && !now.isJoining;
            restoreButton.Active = Till.TakesMoney && joinButton.Interactable;
            costCrossoutLine.Active = FeatureManager.showSubscriptionCrossout && !now.IsVIP
                && My.User.VipExpiryDate.Year < 2001;
        });
    }

    protected override void OnDestroy() => BaseChannelSDK.Instance.CancelPayCallBack();

    private static void Read(string page)
    {
        SoundManager.Instance.PlaySound("menuOpen.ogg");
        WebPages.Open($"{Pages}{Folder}{page}");
    }
}
