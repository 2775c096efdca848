using System.Globalization;
using Orvane.Game.Entities;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Hiring;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Net.Transport;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Social;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store.Shop;

/// <summary>The day's limited offer. All players buy from the same pile, which the server tells of.</summary>
public sealed partial class ShopMenuPanel
{
    private const int LevelForSale = 3;

    public SceneObject salePanel = null!, saleItemContainer = null!, saleBuyButton = null!;
    public Text saleItemNameText = null!, saleItemRemainingText = null!, saleItemRestockTimerText = null!, saleItemExpiryTimerText = null!,
        saleBuyCostText = null!;

    /// <summary>Instead of the button: why there is nothing to buy.</summary>
    public Image saleDisableImage = null!;

    public Text saleDisableText = null!;

    public Image saleBuyCostIcon = null!;

    /// <summary>The panel listens to what others buy.</summary>
    private bool saleIsOn;

    private OvResourceGroup price = new(CurrencyType.Ridudiv, 0);

    private static LiveOps Sale => SettingsManager.Instance.liveOps;
    private static bool IsOnSale => My.Place.Offers.Advertises && !Configuration.Instance.ShouldHideChat
        && Sale.LimitedCatalogType is not (SaleType.None or SaleType.Bonus) && Sale.LimitedCatalogExpiryDate > My.Now;

    private static bool HasSale => IsOnSale && My.ShipLevel >= LevelForSale;

    /// <summary>There is a button to what other captains have made.</summary>
    public static bool SellsSkins => HasSale && ActivityConfigManager.Instance.GetIsUGC();

    private static OvResourceGroup Goods => new(Sale.LimitedCatalogType switch
    {
        SaleType.Character => CurrencyType.Character,
        SaleType.Room => CurrencyType.Room,
        _ => CurrencyType.Item,
    }, 1, Sale.LimitedCatalogArgument);

    /// <summary>The pile is filled up on the hour.</summary>
    private static DateTime Restock => Sale.SupportTaskRanDate.Date.AddHours(Sale.SupportTaskRanDate.Hour + 1);

    public void UpdateSalePanel()
    {
        salePanel.Active = HasSale;
        ugcButton.Active = SellsSkins;
        if (!salePanel.Active) return;
        price = new(Sale.LimitedCatalogCurrencyType, Sale.LimitedCatalogCurrencyAmount);
        ShowGoods();
        saleBuyCostIcon.Object.Active = price.quantity > 0;
        saleBuyCostIcon.SetPicture(price.GetSpriteForReward());
        saleBuyCostText.Value = price.quantity > 0 ? price.quantity.ToAmountString() : "FREE".Translate();
        string key = GetSaleDisableSprite();
        SpriteDesign? sign = key.Length > 0 ? SpriteManager.GetSpriteByKey(key) : null;
        saleDisableImage.SetImageSprite(sign);
        saleDisableText.Value = key switch
        {
            "SoldOutSign" => "Sold Out".Translate(),
            "PurchasedIcon" => "Purchased".Translate(),
            _ => "You have enough".Translate(),
        };
        saleDisableImage.Object.Active = saleDisableText.Object.Active = sign != null;
        saleBuyButton.Active = saleItemRemainingText.Object.Active = sign == null;
    }

    public void ShowSaleItemInfo() => InfoCards.ShowInfoPanel(Goods);

    public void BuySaleItem()
    {
        (int Goods, CurrencyType, int) today = Offer();
        MerchantDeal.AskToBuy("Special Sale", price, Goods.GetRewardName(), () => ConfirmSalePurchase(today.Goods, IsToday), IsToday,
            Goods, goodsColor: "white");

        bool IsToday() => IsOnSale && Offer() == today;

        static (int, CurrencyType, int) Offer() =>
            (Sale.LimitedCatalogArgument, Sale.LimitedCatalogCurrencyType, Sale.LimitedCatalogCurrencyAmount);
    }

    protected override void Awake()
    {
        base.Awake();
        SettingsManager.Instance.AskForNewDay();
        FollowSale();
        saleIsOn = IsOnSale;
        if (!saleIsOn) return;
        PusherManager.Instance.SubscribeToChannel(PusherChannelType.Catalog);
        MessageManager.Instance.SafeRegisterNewMessageDelegate(SaleMessageReceived);
    }

    protected override void OnDestroy()
    {
        MessageManager.newMessageDelegate -= SaleMessageReceived;
        // It may have been opened again while this one was leaving.
        if (saleIsOn && PusherManager.HasInstance && (ShopMenuPanel.Shown ?? this) == this)
            PusherManager.Instance.UnsubscribeFromChannel(PusherChannelType.Catalog);
    }

    private void FollowSale()
    {
        Follow(static () => Sale.LimitedCatalogExpiryDate, _ => AskForQuantity());
        Follow(static () => (IsOnSale, My.ShipLevel, Sale.LimitedCatalogExpiryDate, IsSoldOut: Sale.LimitedCatalogQuantity < 1,
            My.User.LastCatalogPurchaseDate), _ => UpdateSalePanel());
        Follow(static () => Sale.LimitedCatalogQuantity, left => saleItemRemainingText.Value = "{0} left".Translate(left));
        Follow(() => PaymentHelper.Instance.CurrencyLackAmount(price) == 0, canPay => saleBuyCostText.Color = PriceColor.Of(canPay));
        Follow(static () => (int)(Sale.LimitedCatalogExpiryDate - My.Now).TotalSeconds, CountDown);
    }

    private void CountDown(int left)
    {
        if (left <= 0)
        {
            SettingsManager.Instance.AskForNewDay();
            return;
        }
        saleItemExpiryTimerText.Value = FormatRemaining("red", "Ends in:", left);
        double toRestock = (Restock - My.Now).TotalSeconds;
        if (toRestock <= 0) Refill();
        saleItemRestockTimerText.Object.Active = Sale is { LimitedCatalogQuantity: < 1, LimitedCatalogRestockQuantity: > 0 }
            && Restock < Sale.LimitedCatalogExpiryDate;
        saleItemRestockTimerText.Value = FormatRemaining("yellow", "Restocks in:", (int)toRestock);
    }

    /// <summary>How much others have taken of the new pile already, only the server knows.</summary>
    private void Refill()
    {
        Sale.SupportTaskRanDate = My.Now;
        if (Sale.LimitedCatalogQuantity < 1) Sale.LimitedCatalogQuantity = Sale.LimitedCatalogRestockQuantity;
        AskForQuantity();
    }

    private void AskForQuantity()
    {
        SettingsManager.Instance.limitedCatalogQuantityDownloaded = false;
        this.AskUntilAnswered(SettingsManager.Instance.DownloadLimitedCatalogQuantity);
    }

    private static string FormatRemaining(string color, string what, int seconds) =>
        $"<color={color}>{what.Translate()}\n{SharedManager.Instance.ConvertTimeToString(seconds, showSeconds: seconds < 60)}</color>";

    /// <summary>The key of the sign in place of the button; empty when there is none.</summary>
    private static string GetSaleDisableSprite()
    {
        if (Sale.LimitedCatalogQuantity < 1) return "SoldOutSign";
        if (My.User.LastCatalogPurchaseDate >= Sale.LimitedCatalogExpiryDate) return "PurchasedIcon";
        int most = Sale.LimitedCatalogMaxTotal;
        return most == 0 || PurchaseLimits.AllowGoods(My.Ship, Goods, most) ? "" : "MaxReachIcon";
    }

    private void ShowGoods()
    {
        saleItemNameText.Value = Goods.GetRewardName();
        SharedManager.Instance.DestroyAllChildObjects(saleItemContainer);
        if (Sale.LimitedCatalogType == SaleType.Character
            && CharacterManager.Instance.GetCharacterDesignByID(Sale.LimitedCatalogArgument) is { } design)
            CharacterManager.Instance.CreateCrewTemplate(saleItemContainer, CrewCards.Beginner(design), hideHpBar: true);
        else if (Sale.LimitedCatalogType == SaleType.Room
            && RoomManager.Instance.GetRoomDesignById(Sale.LimitedCatalogArgument) is { } room)
            RoomManager.Instance.CreateRoomTemplate(room, My.Ship, isUI: true).container.MoveTo(saleItemContainer);
        else saleItemContainer.AddPicture("Goods",
            ItemManager.Instance.GetItemDesignByID(Sale.LimitedCatalogArgument)?.LogoSprite ?? Goods.GetSpriteForReward(), "UI");
    }

    private static void RefreshLiveOpsSaleQuantity(int quantity) => Sale.LimitedCatalogQuantity = quantity;

    private void SaleMessageReceived(OvMessage message, bool isPusher)
    {
        if (isPusher && message.MessageType == MessageType.Catalog
            && int.TryParse(message.ActivityArgument, CultureInfo.InvariantCulture, out int quantity))
            RefreshLiveOpsSaleQuantity(quantity);
    }

    /// <param name="agreed">While what is missing is being paid for, a new day may begin.</param>
    private void ConfirmSalePurchase(int agreed, Func<bool> isOnOffer)
    {
        if (MerchantDeal.MayHave(Goods))
            PaymentHelper.Instance.Raise(this, price, () =>
                PurchaseManager.Instance.PurchaseCatalog(agreed, this.WaitThen(SaleItemPurchaseComplete)), isOnOffer: isOnOffer);
    }

    /// <summary>As a rule all in the shop have been told of this one already, the buyer too.</summary>
    private void SaleItemPurchaseComplete()
    {
        SoundManager.Instance.PlaySound("interface/buy");
        AskForQuantity();
        if (Goods.resourceType == CurrencyType.Character
            && My.Ship.OvMainCharacters.LastOrDefault(static member => member.CharacterDesignId == Goods.resourceId) is { } newcomer)
            Recruiting.TellOfHire(newcomer);
    }
}
