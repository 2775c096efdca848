/*
 * Exercises buying from both sides: what the bank menu, cards and dialogues show in the game, and
 * what the server then books for the player. Purchases mostly go through Till.Buy, followed by
 * Settle so that the answer is in before the stored user is read. Tests about newcomers, sales and
 * bonuses move the clock or change the account first, on the server and, where the game works out
 * the card itself, in My.User too. Tests about lost answers and regional payment run against a
 * RestartingServer of their own.
 */
using Orvane.Game.Net.Transport;
using Orvane.Game.Regional.Channel.Payments;
using Orvane.Game.Regional.Novice.Offers;
using Orvane.Game.Store;
using Orvane.Game.Store.Bank;
using Orvane.Game.Store.Payments;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Tests.Store.Bank;

public sealed class BankTests
{
    /// <summary>
    /// NoteKey followed by the player's id is the preference under which an unanswered purchase is
    /// noted; an empty text there means that nothing is pending.
    /// </summary>
    private const string Clip = "500ridudiv", NoteKey = "OpenPurchase";
    private const int Soup = 22, Roll = 21, Basket = 1000035;

    /// <summary>
    /// Made at first use and then kept for the test. xUnit creates a new instance for each test
    /// case, so no purchases carry over, and tests that build their own visit never start this one.
    /// </summary>
    private HomeVisit Visit => field ??= new();

    private Bench Home => Visit.Game;
    /// <summary>
    /// Looks the user up on the server side at each call, so tests copy numbers such as Credits
    /// into a local before they buy.
    /// </summary>
    private OvUser Stored => Visit.Player.Get<OvUser>();

    [Fact]
    public void Whoever_lacks_ridudiv_is_led_to_the_bank_and_gets_them_there()
    {
        int before = Stored.Credits;
        // Asking for 100 more than the player owns makes the purse fall short whatever the
        // starting credits are.
        Home.Do(() => RidudivExchange.ShowInsufficientRidudivDialogue(new(CurrencyType.Ridudiv, before + 100)));
        Home.Run(1);
        Home.Click("okButton");
        Home.Run(1);
        // An offer greets whoever comes in, each time.
        Assert.True(Home.IsShown("ChinaPromoMenuPanel(Clone)"));
        Home.Press(Key.Escape);
        Home.Run(1);
        Assert.Equal("+50", Home.TextOf("pointsText"));
        Home.Click("priceButton");
        Home.Settle(1);
        // The pack brings its plain 500 here, along with the 50 points that the card announced
        // above.
        Assert.Equal((before + 500, 50), (Stored.Credits, Stored.PurchaseRewardPoints));
        Assert.Equal($"{before + 500:N0}", Home.TextOf("bankMenuBalanceText"));
        // The note must be gone once the purchase is answered, or a later Till.Resume would find
        // it again.
        Assert.Equal("", Home.Stage.Platform.Prefs.GetText(NoteKey + Visit.Player.Id));
    }

    [Fact]
    public void While_the_till_is_empty_the_bank_opens_at_what_can_be_had_all_the_same()
    {
        // A new account that has already drawn 500 from the till has nothing left to draw, so the
        // packs have to wait while the Basket offer can still be had.
        HomeVisit fresh = new(prepare: static player => player.Change<OvUser>(user =>
            (user.CreationDate, user.RidudivFromTill) = (player.Now, 500)));
        fresh.Do(static () => BankMenuPanel.Open());
        fresh.Game.Run(1);
        Assert.Contains(fresh.Game.Stage.FindAll<BankPanelPurchaseButton>(),
            static card => card.Record.Promotion?.PromotionDesignId == Basket);
    }

    [Fact]
    public void A_turned_card_tells_only_what_is_in_the_pack()
    {
        Home.Do(static () => BankMenuPanel.Open());
        Home.Run(1);
        Home.Press(Key.Escape);
        Home.Run(1);
        BankPanelPurchaseButton card = Home.Stage.FindAll<BankPanelPurchaseButton>()[0];
        // A double click doesn't turn it back.
        Home.Click("front");
        // No time runs between the two clicks, which makes them a double click; if each one turned
        // the card, it would end on its front and the check below would fail.
        Home.Click("front");
        Home.Run(1);
        Assert.Equal(["contentsText"],
            card.Object.GetAllBelow<Text>().Where(static text => text.Object.IsShown).Select(static text => text.Object.Name));
    }

    /// <summary>The sale is on from the tenth day.</summary>
    [Fact]
    public void Whoever_comes_along_with_a_pack_stands_on_its_back_and_can_be_asked_about()
    {
        Home.Skip(TimeSpan.FromDays(10));
        // The game has to load the live ops again after the skip, because the sale depends on the
        // new date.
        Home.Do(static () => SettingsManager.Instance.DownloadLiveOps(null));
        Home.Settle();
        Home.Do(static () => BankMenuPanel.Open());
        Home.Run(1);
        Home.Press(Key.Escape);
        Home.Run(1);
        // Single also checks that exactly one card comes with a gift; its handler is called
        // directly, so the card needn't be scrolled into view.
        Home.Do(Home.Stage.FindAll<BankPanelPurchaseButton>().Single(static card => card.Record.HasGift).OnSaleInfoButtonClicked);
        Home.Run(1);
        Home.Click("companionButton");
        Home.Run(1);
        Assert.True(Home.IsShown("CharacterInfoPopupPanel(Clone)"));
    }

    [Fact]
    public void A_card_stays_turned_while_the_player_looks_at_others()
    {
        Home.Do(static () => BankMenuPanel.Open());
        Home.Run(1);
        Home.Do(CardOf(Clip).OnSaleInfoButtonClicked);
        Home.Run(1);
        // Row 99 moves the Clip card out of sight and row 0 brings it back, which is what the
        // check in the loop confirms before the turned side is looked at.
        foreach (int row in new[] { 99, 0 })
        {
            Home.Do(() => Home.Named("offerList").Get<ScrollList>()!.JumpTo(row));
            Home.Run(1);
            Assert.Equal(row == 0, Cards().Any(static card => card.Record.ProductId == Clip));
        }
        // Comparing the whole list catches both mistakes: Clip having turned back, and another
        // product's card showing its back after the scrolling.
        Assert.Equal([Clip], Cards().Where(static card => card.Object.GetAllBelow<Text>().Any(static text =>
            text.Object is { Name: "contentsText", IsShown: true })).Select(static card => card.Record.ProductId));

        BankPanelPurchaseButton CardOf(string product) => Cards().Single(card => card.Record.ProductId == product);
        // Searches the stage anew at each call, since scrolling changes which cards are shown and
        // what they stand for.
        IEnumerable<BankPanelPurchaseButton> Cards() =>
            Home.Stage.FindAll<BankPanelPurchaseButton>().Where(static card => card.Object.IsShown);
    }

    /// <summary>
    /// The order in the text doesn't decide: item 3851 wins though ridudiv comes first, and
    /// character 7 wins over the item before it. Ridudiv with minerals yields id 0.
    /// </summary>
    [Fact]
    public void Beside_an_offer_stands_the_best_thing_in_it() =>
        Assert.Equal([3851, 7, 0], new[] { "ridudiv:200|item:3851x5|item:3771x2", "item:3851|character:7", "ridudiv:200|mineral:9" }
            .Select(static rewards => PromotionManager.GetFirstReward(new() { RewardString = rewards })!.resourceId));

    [Fact]
    public void Members_see_the_offers_before_the_packs()
    {
        // An expiry date nine days ahead is what makes this player a member.
        HomeVisit member = new(prepare: static player => player.Change<OvUser>(user => user.VipExpiryDate = player.Now.AddDays(9)));
        member.Do(static () => BankMenuPanel.Open());
        member.Game.Run(1);
        BankPanelPurchaseButton[] cards = [.. member.Game.Stage.FindAll<BankPanelPurchaseButton>()];
        // Assert.All passes on an empty list, so the cards must be shown to exist first.
        Assert.NotEmpty(cards);
        Assert.All(cards, static card => Assert.Equal(0, card.Record.Ridudiv));
    }

    [Fact]
    public void A_purchase_without_an_answer_is_made_once_whenever_the_server_is_back()
    {
        using RestartingServer server = new();
        // So regular a guest that no purchase changes the bonus of the next one.
        HomeVisit far = new(server: server,
            prepare: static player => player.Do(static own => own.Change(static user => user.PurchaseRewardPoints = 9999)));
        int before = far.Player.Get<OvUser>().Credits;
        // With the server down, none of the three purchases below gets an answer; they are only
        // noted on the device.
        server.Stop();
        foreach (string product in new[] { Clip, Purchases.Membership, Clip })
        {
            far.Do(() => Till.Buy(product));
            far.Game.Settle();
        }
        server.Restart();
        // The restart alone books nothing; the credits change only once the game asks again.
        Assert.Equal(before, far.Player.Get<OvUser>().Credits);
        // Copied before the game runs on, so that both rounds below can start from the same note,
        // whatever has become of it meanwhile.
        string note = far.Game.Stage.Platform.Prefs.GetText(NoteKey + far.Player.Id);
        far.Game.Run(10);
        for (int i = 0; i < 2; i++)
        {
            // The second time, the game ended before it heard of the answer.
            far.Game.Stage.Platform.Prefs.Set(NoteKey + far.Player.Id, note);
            far.Do(static () => Till.Resume());
            far.Game.Settle();
            // Both rounds must end at the same sum. Two packs of 500 would bring at least 1000, so
            // 550 means that Clip, though ordered twice, is paid out once with its bonus of 50,
            // and the replay in the second round adds nothing.
            Assert.Equal((before + 550, true), (far.Player.Get<OvUser>().Credits, far.Player.See(static own => own.Get<OvUser>().IsVIP)));
            Assert.Equal("", far.Game.Stage.Platform.Prefs.GetText(NoteKey + far.Player.Id));
        }
    }

    [Fact]
    public void Where_there_are_prices_but_no_channel_the_player_hears_that_no_money_is_taken()
    {
        using RestartingServer regional = new(isRegional: true);
        HomeVisit far = new(server: regional);
        int before = far.Player.Get<OvUser>().Credits;
        far.Do(static () => Till.Buy(Clip));
        far.Game.Run(1);
        // The notice comes before the purchase: only after okButton is clicked does the pack of
        // 500 arrive.
        Assert.Contains("no money is taken", far.Game.TextOf("OptionPanel(Clone)/content"));
        far.Game.Click("okButton");
        far.Game.Settle();
        Assert.Equal(before + 500, far.Player.Get<OvUser>().Credits);
    }

    [Fact]
    public void A_payment_through_an_outside_shop_needs_a_sign_in_there_and_brings_nothing_that_the_server_has_not_seen()
    {
        using RestartingServer regional = new(isRegional: true);
        HomeVisit far = new(server: regional);
        int before = far.Player.Get<OvUser>().Credits;
        far.Do(() =>
        {
            // Purse takes the place of the outside shop and is set before the bank opens, so the
            // cards ask for a sign-in instead of showing a price.
            QQPayment.Aggregator = new Purse();
            far.Home.uiManager.Open<BankMenuPanel>();
        });
        far.Game.Run(1);
        // One offer greets whoever comes home, and one whoever comes to the bank.
        far.Do(() => far.Game.Stage.FindAll<ChinaPromoMenuPanel>().ToList().ForEach(static offer => offer.HandleClose()));
        far.Game.Run(1);
        Assert.False(far.Game.IsShown("priceButton"));
        far.Game.Click("BankMenuQQLoginButton");
        far.Game.Settle(1);
        Assert.False(far.Game.IsShown("BankMenuQQLoginButton"));
        far.Do(static () => Till.Buy("1200ridudiv"));
        far.Game.Settle(1);
        // The shop reports success and has taken 50, yet the server knows of no such payment, so
        // the game shows a failure and the credits stay as they were.
        Assert.Equal((50, "Payment Failed", before),
            (far.Ask(static () => ((Purse)QQPayment.Aggregator!).Paid), far.Game.TextOf("AlertPanel(Clone)/title"),
                far.Player.Get<OvUser>().Credits));
    }

    [Fact]
    public void Offers_keep_to_their_days_and_to_what_the_player_has_had()
    {
        Buy("sale0", Soup);
        Buy("sale0", Basket);
        // The two offers just bought are closed, while 11, which wasn't bought, stays open.
        Assert.Equal((false, false, true), (IsOpen(Soup), IsOpen(Basket), IsOpen(11)));
        Home.Skip(TimeSpan.FromDays(1));
        // A day later Soup can be had again but Basket can't: the first is limited by the day, the
        // second stays used up.
        Assert.Equal((true, false, true), (IsOpen(Soup), IsOpen(Basket), IsOpen(11)));
        // A plain pack, bought without one of the offers above, must leave all three as they were.
        Buy(Clip, 0);
        Assert.Equal((true, false, true), (IsOpen(Soup), IsOpen(Basket), IsOpen(11)));

        void Buy(string product, int offer)
        {
            Home.Do(() => Till.Buy(product, PromotionManager.Instance.GetPromotionDesignByID(offer)));
            Home.Settle();
        }

        // Asks the game's PromotionManager, not the server; an offer counts as open when it is
        // returned at all.
        bool IsOpen(int offer) => Visit.Ask(() => PromotionManager.Instance.GetValidPromotionByPromotionDesignId(offer) != null);
    }

    [Fact]
    public void Whoever_sees_all_offers_reads_which_ones_they_can_buy_and_hears_only_of_those() => Home.Do(() =>
    {
        // The whole test runs inside Home.Do, because the configuration, My and the managers
        // belong to the running game.
        Configuration.showAllBankOffers = true;
        OvPromotionDesign[] deals = [.. PromotionManager.Instance.GetAllValidPromotions()
            .Where(static offer => offer.PromotionType == PromotionType.DailyDealOffer)];
        // At least one deal must be closed, or the next check would never meet a label that starts
        // with "In ".
        Assert.Contains(deals, static offer => !offer.IsOpen(My.Now));
        Assert.All(deals, static offer =>
            Assert.Equal((offer.IsOpen(My.Now), !offer.IsOpen(My.Now)), (Till.IsReady(offer), Till.LabelOf(offer).StartsWith("In "))));
        // Showing closed offers too must not make the daily sale pick one that can't be bought
        // yet.
        Assert.True(PromotionManager.Instance.GetValidDailySalePromotion()!.IsOpen(My.Now));
    });

    [Fact]
    public void Newcomers_get_more_with_their_first_pack_regular_guests_with_each_and_nobody_two_at_once()
    {
        // Somebody else has filled the till for them.
        Visit.Player.Do(static own => own.Change(user =>
        {
            user.CreationDate = own.Now;
            user.RidudivFromTill = -1000;
        }));
        // The first pack brings 500 and 50 on top; five days later the same pack brings 500 and
        // 10.
        Assert.Equal(550, Buy());
        Home.Skip(TimeSpan.FromDays(5));
        Assert.Equal(510, Buy());

        int Buy()
        {
            int had = Stored.Credits;
            Home.Do(static () => Till.Buy(Clip));
            Home.Settle();
            return Stored.Credits - had;
        }
    }

    /// <summary>
    /// The days fit a till that gains 20 a day: 25 days make 500, 1 day makes 20 and 500 days make
    /// 10,000. Each card is therefore tested on the day when its price is just reached.
    /// </summary>
    [Theory]
    [InlineData(Clip, 0, 25, "Till: 500")]
    [InlineData("sale00", Roll, 1, "Till: 20")]
    [InlineData("sale6", 16, 500, "Till: 10,000")]
    public void A_newcomers_till_is_empty_and_each_card_says_when_it_can_be_had_and_what_it_takes(string product, int offer, int days,
        string price)
    {
        Visit.Player.Do(static own => own.Change(user => (user.CreationDate, user.RidudivFromTill) = (own.Now, 0)));
        // The card text is worked out from the game's own copy of the user and the refusal from
        // the server's, so both must start with an empty till.
        Home.Do(static () => (My.User.CreationDate, My.User.RidudivFromTill) = (My.Now, 0));
        int before = Stored.Credits;
        Assert.StartsWith("In ", CardText());
        Assert.Contains("fill up", Refusal());
        Assert.Equal(before, Stored.Credits);
        Home.Skip(TimeSpan.FromDays(days));
        Assert.Equal(price, CardText());
        Assert.Null(Refusal());
        // The first request has succeeded and used up what the till held, so the same request is
        // refused right after it.
        Assert.NotNull(Refusal());

        string CardText() =>
            Visit.Ask(() => new BankOffer(product, PromotionManager.Instance.GetPromotionDesignByID(offer)).PriceText);

        // Goes straight to the server, past the game's own checks. A new transactionKey each time
        // makes every call a purchase of its own and not a repeat.
        string? Refusal() => Visit.Player.Ask("/UserService/PurchaseRidudiv4", ("productId", product),
            ("promotionDesignId", offer), ("transactionKey", $"{Guid.NewGuid()}")).Refusal();
    }

    /// <summary>
    /// The value is a ratio to the pack's own 500: 600 gives 600 / 500 = 1.2. An offer that only
    /// matches the pack gives 0 and not 1, and gas doesn't count, while purchase points do.
    /// </summary>
    [Theory]
    [InlineData("ridudiv:600", 1.2f)]
    [InlineData("ridudiv:500", 0)]
    [InlineData("ridudiv:500|gas:100000", 0)]
    [InlineData("ridudiv:500|purchasePoints:100", 3)]
    public void A_card_praises_what_an_offer_brings_beyond_its_price(string rewards, float value) =>
        Assert.Equal(value, Visit.Ask(() => new BankOffer(Clip, new() { RewardString = rewards }).Value));

    /// <summary>On the third day the weekend's sale begins.</summary>
    [Theory]
    [InlineData(0, "1200ridudiv")]
    [InlineData(3, "1200ridudiv")]
    [InlineData(24, Clip)]
    public void The_server_gives_what_the_card_promises(int days, string product)
    {
        // With 200 points and an account 100 days older, the player is a regular guest and no
        // newcomer, so a bonus enters into the sums.
        Visit.Player.Do(static own => own.Change(user =>
        {
            user.PurchaseRewardPoints = 200;
            user.CreationDate = user.CreationDate.AddDays(-100);
        }));
        Home.Skip(TimeSpan.FromDays(days));
        // The game gets the same points and age as the server, since the promise is computed here;
        // the live ops are loaded after the skip so that they fit the new day.
        Home.Do(static () =>
        {
            My.User.PurchaseRewardPoints = 200;
            My.User.CreationDate = My.User.CreationDate.AddDays(-100);
            SettingsManager.Instance.DownloadLiveOps(null);
        });
        Home.Settle();
        // Turned into an array before buying, because the purchase changes the points from which
        // the contents are worked out.
        OvResourceGroup[] promised = Visit.Ask(() => new BankOffer(product).Contents.ToArray());
        int before = Stored.Credits;
        int gifts = Gifts();
        Home.Do(() => Till.Buy(product));
        Home.Settle();
        Assert.Equal((Promised(CurrencyType.Ridudiv), Promised(CurrencyType.PurchasePoints), Promised(CurrencyType.Item)),
            (Stored.Credits - before, Stored.PurchaseRewardPoints - 200, Gifts() - gifts));

        // Sums all rewards of one type, as a pack can list the same type more than once; a type
        // that is missing gives 0.
        int Promised(CurrencyType type) => promised.Where(reward => reward.resourceType == type).Sum(static reward => reward.quantity);
        // Counts only the two item designs that these packs are expected to bring, so other things
        // aboard don't disturb the difference.
        int Gifts() => Visit.Player.All<OvMainItem>().Where(static item => item.ItemDesignId is 131 or 3712)
            .Sum(static item => item.Quantity);
    }

    [Fact]
    public void What_was_had_yesterday_can_be_had_again_whatever_the_player_does_first()
    {
        Home.Do(static () => RewardManager.Instance.CollectDailyReward(DailyRewardStatus.Box, 0, null));
        Home.Settle();
        Assert.True(HasBox());
        Home.Skip(TimeSpan.FromDays(1));
        // Some other action comes first on the new day; it must clear yesterday's status as well,
        // or the box would still count as collected.
        Home.Do(static () => RewardManager.Instance.AddRiduDiv(1));
        Home.Settle();
        Assert.False(HasBox());

        bool HasBox() => Visit.Ask(static () => My.User.UserHasDailyRewardStatus(DailyRewardStatus.Box));
    }
    /// <summary>
    /// Signs in and pays at once, within the call, and keeps the sum of the prices in Paid.
    /// </summary>
    private sealed class Purse : PaymentAggregator
    {
        public int Paid { get; private set; }
        public bool IsLoggedIn { get; private set; }

        public void Login(string loginMethod, Action<SDKLogin> loggedIn)
        {
            IsLoggedIn = true;
            loggedIn(new(new Dictionary<string, string> { ["loginMethod"] = loginMethod, ["openid"] = "1234" }));
        }

        /// <summary>
        /// Reports success to the game only; nothing is sent to the server, which is what the test
        /// of the outside shop relies on.
        /// </summary>
        public void Pay(PaymentDetails payment, Action<bool> ended)
        {
            Paid += payment.Price;
            ended(true);
        }
    }
}
