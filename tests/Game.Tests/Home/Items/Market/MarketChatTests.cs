using Orvane.Game.Home.Items.Market;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Social;
using Orvane.Game.Social.Chat;
using Orvane.Game.Social.Chat.Inbox;
using Orvane.Game.Tests.Home.Rooms;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Model.Rules.Items;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Tests.Home.Items.Market;

public sealed class MarketChatTests : IDisposable
{
    private const int TradePermit = 80, OtherThing = 11;

    /// <summary>A market of their own: whoever buys what comes first would buy it from other tests.</summary>
    private readonly RestartingServer server = new();
    private readonly HomeVisit visit;

    public MarketChatTests() => visit = new(server: server, prepare: static player =>
    {
        AllowToTrade(player);
        player.Change<OvUser>(static user => (user.Credits, user.Trophy) = (100_000, 1000));
    });

    public void Dispose() => server.Dispose();

    private Bench Game => visit.Game;
    private MarketChatTab Market => Game.Stage.Find<MarketChatTab>()!;

    [Fact]
    public void Whoever_closes_the_chat_and_opens_it_at_once_still_hears_what_is_sold()
    {
        visit.Do(static () => PusherManager.Instance.SetupPusher());
        visit.Do(static () => ChatMenuPanel.Open());
        Game.Run(1);
        visit.Do(static () => ChatMenuPanel.Shown!.CloseMenu());
        Game.Run(0.1f);
        visit.Do(static () => ChatMenuPanel.Open());
        Game.Run(1);
        Game.Await(IsHeard);
        visit.Do(static () => ChatMenuPanel.Shown!.CloseMenu());
        Game.Run(1);
        Assert.False(IsHeard());

        bool IsHeard() => visit.Ask(static () => PusherManager.Instance.IsSubscribed(ChannelNames.Market));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_neighbors_sell_is_filtered_and_bought_by_clicks(bool isSorted)
    {
        visit.Do(() => FeatureManager.ApplyEngineRemoteSettings(
            new Dictionary<string, string> { ["UseAdvancedMarketFilters"] = $"{isSorted}" }));
        visit.Do(() => PusherManager.Instance.SetupPusher());
        Game.Await(() => visit.Ask(() => PusherManager.Instance.IsSubscribed($"private-user-{visit.Player.Id}")));
        visit.Do(() => ChatMenuPanel.Open()!.ShowTab((int)ChatMenuTab.Market, playSound: false));
        Game.Run(1);
        Assert.Equal(isSorted, Game.IsShown("categoryChoice"));
        visit.Do(static () => ChatMenuPanel.Shown!.ShowTab((int)ChatMenuTab.Friends, playSound: false));
        Game.Run(0.2f);
        visit.Do(static () => ChatMenuPanel.Shown!.ShowTab((int)ChatMenuTab.Market, playSound: false));
        Game.Run(1);
        Assert.Equal((isSorted ? 1 : 26, 8), (Market.typeChoice.Options.Count, Market.rarityChoice.Options.Count));
        if (!isSorted)
        {
            visit.Do(() => Market.typeChoice.Value = (int)MarketFilterItemType.SituationItem);
            Game.Run(1);
            Assert.Equal("Situation", Game.TextOf("typeChoice"));
        }
        // Materials are what everybody sells.
        if (isSorted) visit.Do(() => Market.categoryChoice.Value = (int)MarketFilterItemCategory.Resources);
        else visit.Do(() => Market.typeChoice.Value = (int)MarketFilterItemType.Artifact);
        Game.Run(1);
        MarketChatCell[] offers = visit.Ask(() =>
            Market.Object.GetAllBelow<MarketChatCell>().Where(static cell => cell.Object.Active).ToArray());
        Assert.NotEmpty(offers);
        Assert.All(offers,
            offer => Assert.True(visit.Ask(() =>
                MarketShelves.Holds(MarketFilterItemCategory.Resources, 0, MarketChatTab.DesignOf(offer.Record)!))));
        // Another neighbor may offer something meanwhile, and the list moves on.
        OvMessage bought = offers[0].Record;
        int design = visit.Ask(() => MarketChatTab.DesignOf(bought)!.ItemDesignId);
        int before = Kept(design);
        Game.ClickThrough("offerInfoButton", "actionButton");
        Game.Click("okPurchaseButton");
        Game.Run(1);
        Assert.True(Kept(design) > before);
        Assert.Equal(Kept(design), visit.Aboard(design));
        Assert.Equal(visit.Player.Get<OvUser>().Credits, visit.Ridudiv);
        Assert.Equal(ActivityType.MarketSold, bought.ActivityType);
        Game.RunUntil(() => Game.Stage.Find<InboxChatCell>() != null);
        Assert.StartsWith("You have bought", Game.Stage.Find<InboxChatCell>()!.messageText.Value);
    }

    [Fact]
    public void Whoever_changed_ridudiv_for_an_offer_that_is_gone_has_them_back()
    {
        HomeShip.Give(visit.Player, 100);
        visit.Do(static () => My.Ship.TotalMinerals = 100);
        visit.Do(() => ChatMenuPanel.Open()!.ShowTab((int)ChatMenuTab.Market, playSound: false));
        Game.Run(1);
        visit.Do(() => Market.AskToBuy(new()
        {
            SaleId = 1, ActivityType = ActivityType.MarketListed, ActivityArgument = "mineral:5000", Argument = $"item:{OtherThing}x1",
        }));
        Game.Run(0.6f);
        Game.ClickThrough("okPurchaseButton", "okPurchaseButton");
        Assert.Contains("is gone", Game.TextOf("AlertPanel(Clone)/message"), StringComparison.Ordinal);
        Assert.Equal((100_000, 100), visit.Ask(static () => (My.Purse.Ridudiv, My.Ship.TotalMinerals)));
    }

    [Fact]
    public void A_thing_is_looked_for_by_a_part_of_its_name_until_the_filters_are_reset()
    {
        // What neighbors offer changes with each new item.
        Offer(visit.Player, OtherThing);
        visit.Do(() => ChatMenuPanel.Open()!.ShowTab((int)ChatMenuTab.Market, playSound: false));
        Game.Run(1);
        visit.Do(() => Market.rarityChoice.Value = 1);
        Game.Run(1);
        Assert.False(Game.Named("marketItemDesignButton").Get<Button>()!.Interactable);
        Game.Click("marketResetFiltersButton");
        Game.Run(1);
        // A double click begins the search, too.
        Game.Click("marketItemDesignButton");
        Game.Click("marketItemDesignButton");
        Game.Run(0.2f);
        visit.Do(() => Market.filterTextField.Value = "erdit");
        Game.Await(() => visit.Ask(() => Market.designList.Object.IsShown));
        Game.Run(0.2f);
        // What was found is still there after a look at another tab.
        Game.Click("friendsTab");
        Game.Run(0.2f);
        Game.Click("marketTab");
        Game.Run(0.2f);
        Game.Click("selectDesignButton");
        Game.Run(1);
        string name = Offers()[0];
        Assert.Equal("Verdite", name);
        Assert.False(Market.rarityChoice.Interactable);
        Assert.All(Offers(), offer => Assert.Equal(name, offer));
        Game.Click("marketResetFiltersButton");
        Game.Run(1);
        Assert.False(Game.IsShown("marketResetFiltersButton"));
        Assert.Contains(Offers(), offer => offer != name);
    }

    [Fact]
    public void An_open_market_is_asked_again_and_its_newest_offer_stands_last()
    {
        visit.Do(() => ChatMenuPanel.Open()!.ShowTab((int)ChatMenuTab.Market, playSound: false));
        Game.Run(1);
        Game.Skip(TimeSpan.FromHours(1));
        Game.Run(2);
        OvMessage[] shown = visit.Ask(() =>
            Market.Object.GetAllBelow<MarketChatCell>().Where(static cell => cell.Object.IsShown)
                .Select(static cell => cell.Record).ToArray());
        Assert.Equal(shown.OrderBy(static offer => offer.MessageId), shown);
        Assert.All(shown, static offer => Assert.Equal(ActivityType.MarketListed, offer.ActivityType));
        Assert.Contains(shown, offer => offer.MessageDate > visit.Player.Now.AddHours(-1));
    }

    [Fact]
    public void The_list_stands_still_when_the_player_has_bought_something()
    {
        visit.Do(() => ChatMenuPanel.Open()!.ShowTab((int)ChatMenuTab.Market, playSound: false));
        Game.Run(1);
        visit.Do(() => Market.chatList.JumpTo(0));
        Game.Run(0.2f);
        MarketChatCell bought = visit.Ask(() => Market.chatList.RowOf(0)!.Get<MarketChatCell>()!);
        Assert.True(bought.marketBuyButton.Object.Active);
        visit.Do(() =>
        {
            OvMessage notice = bought.Record.Copy();
            (notice.ActivityType, notice.UserId) = (ActivityType.MarketSold, My.User.Id);
            MessageManager.Instance.AddNewMessage(notice, isPusher: true);
        });
        Game.Run(0.2f);
        Assert.Equal(0, Market.chatList.First);
        Assert.False(Game.IsShown("newItemsButton"));
        Assert.False(visit.Ask(() => Market.chatList.RowOf(0)!.Get<MarketChatCell>()!.marketBuyButton.Object.Active));
    }

    [Fact]
    public void Of_two_searches_in_a_row_only_the_later_one_is_answered()
    {
        int answers = 0;
        visit.Do(() =>
        {
            for (int rarity = -1; rarity <= 0; rarity++)
                MessageManager.Instance.ListActiveMarketplaceMessagesFromServerByCategory(0, 0, rarity, 0, 0, false, null, _ => answers++);
        });
        Game.Run(1);
        Assert.Equal(1, answers);
    }

    [Fact]
    public void The_player_s_own_offers_tell_their_price_and_how_long_they_stand()
    {
        const int Ore = 5;
        Offer(visit.Player, Ore);
        visit.Do(() => ChatMenuPanel.Open()!.ShowTab((int)ChatMenuTab.Market, playSound: false));
        Game.Run(1);
        Game.Click("marketMyListingButton");
        Game.Run(1);
        MarketChatCell own = Assert.Single(visit.Ask(() =>
            Market.Object.GetAllBelow<MarketChatCell>().Where(static cell => cell.Object.IsShown).ToArray()));
        Assert.EndsWith("for <color=yellow>100 Ridudiv</color>", own.messageText.Value);
        Assert.StartsWith("Ends: ", own.timeText!.Value);
        Assert.False(own.marketBuyButton.Object.Active);
        visit.Do(() =>
        {
            OvMessage notice = own.Record.Copy();
            (notice.ActivityType, notice.UserId, notice.ToUserId) = (ActivityType.MarketSold, 7, My.User.Id);
            MessageManager.Instance.AddNewMessage(notice, isPusher: true);
        });
        Game.Skip(TimeSpan.FromMinutes(4));
        Game.Run(2);
        Assert.Equal("Sold!", Assert.Single(visit.Ask(() => Market.Object.GetAllBelow<MarketChatCell>()
            .Where(static cell => cell.Object.IsShown).Select(static cell => cell.timeText!.Value).ToArray())));
    }

    private static void AllowToTrade(Player player) => player.Save(new OvResearch
    {
        ResearchDesignId = TradePermit,
        ResearchState = ResearchState.Completed,
        ShipId = player.Get<OvShip>().ShipId,
    });

    private static void Offer(Player seller, int design)
    {
        OvMainItem item = seller.Save(new OvMainItem { ItemDesignId = design, Quantity = 5, ShipId = seller.Get<OvShip>().ShipId });
        Assert.Null(seller.Ask("/MarketService/SellItem3", ("itemId", item.ItemId), ("quantity", 2),
            ("currencyType", "Ridudiv"), ("currencyValue", 100)).Refusal());
    }

    private string[] Offers() => visit.Ask(() => Market.Object.GetAllBelow<MarketChatCell>().Where(static cell => cell.Object.IsShown)
        .Select(static cell => MarketChatTab.DesignOf(cell.Record)!.ItemDesignName).ToArray());

    private int Kept(int design) =>
        visit.Player.All<OvMainItem>().Where(item => item.ItemDesignId == design).Sum(static item => item.Quantity);
}
