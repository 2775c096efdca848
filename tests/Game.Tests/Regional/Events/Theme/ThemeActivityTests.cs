/*
 * Plays the theme activity through its window against a local server: errands, the exchange, the
 * pass, the parcel of the day and the packs. The constructor opens the window before each test;
 * Choose then changes its page and Buy carries a purchase through to its last click. Errands feed
 * two numbers of themeInfo, Exp for the pass and Coin for the exchange, and most tests check one
 * of them or the ridudiv spent. Tests about a new day or week move the player's clock, some with
 * the window left open, to see that it follows by itself.
 */
using Orvane.Game.Regional.Events.Theme;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Badges;
using Orvane.Game.Regional.LiveOps.Entrances;
using Orvane.Game.Regional.LiveOps.Pass;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.LiveOps.Tasks;
using Orvane.Game.Regional.LiveOps.Windows;
using Orvane.Game.Store.Bank;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Regional.Events.Theme;

/// <summary>A captain on the first day of the theme activity, with a battle won.</summary>
public sealed class ThemeActivityTests : IClassFixture<SharedRegion>
{
    private readonly RestartingServer server;
    private readonly HomeVisit visit;

    public ThemeActivityTests(SharedRegion region)
    {
        server = region.Server;
        visit = new(server: server, prepare: static player => player.WaitForActivities(1).BeginFirstWeek());
        // The gift is put aside before the window is opened, so that it can't lie over what the
        // tests click.
        Game.Run(1);
        Game.PutGiftAside();
        Open();
    }

    private Bench Game => visit.Game;

    private static ActivityManager Activities => ActivityManager.Instance;

    [Fact]
    public void Errands_bring_stamps_for_the_exchange_and_experience_for_the_pass()
    {
        Choose<ThemeTaskData>();
        Game.Click("collectButton");
        Game.Settle(1);
        // One errand brings 30 experience and 20 stamps. The parcel costs more than 20, so the
        // attempt below ends in an alert and the stamps stay at 20.
        Assert.Equal((30, 20), visit.Ask(static () => (Activities.themeInfo!.Exp, Activities.themeInfo.Coin)));
        Assert.False(Game.IsShown("collectButton"));
        Choose<ThemeShopData>();
        Buy<ThemeShopDesign>("Parcel");
        Assert.Equal("20", Game.TextOf("fiatCurrencyText"));
        Assert.Contains("more stamps", Game.TextOf("message"));
    }

    [Fact]
    public void The_reward_of_an_errand_covers_nothing_and_is_asked_for_once()
    {
        Choose<ThemeTaskData>();
        // The bench must not wait for answers here, since the player's answers are held back until
        // the end of the using block. Both clicks thus happen while the first request is still
        // open. Waiting is switched on again before Settle, so that the released answer has
        // arrived when the stamps are read.
        Game.WaitsForAnswers = false;
        using (visit.Player.HoldAnswers())
        {
            Game.Click("collectButton");
            Game.Run(1);
            Assert.False(Game.IsShown("WaitPanel(Clone)"));
            Game.Click("collectButton");
            Game.Run(1);
        }
        Game.WaitsForAnswers = true;
        Game.Settle(1);
        // A second reward would have made it 40. The second click must not lead to an alert
        // either.
        Assert.Equal(20, visit.Ask(static () => Activities.themeInfo!.Coin));
        Assert.False(Game.IsShown("AlertPanel(Clone)"));
    }

    [Fact]
    public void A_badge_that_was_looked_at_stays_out_for_the_day_whatever_waits_there()
    {
        Choose<ThemeTaskData>();
        // An errand is still waiting for its reward, but opening the page has put the badge out.
        // Showing the main scene again must not light it.
        Assert.False(visit.Ask(static () => RedPointSystem.IsShowRedPoint("Main.Theme.ThemeTask")));
        Game.Show("MainScene");
        Game.Settle(1);
        Assert.False(visit.Ask(static () => RedPointSystem.IsShowRedPoint("Main.Theme.ThemeTask")));
    }

    [Fact]
    public void A_missed_errand_is_made_up_for_and_then_rewarded()
    {
        int before = visit.Ridudiv;
        // A day later the errand of the first day has expired and can only be had for ridudiv.
        visit.Player.Clock.Move(TimeSpan.FromDays(1));
        Game.Run(1);
        Game.PutGiftAside();
        Choose<ThemeTaskData>();
        Game.Click("expiredTaskToggle");
        Game.Run(1);
        Game.Click("retrieveButton");
        Game.Run(1);
        // The list moves while the player reads the question.
        visit.Do(() =>
        {
            // Gives all expired rows the record of the last one, as when a list reuses its rows
            // while scrolling. The question is open meanwhile, and its answer has to go to the
            // errand it was asked about, not to the one the row shows now.
            ActivityTaskRow[] rows = [.. Game.Stage.FindAll<ActivityTaskRow>().Where(static row => row.Record.HasExpired)];
            foreach (ActivityTaskRow row in rows) row.Show(rows[^1].Record, null);
        });
        Game.Click("OptionPanel(Clone)/okButton");
        Game.Settle(1);
        // Making up for the errand costs 10 ridudiv and brings nothing yet. Its 20 stamps come
        // with the collecting below, and one expired errand is left in the list.
        Assert.Equal(before - 10, visit.Ridudiv);
        Game.Click("collectButton");
        Game.Settle(1);
        Assert.Equal(20, visit.Ask(static () => Activities.themeInfo!.Coin));
        Assert.Single(visit.Ask(() => Game.Stage.FindAll<ActivityTaskRow>().Where(static row => row.Record.HasExpired).ToArray()));
    }

    [Fact]
    public void A_purchase_brings_the_parcel_of_the_day_and_the_pass_its_second_lane()
    {
        Choose<ThemeDailyOfferData>();
        Assert.True(Game.IsShown("purchaseBtn"));
        Choose<ThemeActivityData>();
        // The pass is bought on its own page: a question to confirm, then an alert to dismiss. The
        // same purchase opens the parcel of the day, whose page showed only the way to buy before.
        Game.Click("buyButton");
        Game.Run(1);
        Game.Click("OptionPanel(Clone)/okButton");
        Game.Settle(1);
        Game.Click("AlertPanel(Clone)/button");
        Game.Run(1);
        Assert.False(Game.IsShown("buyButton"));
        Choose<ThemeDailyOfferData>();
        Game.Click("receiveBtn");
        Game.Settle(1);
        Assert.True(Game.IsShown("receivedImg"));
        Assert.All(visit.Ask(() =>
            Game.Stage.Find<ThemeDailyOfferPanel>()!.Object.GetAllBelow<PassRewardCell>()
                .Select(static cell => cell.Record.IsTaken).ToArray()), Assert.True);
    }

    [Fact]
    public void The_bank_takes_the_place_of_the_window_that_leads_there()
    {
        Choose<ThemeDailyOfferData>();
        Game.Click("purchaseBtn");
        Game.Settle(1);
        // Both are checked, because the bank has to replace the window and not just lie over it.
        Assert.NotNull(Game.Stage.Find<BankMenuPanel>());
        Assert.Null(Game.Stage.Find<ThemeAllPanel>());
    }

    [Fact]
    public void The_parcel_of_the_day_changes_at_midnight_also_for_who_is_looking()
    {
        Choose<ThemeDailyOfferData>();
        string? first = Parcel();
        visit.Player.Clock.Move(TimeSpan.FromDays(1));
        // Nothing is reopened after the clock has moved, so the new parcel has to arrive by
        // itself.
        Game.Settle(1);
        Assert.NotEqual(first, Parcel());
    }

    [Fact]
    public void The_week_after_begins_with_an_empty_bag_also_for_who_is_looking()
    {
        Choose<ThemeTaskData>();
        Game.Click("collectButton");
        Game.Settle(1);
        Choose<ThemeActivityData>();
        // 30 is the experience of the one errand. A week later the open page has to fall back to 0
        // of 480 without being chosen again.
        Assert.Equal("30/480", Game.TextOf("barText"));
        visit.Player.Clock.Move(TimeSpan.FromDays(7));
        Game.Settle(1);
        Assert.Equal("0/480", Game.TextOf("barText"));
    }

    [Fact]
    public void A_pack_is_sold_as_often_as_there_is_one_that_day()
    {
        int before = visit.Ridudiv;
        Choose<ThemeLimitedGiftData>();
        // Two packs a day are sold at 184 each, 368 together. The third attempt leaves the ridudiv
        // as it was, and the next day one more can be bought, which makes 552.
        for (int i = 0; i < 2; i++) Buy<ThemeGiftItem>("Sorting Office");
        Assert.Equal(before - 2 * 184, visit.Ridudiv);
        Buy<ThemeGiftItem>("Sorting Office");
        Assert.Equal(before - 2 * 184, visit.Ridudiv);
        visit.Player.Clock.Move(TimeSpan.FromDays(1));
        Game.Settle(1);
        Buy<ThemeGiftItem>("Sorting Office");
        Assert.Equal(before - 3 * 184, visit.Ridudiv);
    }

    /// <summary>
    /// Read from the data and not from the screen. Single also demands that there is exactly one
    /// offer for the day.
    /// </summary>
    private string? Parcel() => visit.Ask(static () => Activities.themeDailyOfferData!.Data.Values.Single().ThemeDailyGiftDesignID);

    private void Open()
    {
        Game.Do(static () => ActivityMenus.Open(ChinaActivityType.Theme));
        Game.Settle(1);
    }

    private void Choose<TTable>()
    {
        Game.Do(() =>
            Game.Stage.Find<ThemeAllPanel>()!.Object.GetAllBelow<NoviceTitleButton>().Single(static tab => tab.Record is TTable).Pick());
        Game.Settle(1);
    }

    /// <summary>
    /// Finds the card by its title and presses its button. A purchase that is possible asks a
    /// question, which is confirmed; any other raises an alert, which is dismissed. The second of
    /// running time lets one of the two appear before the code looks which it is.
    /// </summary>
    private void Buy<TOffer>(string title) where TOffer : ActivityEntry
    {
        Game.Do(() => Game.Stage.FindAll<ActivityCell<TOffer>>().Single(card => card.Record.Title == title).ButtonClicked());
        Game.Run(1);
        Game.Click(Game.IsShown("OptionPanel(Clone)/okButton") ? "OptionPanel(Clone)/okButton" : "AlertPanel(Clone)/button");
        Game.Settle(1);
    }
}
