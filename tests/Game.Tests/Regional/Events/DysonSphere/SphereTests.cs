/*
 * Plays the sphere activity through its menus against a local server, and reads the outcome from
 * the screen, from the client's activity data and from what is aboard. xUnit builds the class anew
 * for each test, so the constructor brings every one of them to the same point: the activity is
 * open and the gas sphere has been chosen and confirmed. From there the tests click through Game,
 * or change the captain's records through visit.Player before the next click. Game has to settle
 * after a step before its outcome is read. The server is shared by the whole class, the visit is
 * not.
 */
using Orvane.Game.Home.Items.Options;
using Orvane.Game.Regional.Events.DysonSphere;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Entrances;
using Orvane.Game.Regional.LiveOps.Rewards;
using Orvane.Game.Regional.LiveOps.Windows;
using Orvane.Game.SeasonPass;
using Orvane.Game.Tests.Home.Scene;
using Orvane.LocalServer;

namespace Orvane.Game.Tests.Regional.Events.DysonSphere;

/// <summary>A captain who has won a battle, and has no sphere yet.</summary>
public sealed class SphereTests : IClassFixture<SharedRegion>
{
    private const int Gas = 2, EggTimer = 3982, Parcel = 3711;

    private readonly RestartingServer server;
    private readonly HomeVisit visit;

    public SphereTests(SharedRegion region)
    {
        server = region.Server;
        visit = new(server: server, prepare: static player =>
        {
            player.WaitForActivities(2).BeginFirstWeek();
            player.Do(static captain => captain.Receive(new(CurrencyType.Item, 1, EggTimer), Rest.Comes));
        });
        Game.Run(1);
        Game.PutGiftAside();
        Game.Do(static () => ActivityMenus.Open(ChinaActivityType.DysonSphere));
        Game.Settle(1);
        // What it could bring can be looked at, but not used, also by whoever has one.
        Game.Click("elementInfoButton");
        Game.Settle(1);
        Assert.Equal((true, false), (Game.Stage.Find<ItemOptionsMenuPanelChina>() != null, Game.IsShown("useButton")));
        Game.Press(Key.Escape);
        Game.Settle(1);
        // Single throws unless exactly one option carries the number of gas, so a missing or
        // doubled option fails here and not later in a test.
        Game.Do(() => Game.Stage.FindAll<DysonSphereOptionsItem>().Single(static element => element.Record.Number == Gas).Pick());
        Game.Settle(1);
        Game.Click("confirmationButton");
        Game.Settle(1);
    }

    private Bench Game => visit.Game;

    private static DysonSphereInfoMsg Sphere => ActivityManager.Instance.dysonSphereInfo!.Msg!;

    [Fact]
    public void The_sphere_eats_what_its_tasks_bring()
    {
        Game.Click("harvest/claimButton");
        Game.Settle(1);
        Assert.Equal("Taken", Game.TextOf("harvest/claimButton"));
        Choose<DysonSphereTaskData>();
        Game.Click("collectButton");
        Game.Settle(1);
        Assert.Equal("1 done", Game.TextOf("completionTimesText"));
        Choose<DysonSphereData>();
        Game.Click("cultureButton");
        Game.Settle(1);
        // The meal takes the whole stock at once: 10 go into the bar and the coins fall to 0. That
        // is why the second click on the same button can only end in the alert.
        Assert.Equal("10/20", Game.TextOf("_currExp"));
        Assert.Equal("0", Game.TextOf("_coinText"));
        Assert.Equal(["1"], visit.Ask(static () => Sphere.rewardedMature));
        Game.Click("cultureButton");
        Game.Settle(1);
        Assert.Equal("You have nothing that it eats. Its tasks bring some.", Game.TextOf("AlertPanel(Clone)/message"));
    }

    [Fact]
    public void Once_the_sphere_has_grown_each_meal_leads_back_to_the_rewards_of_its_level()
    {
        Feed(50);
        Assert.Equal("For growing to level 2", Game.TextOf("growth/captionText"));
        Game.Click("growth/leftArrow");
        Game.Run(1);
        Assert.Equal("For growing to level 1", Game.TextOf("growth/captionText"));
        // A single coin is enough: the page the player had turned back to is not kept over a meal.
        Feed(1);
        Assert.Equal("For growing to level 2", Game.TextOf("growth/captionText"));
    }

    [Fact]
    public void The_largest_sphere_is_full_and_what_it_has_eaten_has_a_card()
    {
        Feed(1000);
        // The bar stops at its end, although 1000 is far more than the 45 it holds.
        Assert.Equal("45/45", Game.TextOf("_currExp"));
        Game.Click("coinButton");
        Game.Settle(1);
        Assert.Equal("Spare Gear", Game.Ask(() => Game.Stage.Find<BPItemInfoPanel>()!.titleText!.Value));
    }

    [Fact]
    public void A_reward_for_many_meals_comes_once_they_are_done_and_without_a_wait()
    {
        visit.Player.Do(static player =>
        {
            DeedDay today = player.All<DeedDay>()[0];
            // The list has a place for each number from 0 to that of WinDailyMissions, hence the +
            // 1, and ten deeds are put in every place.
            today.Counts = [.. Enumerable.Repeat(10, (int)ObjectiveType.WinDailyMissions + 1)];
            player.Save(today);
        });
        Choose<DysonSphereTaskData>();
        // What they bring hasn't been fetched yet.
        Assert.Equal("4 done", Game.TextOf("completionTimesText"));
        // Counted beforehand, so that the check below holds whatever number of parcels is aboard
        // already.
        int before = visit.Aboard(Parcel);
        Game.Do(() =>
        {
            ChinaLeagueRankTaskProgressRewardItem first = Game.Stage.FindAll<ChinaLeagueRankTaskProgressRewardItem>()[0];
            // Both clicks fall into one step with nothing run between them, so the second comes
            // before the first can have been answered. The stock may still rise by one parcel
            // only, and the second click may not raise an alert.
            first.OnClickItemButton();
            first.OnClickItemButton();
        });
        Assert.False(Game.IsShown("WaitPanel(Clone)"));
        Game.Settle(1);
        Game.Await(() => visit.Aboard(Parcel) == before + 1);
        Assert.False(Game.IsShown("AlertPanel(Clone)"));
    }

    /// <summary>
    /// Sets the coins in the captain's stand instead of earning them, replacing the number that was
    /// there, and then feeds once. The page with cultureButton has to be open.
    /// </summary>
    private void Feed(int coins)
    {
        visit.Player.Do(player =>
        {
            LiveStand purse = LiveStand.Of(player, ActivityID.DysonSphere);
            purse.Coins = coins;
            player.Save(purse);
        });
        Game.Click("cultureButton");
        Game.Settle(1);
    }

    /// <summary>
    /// Changes the page of the open panel. A tab is known by the type of its record, not by its
    /// caption, and Single fails if no tab or more than one has that type.
    /// </summary>
    private void Choose<TTable>()
    {
        Game.Do(() =>
            Game.Stage.Find<DysonSphereActivityPanel>()!.Object.GetAllBelow<NoviceTitleButton>()
                .Single(static tab => tab.Record is TTable).Pick());
        Game.Settle(1);
    }
}
