using Orvane.Game.Home.Items.Options;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Net.Transport;
using Orvane.Game.Settings.Account;
using Orvane.Game.Social;
using Orvane.Game.Store;
using Orvane.Model.Rules.Items;

namespace Orvane.Game.Home.Items.Market;

/// <summary>Offers a part of a stack on the market: how many, for what, and for how much.</summary>
public sealed class SellItemMenuPanel : MenuPanel<OvMainItem>
{
    private const string DrawerFlag = "showPanel";

    public Image itemIcon = null!, priceHistoryIcon = null!;
    public Text quantityText = null!, priceText = null!, disclaimerText = null!, priceHistoryText = null!, priceHintText = null!;
    public Slider quantitySlider = null!;
    public Button gasPriceButton = null!, mineralPriceButton = null!, ridudivPriceButton = null!, confirmButton = null!,
        priceHistoryButton = null!;
    public ItemSaleHistoryPanel saleHistoryPanel = null!;
    public Animator drawer = null!;

    private int saleQuantity, salePrice, offersStanding;
    private CurrencyType saleType = CurrencyType.Mineral;

    /// <summary>Otherwise the price is a suggestion, which the first digit replaces.</summary>
    private bool isTyped;

    protected override OvMainItem Sample => ItemInfoMenuPanel.Any(static design => design is { IsTradable: true, MarketPrice: > 0 });

    private ItemDesign Design => Subject.ItemDesign!;

    private int MaxMarketPriceCap => HighestPrice(saleType);

    private bool HasPlace => offersStanding < MarketRules.Places(My.User);

    public override void ShowMenu()
    {
        if (SellItemMenuPanel.Shown != null || Subject.ItemDesign == null)
        {
            Leave();
            return;
        }
        base.ShowMenu();
        int most = MarketRules.Saleable(My.Ship, Subject);
        saleQuantity = Math.Min(1, most);
        salePrice = Prices.ConvertRidudivCostToResourceCost(Math.Max(1, Design.MarketPrice));
        quantitySlider.Max = most;
        quantitySlider.Value = saleQuantity;
        priceHistoryButton.Object.Active = false;
        SetSaleType((int)CurrencyType.Ridudiv);
        bool knowsPrices = ResearchManager.Instance.HasCompletedResearch(MarketRules.PriceResearch);
        priceHintText.Object.Active = !knowsPrices;
        if (knowsPrices)
            HistoryManager.Instance.DownloadPriceHistory(Design.ItemDesignId, this.WhileHere(HistoryDownloadComplete));
        MessageManager.Instance.ListActiveMarketplaceMessagesFromServerByCategory(0, 0, -1, 0, 0, myListingSearch: true, null, own =>
        {
            if (!this.Exists()) return;
            offersStanding = own.Count;
            UpdateSaleMenu();
        });
    }

    /// <summary>Changes the currency. The price stays worth the same.</summary>
    public void SetSaleType(int index)
    {
        CurrencyType wanted = (CurrencyType)index;
        foreach ((Button button, CurrencyType type) in new[]
        {
            (gasPriceButton, CurrencyType.Gas),
            (mineralPriceButton, CurrencyType.Mineral),
            (ridudivPriceButton, CurrencyType.Ridudiv),
        })
            button.Interactable = type != wanted && HighestPrice(type) > 0;
        if (wanted == CurrencyType.Ridudiv && saleType != CurrencyType.Ridudiv)
            salePrice = Prices.GetRidudivRequiredToPurchaseResources(salePrice);
        else if (wanted != CurrencyType.Ridudiv && saleType == CurrencyType.Ridudiv)
            salePrice = Prices.ConvertRidudivCostToResourceCost(salePrice);
        saleType = wanted;
        salePrice = Math.Clamp(salePrice, 0, MaxMarketPriceCap);
        isTyped = false;
        UpdateSaleMenu();
    }

    public void AddSaleQuantity(int mod)
    {
        SoundManager.Click();
        quantitySlider.Value += mod;
        UpdateSaleQuantity();
    }

    /// <summary>The price grows with the quantity.</summary>
    public void UpdateSaleQuantity()
    {
        int before = saleQuantity;
        saleQuantity = (int)quantitySlider.Value;
        if (before == saleQuantity) return;
        double each = before < 2 ? salePrice : salePrice / (double)before;
        salePrice = (int)Math.Min(MaxMarketPriceCap, each * Math.Max(saleQuantity, 1));
        isTyped = false;
        UpdateSaleMenu();
    }

    public void InputNumber(int digit)
    {
        SoundManager.Click();
        salePrice = (int)Math.Min((isTyped ? salePrice * 10L : 0) + digit, MaxMarketPriceCap);
        isTyped = true;
        UpdateSaleMenu();
    }

    public void DeleteLastInput()
    {
        SoundManager.Click();
        salePrice /= 10;
        isTyped = true;
        UpdateSaleMenu();
    }

    /// <summary>Opens a drawer with what others have paid.</summary>
    public void ToggleSaleHistoryPanel()
    {
        SoundManager.Click();
        ShowPrices(!drawer[DrawerFlag]);
    }

    public void ConfirmItemSale()
    {
        OvMainItem item = Subject;
        int quantity = saleQuantity;
        int price = salePrice;
        CurrencyType type = saleType;
        AlertController.ShowOptionPanel("Market".Translate(),
            "Sell {0} {1} for {2} {3}?".Translate(quantity, Design.ItemDesignName, price, CurrencyNames.RawNameOf(type).Translate()),
            () => MarketManager.Instance.SellItem(item.ItemId, quantity, type, price,
                AlertController.WaitForAnswer(ended => ItemSaleComplete(ended, item, quantity))));
    }

    /// <summary>The things are gone, also when the panel is.</summary>
    private void ItemSaleComplete(Outcome ended, OvMainItem item, int quantity)
    {
        if (ended.Error is { } error)
        {
            if (error.ErrorCode == ErrorCode.EmailVerification) SupportDesk.RequestVerificationEmail();
            else AlertController.ShowError(error.Message);
            return;
        }
        item.Quantity -= quantity;
        if (item.Quantity == 0) MenuPanelController.CloseAllMenuPanels();
        else if (this.Exists())
        {
            CloseMenu(Report);
            return;
        }
        Report();

        static void Report() => AlertController.ShowAlert("Market".Translate(), "Item added to the marketplace!".Translate());
    }

    private void UpdateSaleMenu()
    {
        titleText!.Value = $"{"Sell".Translate()}: {Design.ItemDesignName}";
        itemIcon.SetPicture(Design.LogoSprite ?? Design.ImageSprite);
        quantityText.Value =
            $"{"Quantity".Translate()}: {saleQuantity.ToWholeString()}/{((int)quantitySlider.Max).ToWholeString()}";
        priceText.Value = salePrice.ToWholeString();
        confirmButton.Interactable = saleQuantity > 0 && salePrice > 0 && HasPlace;
        disclaimerText.Value = HasPlace
            ? "All sold items are subject to a {0}% Market Tax.".Translate($"<color=yellow>{MarketRules.Tax(My.User)}</color>")
            : "Your stall has room for {0} offers. Please wait until something is sold.".Translate(MarketRules.Places(My.User));
    }

    /// <summary>0 for what nobody may ask for yet.</summary>
    private static int HighestPrice(CurrencyType type) =>
        MarketRules.HighestPrice(type, My.Ship.ShipDesign?.ShipLevel ?? 1, SettingsManager.Instance.settings);

    private void HistoryDownloadComplete(Outcome ended)
    {
        List<OvHistory> history = HistoryManager.Instance.GetPriceHistoryForItemDesign(Design.ItemDesignId);
        if (!ended.Succeeded || HistoryManager.Instance.GetPriceChangeForItemDesignId(Design.ItemDesignId) is not { } change) return;
        priceHistoryButton.Object.Active = true;
        priceHistoryText.Value = change.Percentage.Percent("#,0.0");
        priceHistoryIcon.SetPicture(SpriteManager.GetSpriteByKey(change.Arrow));
        saleHistoryPanel.UpdateUI(history, Design.ItemDesignId);
        ShowPrices(true);
    }

    private void ShowPrices(bool areShown)
    {
        drawer[DrawerFlag] = areShown;
        drawer.Object.AcceptsPointer = areShown;
    }
}
