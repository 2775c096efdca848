/*
 * Follows the daily supplies of a league player through missed days, the delivery panel and
 * midnight. The constructor leaves day 4 behind without a visit, so there is something to make up
 * for. Tests act through LeagueSupplies and the panels, then read the day states held by
 * ChinaLeagueManager, where 2 marks supplies that have come and 3 those that were missed. The
 * static flag showDailyDeliveryPanel outlives a single test, so each test that depends on it sets
 * it first.
 */
using System.Globalization;
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.League.Home;
using Orvane.Game.Regional.League.Supplies;

namespace Orvane.Game.Tests.Regional.League.Supplies;

/// <summary>A player with fifty diamonds who has joined on the third day and comes back on the fifth.</summary>
public sealed class SuppliesTests : IClassFixture<SharedRegion>
{
    private readonly RestartingServer server;
    private readonly Player player;
    private readonly Bench game;

    /// <summary>
    /// The order matters: joining happens on day 3, the clock then moves two days, and entering the
    /// league afterwards makes the game see day 5.
    /// </summary>
    public SuppliesTests(SharedRegion region)
    {
        server = region.Server;
        player = Player.AtHome(4, server);
        game = player.PlayAboard();
        player.JoinLeague(game);
        player.Clock.Move(TimeSpan.FromDays(2));
        game.GoToLeague(ChinaLeagueGameType.LeagueGame);
    }

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;

    [Fact]
    public void Missed_supplies_come_for_a_fee_but_not_for_the_last_diamonds_and_newcomers_have_a_best_place()
    {
        Do(static () => LeagueSupplies.Instance!.OnClickReplacementManual());
        // As a new day does.
        Do(static () => League.GetDailySuppliesSetting(null));
        game.Click("replacementButton");
        game.Run(1);
        game.Click("okButton");
        game.Settle(1);
        Do(static () =>
        {
            // The latest missed day is made up for first: day 4 is done while day 3 still waits.
            // The fee of two takes the diamonds from 50 to 48.
            Assert.Equal((2, 3, 48),
                (League.GetDailySuppliesSettingByDayIndex(4)!.State, League.GetDailySuppliesSettingByDayIndex(3)!.State,
                    League.ChinaLeagueMainData!.StarDiamond));
            // Changes the game's copy alone. The fee is exactly two, yet two diamonds are not
            // enough: the last ones may not be spent this way.
            League.ChinaLeagueMainData.StarDiamond = 2;
        });
        game.Click("replacementButton");
        game.Run(1);
        Assert.Contains("enough of this", game.TextOf("ReplacementTipPanel(Clone)/desText"));
        Do(static () =>
        {
            ReplacementTipPanel.Shown!.CloseMenu();
            // Puts the true balance back, so that the next replacement is allowed.
            League.ChinaLeagueMainData!.StarDiamond = 48;
        });
        // The third day brings a member of the crew.
        game.Click("replacementButton");
        game.Run(1);
        game.Click("okButton");
        game.Settle(1);
        Assert.Contains("\nBest place for ", game.TextOf("AlertPanel(Clone)/message"));
        // The same advice must stand in the delivery panel as in the alert, whichever way the
        // player meets the newcomer.
        Do(static () => ChinaLeagueDailyDeliveryPanel.Open()!.Init(League.GetDailySuppliesSettingByDayIndex(3)));
        Assert.StartsWith("Best place for ", game.TextOf("ChinaLeagueDailyDeliveryPanel(Clone)/placeText"));
    }

    [Fact]
    public void A_press_that_was_meant_for_the_ship_does_not_close_the_day_s_supplies_unread()
    {
        game.Do(static () =>
        {
            ChinaLeagueManager.showDailyDeliveryPanel = true;
            LeagueLayouts.Instance!.ComeAboardAgain();
        });
        // Stops at the first frame that shows the panel, the moment at which a press aimed at the
        // ship would still be on its way.
        game.StepUntil(() => game.IsShown("ChinaLeagueDailyDeliveryPanel(Clone)"));
        // The press goes to a place on the screen, not to a named button, so whatever lies on top
        // receives it, as with a real finger.
        new Hands(game).ClickAt(game.PixelOf(game.Named("tianlongzuoButton")));
        Assert.True(game.IsShown("ChinaLeagueDailyDeliveryPanel(Clone)"));
    }

    [Fact]
    public void Quiet_from_the_daily_delivery_lasts_until_the_next_day()
    {
        Do(static () =>
        {
            ChinaLeagueManager.showDailyDeliveryPanel = true;
            LeagueSupplies.Instance!.OpenDailyDeliveryPanel(true);
        });
        game.Click("quietToggle");
        game.Click("closeButton");
        string until = "";
        Do(() => until = game.Stage.Platform.Prefs.GetText(LeagueSupplies.QuietUntil));
        DateTime now = player.Clock.GetUtcNow().UtcDateTime;
        // The setting holds the ticks of the next midnight in UTC, as text. Closing the panel at
        // any hour of 1 February stores 2 February, 00:00.
        Assert.Equal(now.Date.AddDays(1).Ticks, long.Parse(until, CultureInfo.InvariantCulture));
    }

    [Fact]
    public void Whoever_is_there_at_midnight_gets_the_new_day_s_supplies_at_once_and_undisturbed()
    {
        // With the flag off the panel must stay away, yet the supplies must still be delivered.
        Do(static () => ChinaLeagueManager.showDailyDeliveryPanel = false);
        int before = Things();
        game.Skip(TimeSpan.FromDays(1));
        game.Settle(2);
        Do(() =>
        {
            Assert.Equal(2, League.GetDailySuppliesSettingByDayIndex(League.CurrentLeagueDay())!.State);
            Assert.True(Things() > before);
            Assert.Null(game.Stage.Find<ChinaLeagueDailyDeliveryPanel>());
        });

        // Supplies may be crew, rooms or items, so all three are added up; counting one kind would
        // miss a day that brings another.
        int Things()
        {
            int things = 0;
            game.Do(() => things = My.Ship.Characters.Length + My.Ship.Rooms.Length + My.Ship.Items.Sum(static item => item.Quantity));
            return things;
        }
    }

    private void Do(Action action)
    {
        game.Do(action);
        game.Settle(1);
    }
}
