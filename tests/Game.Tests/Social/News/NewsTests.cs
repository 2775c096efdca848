using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Scene.Visit;
using Orvane.Game.Settings.News;
using Orvane.Game.Social.News;
using Orvane.Game.Store.Offers;
using Orvane.Game.Tests.Home.Scene;
using Orvane.LocalServer;
using Player = Orvane.Headless.Player;

namespace Orvane.Game.Tests.Social.News;

public sealed class NewsTests(SharedGame shared) : IClassFixture<SharedGame>
{
    /// <summary>Somebody has been through with a lesson for five minutes.</summary>
    private static void EndLesson(Player player) => player.See(static own =>
    {
        OvMainCharacter member = own.All<OvMainCharacter>()[0];
        member.RoomId = own.Ship.Rooms.First(static room => room.RoomType == RoomType.Training).RoomId;
        member.TrainingDesignId = 1;
        member.TrainingEndDate = own.Now.AddMinutes(-5);
        return own.Save(member);
    });

    /// <summary>The bank has a deal of the day, and at some weekends a sale once the till holds enough for it.</summary>
    [Theory]
    [InlineData(0, 5, "One for the Road")]
    [InlineData(2, 5, "Bread Roll")]
    [InlineData(87, 5, "Heavy Parcel x 2")]
    [InlineData(3, 4, "Letter for You")]
    public void The_news_say_what_the_bank_has_today_and_lead_there(int days, int shipLevel, string goods)
    {
        Player player = Player.AtHome(shipLevel);
        player.Clock.Move(TimeSpan.FromDays(days));
        Bench home = new HomeVisit(player).Game;
        home.Do(static () => AnnouncementsMenuPanel.Open());
        home.Run(1);
        Assert.Equal(goods, home.TextOf("goodsText"));
        // A prize for some days away may lie over it.
        home.Do(() => home.Stage.Find<SalePanel>()!.OnButtonClick());
        home.Run(1);
        Assert.True(home.IsShown("bankMenuBalanceText"));
    }

    [Fact]
    public void Whoever_comes_home_for_the_first_time_today_finds_the_news()
    {
        // A game of their own: elsewhere another test may have read the news.
        HomeVisit visit = new();
        visit.Do(static () =>
        {
            VisitPrompts.newsAlreadyShown = false;
            VisitPrompts.Instance!.BeginVisit(VisitPrompts.Instance.ShowAnnouncementsMenuPanel);
        });
        visit.Game.StepUntil(() => visit.Game.IsShown("WhatsNewMenuPanel(Clone)"));
        // A press that was meant for the ship's display doesn't close them unread.
        new Hands(visit.Game).ClickAt(visit.Game.PixelOf(visit.Game.Named("optionsButton")));
        visit.Game.Run(1);
        Assert.Equal((true, true), (visit.Game.IsShown("WhatsNewMenuPanel(Clone)"), visit.Game.IsShown("newsText")));
        // Whoever closes the game now isn't told the same tomorrow.
        visit.Game.Settle();
        Assert.Empty(visit.Player.All<Greeting>());
    }

    [Fact]
    public void Whoever_leaves_home_before_the_news_opens_finds_it_when_they_are_back()
    {
        HomeVisit visit = new();
        visit.Do(static () =>
        {
            VisitPrompts.newsAlreadyShown = false;
            VisitPrompts.Instance!.BeginVisit(VisitPrompts.Instance.ShowAnnouncementsMenuPanel);
        });
        visit.Game.ShowPanel("CrewDrawShopMenuPanel");
        visit.Game.Run(2);
        visit.Do(() => visit.Home.GoToScene("ShipGalleryScene", ""));
        visit.Game.Run(5);
        visit.Game.Show("MainScene");
        visit.Game.Run(5);
        Assert.True(visit.Game.IsShown("newsText"));
    }

    [Fact]
    public void Whoever_has_read_the_news_finds_them_again_when_somebody_has_learned_their_lesson()
    {
        HomeVisit visit = new(prepare: EndLesson);
        visit.Do(() =>
        {
            Prefs prefs = visit.Game.Stage.Platform.Prefs;
            prefs.Set(WhatsNewMenuPanel.SeenKey, int.MaxValue);
            prefs.Set("PreviousLoginDate", $"{My.Now.AddDays(1):s}");
            prefs.Set("LastReadSystemMessagesDate", int.MaxValue);
            VisitPrompts.newsAlreadyShown = AnnouncementsMenuPanel.alreadySeenThisSession = false;
            VisitPrompts.Instance!.BeginVisit(VisitPrompts.Instance.ShowAnnouncementsMenuPanel);
        });
        visit.Game.Run(2);
        Assert.True(visit.Game.IsShown("newsText"));
    }

    [Theory]
    [InlineData(RoomStatus.Normal, true)]
    [InlineData(RoomStatus.Inventory, false)]
    public void The_next_hull_promises_neither_cannon_nor_cabins_while_their_places_are_taken(RoomStatus mounted, bool isFull)
    {
        HomeVisit visit = new(shipLevel: 3, prepare: player =>
        {
            foreach (int id in player.See(static own => own.Ship.Rooms
                .Where(static room => room.RoomType is RoomType.Laser or RoomType.Wall or RoomType.Research)
                .Select(static room => room.RoomId).ToArray()))
                player.Change<OvMainRoom>(room => room.ServerRoomStatus = mounted, id);
        });
        visit.Do(static () => AnnouncementsMenuPanel.Open());
        visit.Game.Run(1);
        string next = visit.Ask(() => visit.Game.Stage.FindAll<AnnouncementsMenuNewsLog>().Select(static line => line.text.Value)
            .Single(static text => text.Contains("Next hull", StringComparison.Ordinal)));
        Assert.All(["Cannon Lv.1", "Cabins Lv.1"], room => Assert.Equal(isFull, next.Contains(room, StringComparison.Ordinal)));
    }

    [Fact]
    public void Every_line_of_the_news_is_one_that_counts()
    {
        HomeVisit visit = new(prepare: EndLesson);
        Assert.Equal(["Next hull: Halberd, Mended", "Rank", "1"], Lines());
        Assert.False(visit.Ask(() => LoginSummary.Current.defenseBattlesCount > 0));
        // The player has looked at what their pupil has learned, and opens the log again.
        visit.Do(static () =>
        {
            MenuPanelController.CloseAllMenuPanels();
            foreach (OvMainCharacter member in My.Ship.OvMainCharacters) member.TrainingDesignId = 0;
        });
        visit.Game.Run(1);
        Assert.Equal(["Next hull: Halberd, Mended", "Rank"], Lines());

        string[] Lines()
        {
            visit.Do(static () => AnnouncementsMenuPanel.Open());
            visit.Game.Run(1);
            return visit.Ask(() => visit.Game.Stage.FindAll<AnnouncementsMenuNewsLog>().Select(static line =>
                line.text.Value.StartsWith("Rank", StringComparison.Ordinal)
                    ? "Rank" : line.text.Value.Split("<color=yellow>")[1].Split('<')[0]).ToArray());
        }
    }

    [Fact]
    public void What_defences_have_won_and_lost_is_told_apart()
    {
        HomeVisit visit = shared.ComeHome();
        LoginSummary summary = visit.Ask(static () =>
        {
            foreach (OutcomeType outcome in new[] { OutcomeType.AttackerWon, OutcomeType.DefenderWon, OutcomeType.Draw })
            {
                BattleManager.Instance.pvpBattles.Add(new()
                {
                    BattleType = BattleType.PVP, DefendingUserId = My.User.Id, OutcomeType = outcome,
                    // It had begun when the player was here last: another captain may leave a fight and end it days later.
                    BattleDate = My.User.PreviousLastLoginDate, BattleEndDate = My.Now,
                    DefenderWinMineralsResult = 100, DefenderWinGasResult = 30,
                    DefenderLoseRewardsString = "mineral:40|gas:20", WinTrophyResult = 25, LoseTrophyResult = 22,
                });
            }
            return LoginSummary.CalculateSummaries();
        });
        Assert.Equal((3, 100, 30), (summary.defenseBattlesCount, summary.totalMineralsGained, summary.totalGasGained));
        Assert.Equal((40, 20), (summary.MineralsLost, summary.GasLost));
        Assert.Equal((22, 25), (summary.TrophiesWon, summary.TrophiesLost));
    }

    [Fact]
    public void Whoever_has_only_just_come_has_missed_nothing()
    {
        Player player = Player.New();
        Assert.InRange(player.Start().Ask(static () => My.User.PreviousLastLoginDate),
            player.Get<OvUser>().CreationDate, player.Now);
    }

    [Fact]
    public void What_the_market_has_sold_meanwhile_is_counted_but_interrupts_no_newcomer()
    {
        Player player = Player.AtHome(shipLevel: 2);
        player.Clock.Move(TimeSpan.FromHours(1));
        player.Do(static own => own.Save(new OvSale
        {
            SaleId = 5, SaleStatus = SaleStatus.Sold, StatusDate = own.Now, ItemDesignId = 5, Quantity = 1,
            CurrencyType = CurrencyType.Mineral, CurrencyValue = 10, SellerShipId = own.Ship.ShipId,
        }));
        player.Clock.Move(TimeSpan.FromHours(1));
        Bench game = player.Start();
        game.Run(10);
        Assert.Equal((1, false),
            game.Ask(static () => (LoginSummary.CalculateSummaries().totalSoldItems, MenuPanelController.IsMenuPanelOpen)));
    }

    [Theory]
    [InlineData(NewsPage.First, 0)]
    [InlineData(NewsPage.Newest, 1)]
    public void The_news_begin_where_the_player_wants(NewsPage start, int page)
    {
        HomeVisit visit = shared.ComeHome();
        Assert.Equal(page, visit.Ask(() =>
        {
            PagedMenuPanel.infoItemsDictionary.Clear();
            foreach (int id in new[] { 1, 2 }) PagedMenuPanel.infoItemsDictionary[id] = new() { InfoItemId = id };
            return WhatsNewMenuPanel.Open(start)!.CurrentItemIndex;
        }));
    }
}
