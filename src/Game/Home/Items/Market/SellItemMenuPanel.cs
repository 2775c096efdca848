using Orvane.Game.Home.Items.Options;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Net.Transport;
using Orvane.Game.Settings.Account;
using Orvane.Game.Social;
using Orvane.Model.Rules.Deeds;
using Orvane.Model.Rules.Items;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Home.Items.Market;

/// <summary>Offers a part of a stack on the market: how many, for what, and for how much.</summary>
public sealed class SellItemMenuPanel : MenuPanel<OvMainItem>, IKeyListener
{
    private const string DrawerFlag = "showPanel";

    public Image itemIcon = null!, priceIcon = null!, priceHistoryIcon = null!;
    public Text quantityText = null!, priceText = null!, priceTitleText = null!, disclaimerText = null!;
    public Text priceHistoryText = null!, priceHintText = null!;
    public Slider quantitySlider = null!;
    public Button gasPriceButton = null!, mineralPriceButton = null!, ridudivPriceButton = null!, confirmButton = null!,
        priceHistoryButton = null!;
    public ItemSaleHistoryPanel saleHistoryPanel = null!;
    public Animator drawer = null!;

    private int saleQuantity, salePrice, offersStanding;
    private CurrencyType saleType = CurrencyType.Ridudiv;

    /// <summary>What one is worth to the player, in ridudiv, also where the ship may ask for less in gas or minerals.</summary>
    private double worth;

    /// <summary>The price of one in the currency that is chosen.</summary>
    private double each;

    /// <summary>The player has typed the price. Until then it is a suggestion.</summary>
    private bool isTyped;

    protected override OvMainItem Sample => ItemInfoMenuPanel.Any(static design => design is { IsTradable: true, MarketPrice: > 0 });

    private ItemDesign Design => Subject.ItemDesign!;

    private int MaxMarketPriceCap => HighestPrice(saleType);

    private double Pieces => Math.Max(saleQuantity, 1);

    /// <summary>Null when the player can offer something.</summary>
    private string? Refusal => MarketRules.RefuseOffer(My.User, offersStanding);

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
        worth = each = Math.Max(1, Design.MarketPrice);
        quantitySlider.Max = most;
        quantitySlider.Value = saleQuantity;
        priceHistoryButton.Object.Active = false;
        SetSaleType((int)CurrencyType.Ridudiv);
        // Others bring more of it, crew put it on, and a research may end that was needed to sell it.
        Follow(() => (Left: MarketRules.Saleable(My.Ship, Subject), Refusal), shown =>
        {
            quantitySlider.Max = shown.Left;
            UpdateSaleQuantity();
            UpdateSaleMenu();
        });
        Follow(static () => ResearchManager.Instance.HasCompletedResearch(MarketRules.PriceResearch), knowsPrices =>
        {
            priceHintText.Value = (knowsPrices ? "\"Price history\" shows what others have paid."
                : "What others have paid is known to those with a Market Stall. Your laboratory can set one up.").Translate();
            if (knowsPrices)
                HistoryManager.Instance.DownloadPriceHistory(Design.ItemDesignId, this.WhileHere(HistoryDownloadComplete));
        });
        // A letter may tell that something was sold, which makes room for the next offer.
        Follow(static () => MessageManager.Instance.GetInboxMessages(), _ => MessageManager.Instance.ListOwnOffers(own =>
        {
            if (!this.Exists()) return;
            offersStanding = own.Count;
            UpdateSaleMenu();
        }));
    }

    /// <summary>Changes the currency. Ridudiv for gas or minerals are worth the same; of these two one stands for the other.</summary>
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
        bool isExchanged = (wanted == CurrencyType.Ridudiv) != (saleType == CurrencyType.Ridudiv);
        if (isExchanged && isTyped) worth = MarketRules.InRidudiv(saleType, salePrice) / Pieces;
        saleType = wanted;
        if (isExchanged)
        {
            isTyped = false;
            each = InCurrency(worth * Pieces) / Pieces;
        }
        ShowPrice();
    }

    public void AddSaleQuantity(int mod)
    {
        quantitySlider.Value += mod;
        UpdateSaleQuantity();
    }

    /// <summary>The price grows with the quantity.</summary>
    public void UpdateSaleQuantity()
    {
        int quantity = (int)quantitySlider.Value;
        if (quantity == saleQuantity) return;
        saleQuantity = quantity;
        ShowPrice();
    }

    public void InputNumber(int digit) => TakePrice((int)Math.Min(salePrice * 10L + digit, MaxMarketPriceCap));

    public void DeleteLastInput() => TakePrice(salePrice / 10);

    public bool OnKey(Key key)
    {
        if (!isFocused || AlertController.CoversScreen) return false;
        if (KeyCodes.DigitOf(key) is { } digit) InputNumber(digit);
        else if (key == Key.Backspace) DeleteLastInput();
        else return false;
        return true;
    }

    /// <summary>Opens a drawer with what others have paid.</summary>
    public void ToggleSaleHistoryPanel()
    {
        drawer[DrawerFlag] = !drawer[DrawerFlag];
        drawer.Object.AcceptsPointer = drawer[DrawerFlag];
        priceHintText.Object.Active = !drawer[DrawerFlag];
    }

    public void ConfirmItemSale()
    {
        OvMainItem item = Subject;
        int quantity = saleQuantity;
        int price = salePrice;
        CurrencyType type = saleType;
        AlertController.Ask(ItemTolls.Offer(My.User, Design, quantity, type, price), "Market".Translate(),
            "Sell {0} {1} for {2} {3}?".Translate(quantity, Design.ItemDesignName, price, CurrencyNames.RawNameOf(type).Translate()),
            () => MarketManager.Instance.SellItem(item.ItemId, quantity, type, price,
                AlertController.WaitForAnswer(ended => ItemSaleComplete(ended, item))));
    }

    /// <summary>The things are gone, also when the panel is.</summary>
    private void ItemSaleComplete(Outcome ended, OvMainItem item)
    {
        if (ended.Error is { } error)
        {
            if (error.ErrorCode == ErrorCode.EmailVerification) SupportDesk.RequestVerificationEmail();
            else AlertController.ShowError(error.Message);
            return;
        }
        if (item.Quantity == 0) MenuPanelController.CloseAllMenuPanels();
        else if (this.Exists())
        {
            CloseMenu(Report);
            return;
        }
        Report();

        static void Report() => AlertController.ShowAlert("Market".Translate(), "Item added to the marketplace!".Translate());
    }

    private void TakePrice(int typed)
    {
        salePrice = typed;
        each = typed / Pieces;
        isTyped = true;
        UpdateSaleMenu();
    }

    private void ShowPrice()
    {
        // Three thirds are a whole.
        salePrice = (int)Math.Min(MaxMarketPriceCap, each * Pieces + 0.001);
        UpdateSaleMenu();
    }

    private void UpdateSaleMenu()
    {
        titleText!.Value = $"{"Sell".Translate()}: {Design.ItemDesignName}";
        itemIcon.SetPicture(Design.ImageSprite);
        quantityText.Value =
            $"{"Quantity".Translate()}: {saleQuantity.ToWholeString()}/{((int)quantitySlider.Max).ToWholeString()}";
        priceIcon.SetPicture(saleType.Sign);
        priceText.Value = salePrice.ToWholeString();
        priceTitleText.Value = salePrice == MaxMarketPriceCap
            ? "Price for all of it, {0} at most".Translate(MaxMarketPriceCap.ToWholeString()) : "Price for all of it".Translate();
        confirmButton.Interactable = saleQuantity > 0 && Refusal == null;
        disclaimerText.Value = TellTerms();
    }

    /// <summary>The tax, and why it can't be offered or would find no buyer.</summary>
    private string TellTerms()
    {
        string tax = "All sold items are subject to a {0}% Market Tax.".Translate($"<color=yellow>{MarketRules.Tax(My.User, My.Now)}</color>");
        long most = MarketRules.Worth(Design, saleQuantity);
        string? more = quantitySlider.Max < 1 ? "All items of this type are currently in use!".Translate()
            : Refusal?.Translate(MarketRules.Places(My.User)) ?? (MarketRules.InRidudiv(saleType, salePrice) <= most ? null
            : "For more than {0} you may find no buyer.".Translate($"<color=yellow>{InCurrency(most).ToWholeString()}</color>"));
        return more == null ? tax : $"{tax} {more}";
    }

    private int InCurrency(double ridudiv)
    {
        int whole = (int)Math.Min(Math.Round(ridudiv), int.MaxValue);
        return saleType == CurrencyType.Ridudiv ? whole : RidudivPrices.ResourcesFor(whole);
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
    }
}
