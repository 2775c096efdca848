using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Social;
using Orvane.Game.Social.Friends;
using Orvane.Model.Rules.Items;

namespace Orvane.Game.Home.Items.Market;

/// <summary>
/// What players and neighbors sell, the newest first. Filters ask the server; what is new or sold meanwhile shows by itself.
/// </summary>
public sealed class MarketChatTab : Component
{
    private const int TradePermit = 80, MostDesigns = 10;

    private static readonly CurrencyType[] currencies = [CurrencyType.Unknown, CurrencyType.Mineral,
        CurrencyType.Gas, CurrencyType.Ridudiv];

    /// <summary>The types of each category, by its number.</summary>
    private static readonly Type[] kinds = [typeof(void), typeof(MarketFilterEquipmentType), typeof(MarketFilterResourceType),
        typeof(MarketFilterConsumableType),
        typeof(MarketFilterRewardType), typeof(MarketFilterModuleType), typeof(MarketFilterCosmeticType),
        typeof(MarketFilterBlueprintType)];

    public SceneObject marketPanel = null!, marketResetFiltersButton = null!;
    public ScrollList offerList = null!, designList = null!;
    public Dropdown categoryChoice = null!, typeChoice = null!, rarityChoice = null!, currencyChoice = null!;
    public Toggle marketMyListingButton = null!;
    public TextField filterTextField = null!;
    public Text marketNoMessageText = null!;

    private List<OvMessage> offers = [];
    private int itemSearchId;

    /// <summary>The only thing that the player is looking for.</summary>
    private ItemDesign? filterDesign;

    private MarketFilterItemCategory currentFilterCategory => (MarketFilterItemCategory)categoryChoice.Value;
    private Rarity currentFilterRarity => (Rarity)(rarityChoice.Value - 1);
    private CurrencyType currentFilterCurrencyType => currencies[currencyChoice.Value];

    /// <summary>Each category has types of its own.</summary>
    public void ChooseCategory()
    {
        typeChoice.Options.Clear();
        int count = kinds[categoryChoice.Value] is { IsEnum: true } kind ? Enum.GetNames(kind).Length : 1;
        typeChoice.Options.Add(new("Type".Translate()));
        for (int i = 1; i < count; i++)
            typeChoice.Options.Add(new(ItemManager.Instance.MarketFilterItemTypeEnumString(currentFilterCategory, i, userReadable: true)));
        typeChoice.Value = 0;
        typeChoice.Object.GetBelow<Text>()?.Value = typeChoice.Options[0].Label;
        RefreshMarket();
    }

    /// <summary>Offers things that are called like it, to choose from. Their names are no search any more.</summary>
    public void FilterTextFieldValueChanged()
    {
        int search = ++itemSearchId;
        string query = filterTextField.Value.Trim();
        if (query == filterDesign?.ItemDesignName) return;
        if (query.Length == 0)
        {
            Seek(null);
            return;
        }
        ItemManager.Instance.SearchForItemDesignByName(query, MostDesigns, search, (found, answered) =>
        {
            if (!this.Exists() || answered != itemSearchId) return;
            ShowDesigns(true);
            designList.Show(found, Seek);
            ShowNotice(found.Count == 0 ? "No results" : "");
        });
    }

    public void ResetFilters()
    {
        rarityChoice.Value = currencyChoice.Value = categoryChoice.Value = 0;
        marketMyListingButton.IsOn = false;
        Seek(null);
        ChooseCategory();
    }

    public void RefreshMarket()
    {
        if (!marketPanel.Active) return;
        marketResetFiltersButton.Active = categoryChoice.Value + typeChoice.Value + rarityChoice.Value + currencyChoice.Value > 0
            || marketMyListingButton.IsOn || filterDesign != null;
        ShowDesigns(false);
        Show([], "Loading...");
        MessageManager.Instance.ListActiveMarketplaceMessagesFromServerByCategory(categoryChoice.Value, typeChoice.Value,
            (int)currentFilterRarity, (int)currentFilterCurrencyType, filterDesign?.ItemDesignId ?? 0, marketMyListingButton.IsOn,
            this.WhileHere(ended =>
            {
                if (!ended.Succeeded) Show([], ended.Message.Length > 0 ? ended.Message : "An error has occurred.");
                else if (offers.Count == 0) Show([], "No market items for that query");
            }),
            found =>
            {
                if (this.Exists())
                    Show([.. found.Where(static offer => DesignOf(offer) != null && !FriendManager.Instance.IsUserBlocked(offer.UserId))
                        .Reverse()], "No market items for that query");
            });
    }

    public void AskToBuy(OvMessage offer)
    {
        SoundManager.Click();
        if (DesignOf(offer) is { } design) new MarketPurchase(this, offer, Bought).AskToBuy(design);
    }

    protected override void OnEnable()
    {
        MessageManager.Instance.SafeRegisterNewMessageDelegate(NewMessage);
        marketPanel.Active = ResearchManager.Instance.GetHighestCompletedResearchOfType(ResearchDesignType.TradeCapacity) != null;
        if (marketPanel.Active) ChooseCategory();
        else
        {
            marketNoMessageText.Object.Active = true;
            marketNoMessageText.Value = "You need to research {0} in the Laboratory before you can access the Market."
                .Translate($"<color=lime>{ResearchManager.Instance.GetResearchDesignById(TradePermit)?.ResearchName}</color>");
        }
    }

    protected override void OnDisable() => MessageManager.newMessageDelegate -= NewMessage;

    public static ItemDesign? DesignOf(OvMessage offer) =>
        offer.ArgumentResourceGroup is [{ resourceType: CurrencyType.Item, resourceId: var id }, ..]
            ? ItemManager.Instance.GetItemDesignByID(id) : null;

    /// <summary>A sold offer stays, marked, so that the list doesn't jump under the player's finger.</summary>
    private void NewMessage(OvMessage message, bool isPushed)
    {
        if (!isPushed || message.MessageType != MessageType.Market || !marketPanel.Active) return;
        int known = offers.FindIndex(offer => offer.SaleId == message.SaleId);
        if (known >= 0) offers[known] = message;
        else if (message.ActivityType == ActivityType.MarketListed && IsWanted(message)) offers.Insert(0, message);
        else return;
        Show(offers, "");
    }

    private bool IsWanted(OvMessage offer) =>
        DesignOf(offer) is { } design && !FriendManager.Instance.IsUserBlocked(offer.UserId) && !marketMyListingButton.IsOn
        && MarketShelves.Holds(currentFilterCategory, typeChoice.Value, design)
        && (currentFilterRarity == Rarity.None || currentFilterRarity == design.Rarity)
        && (currentFilterCurrencyType == CurrencyType.Unknown
            || currentFilterCurrencyType == offer.ActivityArgumentResourceGroup.FirstOrDefault()?.resourceType)
        && (filterDesign == null || filterDesign == design);

    private void Show(List<OvMessage> newOffers, string notice)
    {
        offers = newOffers;
        offerList.Show(offers, AskToBuy);
        ShowNotice(offers.Count == 0 ? notice : "");
    }

    private void ShowNotice(string notice)
    {
        marketNoMessageText.Object.Active = notice.Length > 0;
        marketNoMessageText.Value = notice.Translate();
    }

    private void ShowDesigns(bool areShown)
    {
        offerList.Object.Parent!.Active = !areShown;
        designList.Object.Parent!.Active = areShown;
    }

    private void Seek(ItemDesign? design)
    {
        filterDesign = design;
        filterTextField.Value = design?.ItemDesignName ?? "";
        RefreshMarket();
    }

    /// <summary>Another player may have been quicker; then the market is asked again.</summary>
    private void Bought(bool succeeded)
    {
        if (succeeded) Show(offers, "");
        else RefreshMarket();
    }
}
