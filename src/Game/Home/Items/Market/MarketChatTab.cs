/*
 * Runs the market as a list of messages with filters, a search by name and purchases. The filter
 * controls only change values; followers set up in Start notice this and call RefreshMarket, which
 * empties the list and asks the server. Answers come in through Take and pushed messages through
 * NewMessage, and both end in Show, which keeps the result in offers. Search mode shows designs in
 * place of offers, and picking one sets filterDesign, which is again a changed filter. Purchases
 * mark offers through Awaited and Refused, which the cells read when they are filled.
 */
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Social;
using Orvane.Game.Social.Chat;
using Orvane.Game.Social.Friends;
using Orvane.Model.Rules.Items;

namespace Orvane.Game.Home.Items.Market;

/// <summary>
/// What players and neighbors sell, the newest below. Filters ask the server; what players do meanwhile shows by itself.
/// </summary>
public sealed class MarketChatTab : MessageTab
{
    /// <summary>
    /// TradePermit only finds the name of the research for the notice; whether the market is open
    /// is decided in OnEnable. MostDesigns limits how many designs a search asks for.
    /// </summary>
    private const int TradePermit = 80, MostDesigns = 10;

    /// <summary>Of the neighbors' deals nobody tells, so the market is asked again now and then.</summary>
    private const double SecondsUntilOld = 180;

    private const float LookInterval = 1;

    /// <summary>
    /// Looked up by the number of the chosen option, so the order must match that of the dropdown.
    /// Unknown comes first because option 0 means no filter.
    /// </summary>
    private static readonly CurrencyType[] currencies = [CurrencyType.Unknown, CurrencyType.Mineral,
        CurrencyType.Gas, CurrencyType.Ridudiv];

    /// <summary>The types of each category, by its number.</summary>
    private static readonly Type[] kinds = [typeof(void), typeof(MarketFilterEquipmentType), typeof(MarketFilterResourceType),
        typeof(MarketFilterConsumableType),
        typeof(MarketFilterRewardType), typeof(MarketFilterModuleType), typeof(MarketFilterCosmeticType),
        typeof(MarketFilterBlueprintType)];

    public SceneObject marketPanel = null!, searchPanel = null!;
    public ScrollList designList = null!;
    public Dropdown categoryChoice = null!, typeChoice = null!, rarityChoice = null!, currencyChoice = null!;
    public Button marketMyListingButton = null!, marketItemDesignButton = null!, marketResetFiltersButton = null!;
    public Text marketMyListingButtonText = null!, marketItemDesignButtonText = null!, marketNoMessageText = null!;
    public TextField filterTextField = null!;

    /// <summary>
    /// Holds one message per SaleId, the newest last. Take relies on the first when it builds a
    /// dictionary, and Show on the second when it cuts off the oldest.
    /// </summary>
    private List<OvMessage> offers = [];
    /// <summary>
    /// itemSearchId numbers the searches so that late answers can be told apart. visits means
    /// nothing by itself: raising it changes a followed value and so forces a refresh under the
    /// same filters.
    /// </summary>
    private int itemSearchId, visits;
    private DateTime askedAt;
    /// <summary>
    /// isAsking is set by RefreshMarket but not by the timed request, so the buttons stay usable
    /// while the market is renewed in the background.
    /// </summary>
    private bool isMyListingView, isInItemSearchMode, isAsking;

    /// <summary>What the player could not have. Its buttons say so until the market is looked at anew.</summary>
    internal HashSet<OvMessage> Refused { get; } = [];

    /// <summary>What the player is about to get. Until then they buy nothing else.</summary>
    internal OvMessage? Awaited
    {
        get;
        private set
        {
            field = value;
            // The list takes no clicks until the purchase has ended and the value is null again.
            chatList.Object.AcceptsPointer = value == null;
            // Cells read Awaited and Refused when they are filled, so both must be up to date
            // before this.
            chatList.Refresh();
        }
    }

    /// <summary>The only thing that the player is looking for.</summary>
    private ItemDesign? filterDesign;

    protected override string News => "{0} new item(s)";

    /// <summary>Things lie in categories, or in one long row.</summary>
    private static bool IsSorted => FeatureManager.useAdvancedMarketFilters;

    private MarketFilterItemCategory currentFilterCategory => (MarketFilterItemCategory)categoryChoice.Value;
    /// <summary>
    /// With categories in use, the type's number belongs to the category and can't be turned into a
    /// subtype, so None leaves this filter open.
    /// </summary>
    private ItemSubType currentFilterSubType =>
        IsSorted ? ItemSubType.None : ItemManager.ConvertMarketFilterItemTypeToItemSubType(typeChoice.Value);
    /// <summary>
    /// Option 0 is "All", so the numbers are shifted by one: 0 gives -1 and the first rarity in the
    /// list gives 0.
    /// </summary>
    private Rarity currentFilterRarity => (Rarity)(rarityChoice.Value - 1);
    private CurrencyType currentFilterCurrencyType => currencies[currencyChoice.Value];

    /// <summary>
    /// Compared by value, so a follower sees a change as soon as one part differs.
    /// </summary>
    private Filters Chosen => new(categoryChoice.Value, typeChoice.Value, rarityChoice.Value, currencyChoice.Value, isMyListingView,
        filterDesign);

    /// <summary>
    /// Changing the flag is enough: it is part of Chosen, so the follower in Start asks the server.
    /// </summary>
    public void ToggleMyListings() => isMyListingView = !isMyListingView;

    /// <summary>Looking for a thing by its name takes the place of all filters.</summary>
    public void ToggleSearch()
    {
        // The second half of a double click would undo the first.
        Stage.Pointer.SpendClick();
        // Read before the reset, which clears the flag. Read afterwards, it would be true each
        // time and the search could not be left.
        bool begins = !isInItemSearchMode;
        ResetFilters();
        isInItemSearchMode = begins;
    }

    public void FilterTextFieldValueChanged()
    {
        // Raised before the mode is checked, so a changed text makes older answers void outside
        // search mode too.
        int search = ++itemSearchId;
        if (!isInItemSearchMode) return;
        ItemManager.Instance.SearchForItemDesignByName(filterTextField.Value.Trim(), MostDesigns, search, (found, answered) =>
        {
            // An answer counts only if the tab still exists, the search is still open and no newer
            // text has been typed.
            if (this.Exists() && isInItemSearchMode && answered == itemSearchId) ShowDesigns(found);
        });
    }

    public void ResetFilters()
    {
        // Option 0 means no filter in all four. Together with the lines below this makes Chosen
        // equal to its default, so AreSet is false.
        rarityChoice.Value = currencyChoice.Value = categoryChoice.Value = typeChoice.Value = 0;
        isMyListingView = isInItemSearchMode = false;
        filterDesign = null;
    }

    public void AskToBuy(OvMessage offer)
    {
        SoundManager.Click();
        if (DesignOf(offer) is { } design)
            new MarketPurchase(this, offer, () => Awaited = offer, succeeded =>
            {
                // Must come before Awaited is cleared, because that refreshes the list and the
                // cell then looks for its offer in Refused.
                if (!succeeded) Refused.Add(offer);
                Awaited = null;
            }).AskToBuy(design);
    }

    /// <summary>
    /// Looks at the first resource only. Null if there is none, if it isn't an item or if the
    /// design isn't found; such offers are neither listed nor bought.
    /// </summary>
    public static ItemDesign? DesignOf(OvMessage offer) =>
        offer.ArgumentResourceGroup is [{ resourceType: CurrencyType.Item, resourceId: var id }, ..]
            ? ItemManager.Instance.GetItemDesignByID(id) : null;

    protected override void Start()
    {
        categoryChoice.Object.Active = IsSorted;
        rarityChoice.Options.Add(new("All".Translate()));
        // Stops at the first number without a name, so the rarities must follow Common without a
        // gap. currentFilterRarity counts on the same order.
        for (Rarity rarity = Rarity.Common; Enum.IsDefined(rarity); rarity++)
            rarityChoice.Options.Add(new(ItemManager.Instance.RarityEnumString(rarity, userReadable: true)));
        // Whoever chooses the same once more wants to see what is new.
        foreach (Dropdown choice in new[] { categoryChoice, typeChoice, rarityChoice, currencyChoice })
            choice.Chosen = _ => visits += Chosen.AreSet ? 1 : 0;
        Follow(() => categoryChoice.Value, _ => ListTypes());
        // visits is included so that coming back, or choosing the same filter again, also
        // refreshes.
        Follow(() => (Chosen, isInItemSearchMode, visits), _ => RefreshMarket());
        Follow(() => (Chosen, isInItemSearchMode, isAsking), _ => UpdateButtonStates());
        // What is followed is whether the answer is old, not its age. Asking sets askedAt, which
        // makes this false again and starts the next wait; the handler ignores that change.
        Follow(() => (My.Now - askedAt).TotalSeconds > SecondsUntilOld, isOld =>
        {
            if (isOld && marketPanel.Active && !isInItemSearchMode) Ask();
        }, LookInterval);
    }

    protected override void OnEnable()
    {
        visits++;
        MessageManager.Instance.SafeRegisterNewMessageDelegate(NewMessage);
        // Looked up each time the tab is enabled, so research completed in the meantime opens the
        // market.
        marketPanel.Active = ResearchManager.Instance.GetHighestCompletedResearchOfType(ResearchDesignType.TradeCapacity) != null;
    }

    /// <summary>
    /// Pushed messages are missed while the tab is off. The higher visits count on return makes up
    /// for that with a fresh request.
    /// </summary>
    protected override void OnDisable() => MessageManager.newMessageDelegate -= NewMessage;

    /// <summary>Each category has types of its own.</summary>
    private void ListTypes()
    {
        ItemManager items = ItemManager.Instance;
        // Without categories the count is the last type's number plus one, as numbering starts at
        // 0. With them it is the number of names in the category's enum, or 1 for category 0,
        // whose void entry is no enum.
        int count = !IsSorted ? (int)MarketFilterItemType.BlueprintShip + 1
            : kinds[categoryChoice.Value] is { IsEnum: true } kind ? Enum.GetNames(kind).Length : 1;
        typeChoice.Options.Clear();
        for (int i = 0; i < count; i++)
            typeChoice.Options.Add(IsSorted ? new(items.MarketFilterItemTypeEnumString(currentFilterCategory, i, userReadable: true))
                : new(items.MarketFilterItemTypeEnumString((MarketFilterItemType)i, userReadable: true),
                    Title: items.SubTypeEnumString(ItemManager.ConvertMarketFilterItemTypeToItemSubType(i), userReadable: true)));
        // The old number would mean another type in the new list, or lie beyond its end.
        typeChoice.Value = 0;
    }

    private void RefreshMarket()
    {
        Refused.Clear();
        searchPanel.Active = isInItemSearchMode;
        chatList.Object.Parent!.Active = !isInItemSearchMode;
        if (!marketPanel.Active)
            ShowNotice("You need to research {0} in the Laboratory before you can access the Market.".Translate(
                $"<color=lime>{ResearchManager.Instance.GetResearchDesignById(TradePermit)?.ResearchName}</color>"));
        else if (isInItemSearchMode)
        {
            // Whoever comes back from another tab finds what they had found.
            if (filterTextField.Value.Length == 0) ShowDesigns([]);
        }
        else
        {
            filterTextField.Value = "";
            // Emptying the list first also keeps offers found under the old filters, sold ones
            // included, from being merged into the new answer by Take.
            Show([], "Loading");
            isAsking = true;
            Ask();
        }
    }

    private void Ask()
    {
        // Set when asking and not on the answer, so a failed request also waits the full 180
        // seconds before the timer repeats it.
        askedAt = My.Now;
        MessageManager messages = MessageManager.Instance;
        int itemDesignId = filterDesign?.ItemDesignId ?? 0;
        Action<Outcome> ended = this.WhileHere(ended =>
        {
            isAsking = false;
            // A failure is told only when the list is empty. If a renewal fails, the offers
            // already shown stay.
            if (!ended.Succeeded && offers.Count == 0) Show([], ended.Message.Length > 0 ? ended.Message : "An error has occurred.");
        });
        if (IsSorted)
            messages.ListActiveMarketplaceMessagesFromServerByCategory(categoryChoice.Value, typeChoice.Value, (int)currentFilterRarity,
                (int)currentFilterCurrencyType, itemDesignId, isMyListingView, ended, Take);
        else
            messages.ListActiveMarketplaceMessagesFromServerBySubType((int)currentFilterSubType, (int)currentFilterRarity,
                (int)currentFilterCurrencyType, itemDesignId, isMyListingView, ended, Take);
    }

    /// <summary>
    /// What is known already stays the same message, so that the list doesn't take it for news. What was sold meanwhile stays.
    /// </summary>
    private void Take(List<OvMessage> found)
    {
        // The answer may arrive after the tab is gone or the player has begun a search.
        if (!this.Exists() || isInItemSearchMode) return;
        ILookup<bool, OvMessage> known = offers.ToLookup(static offer => offer.ActivityType == ActivityType.MarketSold);
        // Open offers by sale, so that the known object can stand in for the new one. With sales 1
        // and 2 open, 3 sold, and an answer of 2 and 4, the result is 2, 3 and 4 in order of
        // MessageId, with the old object for 2. Sale 1 drops out.
        Dictionary<int, OvMessage> open = known[false].ToDictionary(static offer => offer.SaleId);
        IEnumerable<OvMessage> listed = found
            .Where(static offer => DesignOf(offer) != null && !FriendManager.Instance.IsUserBlocked(offer.UserId))
            .Select(offer => open.GetValueOrDefault(offer.SaleId, offer));
        // Sold offers go first because DistinctBy keeps the first of each sale: one that the
        // server still lists stays marked as sold.
        Show([.. known[true].Concat(listed).DistinctBy(static offer => offer.SaleId).OrderBy(static offer => offer.MessageId)],
            NothingFound);
    }

    private string NothingFound => Chosen.AreSet ? "No market items for that query" : "No Messages";

    /// <summary>A sold offer stays, marked, so that the list doesn't jump under the player's finger.</summary>
    private void NewMessage(OvMessage message, bool isPushed)
    {
        // Only pushed messages are taken here; the answers to requests reach the list through
        // Take.
        if (!isPushed || message.MessageType != MessageType.Market || !marketPanel.Active || isInItemSearchMode) return;
        int known = offers.FindIndex(offer => offer.SaleId == message.SaleId);
        // The content is copied into the known object, so its place in the list and references to
        // it in Refused or Awaited still hold. A message about an unknown sale is added only if it
        // is a new listing that passes the filters.
        if (known >= 0) offers[known].CopyFrom(message);
        else if (message.ActivityType == ActivityType.MarketListed && IsWanted(message)) offers.Add(message);
        else return;
        Show(offers, "");
    }

    /// <summary>
    /// Applies the chosen filters to a pushed offer, which the server hasn't filtered for this
    /// view. None and Unknown let all values through. In the view of the player's own listings,
    /// pushed offers aren't added.
    /// </summary>
    private bool IsWanted(OvMessage offer) =>
        DesignOf(offer) is { } design && !FriendManager.Instance.IsUserBlocked(offer.UserId) && !isMyListingView
        && (!IsSorted || MarketShelves.Holds(currentFilterCategory, typeChoice.Value, design))
        && (currentFilterSubType == ItemSubType.None || currentFilterSubType == design.ItemSubType)
        && (currentFilterRarity == Rarity.None || currentFilterRarity == design.Rarity)
        && (currentFilterCurrencyType == CurrencyType.Unknown
            || currentFilterCurrencyType == offer.ActivityArgumentResourceGroup.FirstOrDefault()?.resourceType)
        && (filterDesign == null || filterDesign == design);

    /// <summary>Without a filter only the newest are shown.</summary>
    private void Show(List<OvMessage> found, string notice)
    {
        // Taking from the end keeps the newest, since the list runs from old to new.
        offers = Chosen.AreSet ? found : [.. found.TakeLast(MaxCount)];
        Show(offers, AskToBuy);
        ShowNotice(offers.Count == 0 ? notice.Translate() : "");
    }

    private void ShowDesigns(List<ItemDesign> found)
    {
        designList.Show(found, design =>
        {
            // Nothing is asked for here. Both changes are seen by the followers in Start, which
            // bring back the list and request offers of this design.
            filterDesign = design;
            isInItemSearchMode = false;
        });
        designList.JumpTo(0);
        bool knowsWhat = filterDesign != null && filterTextField.Value.Length > 0;
        ShowNotice(found.Count > 0 ? "" : (knowsWhat ? "No results" : "Search for items below").Translate());
    }

    private void ShowNotice(string notice)
    {
        marketNoMessageText.Object.Active = notice.Length > 0;
        marketNoMessageText.Value = notice;
    }

    private void UpdateButtonStates()
    {
        // A chosen design stands in for category, type and rarity, so those lock along with the
        // listings button. The currency can still be combined with it.
        bool isFree = !isAsking && !isInItemSearchMode, isOpen = isFree && filterDesign == null;
        Mark(categoryChoice, categoryChoice.Value > 0, isOpen);
        // With categories in use, category 0 has a single type, so there is nothing to choose
        // until a category is set.
        Mark(typeChoice, typeChoice.Value > 0, isOpen && (!IsSorted || categoryChoice.Value > 0));
        Mark(rarityChoice, rarityChoice.Value > 0, isOpen);
        Mark(currencyChoice, currencyChoice.Value > 0, isFree);
        Mark(marketMyListingButton, isMyListingView, isOpen);
        // Locked while one of these three filters is set. Starting a search resets them to 0, so
        // the button stays usable as "Cancel".
        Mark(marketItemDesignButton, isInItemSearchMode || filterDesign != null,
            !isAsking && categoryChoice.Value + typeChoice.Value + rarityChoice.Value == 0);
        marketMyListingButtonText.Value = (isMyListingView ? "My Listings" : "All Users").Translate();
        marketItemDesignButtonText.Value = (isInItemSearchMode ? "Cancel" : "Search").Translate();
        marketResetFiltersButton.Object.Active = Chosen.AreSet;
        marketResetFiltersButton.Interactable = !isAsking;

        static void Mark(Control button, bool isSet, bool isUsable)
        {
            button.Color = isSet ? ColorHelper.Lime : Color.White;
            // A field is too dark to show it.
            if (button is Dropdown) button.Object.GetBelow<Text>()?.Color = button.Color;
            button.Interactable = isUsable;
        }
    }

    private readonly record struct Filters(int Category, int Type, int Rarity, int Currency, bool IsOwn, ItemDesign? Design)
    {
        /// <summary>
        /// Default means zeros, false and no design. A filter added here must therefore have its
        /// "off" state as the default of its type, or the market would count as filtered from the
        /// start.
        /// </summary>
        public bool AreSet => this != default;
    }
}
