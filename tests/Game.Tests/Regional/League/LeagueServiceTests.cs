/*
 * Drives ChinaLeagueManager against a local server and checks both what the server answers and
 * what the manager holds afterwards. xUnit builds the class anew for each test, so every test has
 * its own player while the server is shared through the fixture. Calls go through Do, which runs
 * them in the game and lets it settle, so callbacks have filled the captured variables before the
 * next statement reads them. Request builds on that and tells success, refusal and silence apart.
 */
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Regional.League;
using Rest = Orvane.LocalServer.Rest;

namespace Orvane.Game.Tests.Regional.League;

public sealed class LeagueServiceTests : IClassFixture<SharedRegion>
{
    private const int Diamond = 61;

    private readonly RestartingServer server;
    private readonly Player player;
    private readonly Bench game;

    /// <summary>
    /// The diamonds are given before play starts. The main data is then asked for first, so each
    /// test begins with a manager that has already loaded it.
    /// </summary>
    public LeagueServiceTests(SharedRegion region)
    {
        server = region.Server;
        player = Player.AtHome(4, server);
        player.Do(static owner => owner.Receive(new(CurrencyType.Item, 20, Diamond), Rest.Comes));
        game = player.Play();
        Assert.True(Request(ChinaLeagueDataType.ChinaLeagueMainData));
    }

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;

    [Fact]
    public void Everything_that_the_panels_ask_for_is_answered_and_held()
    {
        Assert.True(Request(ChinaLeagueDataType.RequestChinaLeagueJoinLeagueGame, "1"));
        Assert.True(Request(ChinaLeagueDataType.RequestChinaLeagueJoinLeagueGame, "2"));
        Assert.True(Request(ChinaLeagueDataType.RequestChinaLeagueBuyElectricArc, "2"));
        // Both games were joined above, before anything is read, so the answers describe a player
        // who takes part in each. The type is passed as the message, because a failure in the loop
        // would not otherwise tell which request it was.
        foreach (ChinaLeagueDataType type in (ChinaLeagueDataType[])
            [
                ChinaLeagueDataType.ChinaLeagueMainData, ChinaLeagueDataType.RequestChinaLeagueMainInfo,
                ChinaLeagueDataType.RequestChinaLeagueRankInfo,
                ChinaLeagueDataType.RequestChinaLeagueBattleAchievementInfo, ChinaLeagueDataType.RequestChinaLeagueWinAchievementInfo,
                ChinaLeagueDataType.RequestChinaLeagueShopInfo, ChinaLeagueDataType.RequestChinaLeagueGetCurrencyInfo,
                ChinaLeagueDataType.RequestChinaLeagueHonorRankInfo, ChinaLeagueDataType.RequestChinaLeagueBrawlUserInfo,
                ChinaLeagueDataType.RequestChinaLeagueBrawlRankInfo, ChinaLeagueDataType.RequestChinaLeagueUserInfo,
                ChinaLeagueDataType.RequestChinaLeagueBrawlPointChangeRecordInfo,
            ])
            Assert.True(Request(type), $"{type}");
        Assert.True(Request(ChinaLeagueDataType.RequestChinaLeagueHonorRankUserInfo, "7"));
        Assert.True(Request(ChinaLeagueDataType.RequestChinaLeagueShopBuy, "6"));
        game.Do(() =>
        {
            Assert.Equal([ChinaLeagueGameType.LeagueGame, ChinaLeagueGameType.BrawlGame],
                League.chinaLeagueDataList.Select(static game => game.GameType));
            ChinaLeagueMainData data = League.ChinaLeagueMainData!;
            // The balances are read after both purchases, the arcs and good 6, so 36 arcs and 14
            // diamonds prove that the manager's copy has followed them.
            Assert.Equal((1, 1, 36, 14), (data.LeagueGameJoinState, data.BrawGameJoinState, data.ElectricArc, data.StarDiamond));
            Assert.Equal(9, League.ChinaLeagueShopInfo!.StoreItemList.Single(static good => good.StoreItemId == 6).Stock);
            Assert.NotEmpty(League.ChinaLeagueShopInfo.StoreItemList[0].Rewards);
            Assert.Equal((11, 1000), (League.ChinaLeagueMainInfo!.NewRanking, League.ChinaLeagueBrawlUserInfo!.UserInfo!.BrawlScore));
            Assert.Equal(10, League.ChinaLeagueRankInfo!.RankList.Length);
            Assert.Equal(7, League.ChinaLeagueHonorRankUserInfo!.UserInfo!.UserId);
            Assert.Equal(3, League.CurrentLeagueDay());
            Assert.False(AlertController.IsAnyAlertOpen);
            // Retiring drops what the manager holds: the day falls from 3 to -1 and the list of
            // games becomes empty.
            League.Retire();
            Assert.Equal((-1, 0), (League.CurrentLeagueDay(), League.chinaLeagueDataList.Count));
        });
    }

    [Fact]
    public void A_refusal_is_shown_and_what_brings_nothing_calls_nobody_back()
    {
        // False means that the callback came with a refusal. Assert.False also fails on null, so a
        // request that stayed silent would not pass here.
        Assert.False(Request(ChinaLeagueDataType.RequestChinaLeagueBrawlRebornInfo));
        game.Do(() => Assert.True(AlertController.IsAnyAlertOpen));
        // These three never reach their callback, so heard keeps its initial null. Code that waits
        // for an answer to such a request would wait for good.
        Assert.Null(Request(ChinaLeagueDataType.RequestChinaLeagueLoginGetChallengePoint));
        Assert.Null(Request(ChinaLeagueDataType.RequestChinaLeagueJoinLeagueGame, "0"));
        Assert.Null(Request((ChinaLeagueDataType)22));
    }

    [Fact]
    public void The_ship_in_use_can_be_saved_elsewhere_and_another_one_defends()
    {
        LeagueShipList? ships = null;
        bool isSet = false;
        Do(() =>
        {
            League.currChinaLeagueGameType = ChinaLeagueGameType.LeagueGame;
            League.DownloadShipList(ended => ships = ended.Value, player.Id);
        });
        // A new player has one saved ship, in place 1, which is both the one in use and the one
        // that defends.
        Assert.Equal((1, 1, 1), (ships!.Ships.Count, ships.UseSaveIndex!.CurSaveIndex, ships.DefendLayoutSaveIndex!.CurDefendSaveIndex));
        Do(() => League.CopyShipFromSaveIndex(ended => ships = ended.Value, player.Id, 1, 3));
        Assert.Equal([1, 3], ships.Ships.Select(static ship => ship.SaveIndex).Order());
        Do(() => League.SetDefendSaveIndex(ended => isSet = ended.Value, player.Id, 3));
        // Setting the defender reports success alone. The list is downloaded again before the two
        // indices are read from the manager, and no callback is needed for that.
        Do(() => League.DownloadShipList(null, player.Id));
        game.Do(() => Assert.Equal((true, 1, 3), (isSet, League.GetCurUseShipLayoutIndex(), League.GetDefendShipLayoutIndex())));
        OvShip? recommended = null;
        // The stored ship is brought down to 1 Hp first, so the recommended one can be seen to
        // arrive whole whatever the player's own has suffered. MaxHp counts in hundredths of
        // ShipCurrentHP, hence the division.
        player.Change<OvShip>(static damaged => damaged.Hp = 1);
        Do(() => ShipManager.Instance.UseSaveIndex(ended => recommended = ended.Value, player.Id, 101));
        Assert.NotEmpty(recommended!.Rooms);
        game.Do(() => Assert.Equal(recommended.MaxHp / 100, recommended.ShipCurrentHP));
    }

    [Fact]
    public void Supplies_of_a_day_arrive_with_the_ship_and_missed_ones_can_be_sent_again()
    {
        Request(ChinaLeagueDataType.RequestChinaLeagueJoinLeagueGame, "1");
        OvMainShip ship = Enter();
        Assert.Equal([2], States(3));
        player.Clock.Move(TimeSpan.FromDays(2));
        Enter();
        // The player came on days 3 and 5, so those are 2. Day 4 passed without a visit and is 3,
        // and day 6 is still ahead and is 0.
        Assert.Equal([0, 2, 3, 2], States(6, 5, 4, 3));
        int diamonds = Diamonds();
        string? fault = null;
        Do(() => League.ReplacementDailySupplies("4", ended => fault = ended.Error?.Message));
        Assert.Null(fault);
        // The held settings are fetched anew before they are read. Day 4 has then gone from 3 to 2
        // for a fee of two diamonds, and a second attempt is refused because nothing is missing
        // any more.
        Do(() => League.GetDailySuppliesSetting(null));
        Assert.Equal((2, diamonds - 2), (States(4).Single(), Diamonds()));
        Do(() => League.ReplacementDailySupplies("4", ended => fault = ended.Message));
        Assert.Equal("You haven't missed anything on this day.", fault);

        OvMainShip Enter()
        {
            // The game type is set before the download, which is made as a league login; that is
            // what delivers the day's supplies. The settings are fetched afterwards, so that
            // States sees the delivery.
            OvMainShip? found = null;
            Do(() =>
            {
                League.currChinaLeagueGameType = ChinaLeagueGameType.LeagueGame;
                ShipManager.Instance.DownloadShip(ended => found = ended.Value as OvMainShip,
                    player.Id, isLeagueLogin: true, 1);
            });
            Do(() => League.GetDailySuppliesSetting(null));
            return found!;
        }

        // Reads what the manager holds without asking the server, so a caller must refresh the
        // settings first. A day without a setting would throw.
        int[] States(params int[] days) =>
            game.Ask<int[]>(() => [.. days.Select(static day => League.GetDailySuppliesSettingByDayIndex(day)!.State)]);

        // Counts in the player's records on the server instead of the manager's copy, so the fee
        // is proven where it is charged.
        int Diamonds() =>
            player.See(static owner =>
                owner.All<OvMainItem>().Where(static item => item.ItemDesignId == Diamond).Sum(static item => item.Quantity));
    }

    /// <summary>Null when nobody was called back.</summary>
    private bool? Request(ChinaLeagueDataType type, string argument = "0")
    {
        bool? heard = null;
        Do(() => League.RequestChinaLeagueInfo(type, succeeded => heard = succeeded, argument, isautoClose: true));
        return heard;
    }

    /// <summary>
    /// Settling after the action lets the answer arrive; without it the captured results would
    /// still have their initial values.
    /// </summary>
    private void Do(Action action)
    {
        game.Do(action);
        game.Settle();
    }
}
