/*
 * Plays the star party through its panel against a local server: choosing an element, wishing,
 * tasks, the meteor draw, the shop and the week card. The constructor runs before each test and
 * leaves the panel open with 40 stars in hand, no element chosen yet and the captain's private
 * channel subscribed. Most steps go through Press, which clicks and gives the game time to settle.
 * Outcomes are read from the screen, from the client's copy of the party in Party, or from the
 * stock and ridudiv that visit reports. Some tests change that copy directly to reach a state that
 * would take long to play.
 */
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Regional.Events.DysonSphere;
using Orvane.Game.Regional.Events.StarParty;
using Orvane.Game.Regional.Events.StarParty.Shop;
using Orvane.Game.Tests.Home.Scene;
using Orvane.LocalServer;
using Orvane.Model.Records.StarParty;

namespace Orvane.Game.Tests.Regional.Events.StarParty;

/// <summary>Somebody comes to the party with forty stars, and has done a job today.</summary>
public sealed class StarPartyTests : IClassFixture<SharedRegion>
{
    private const int Star = 63, Canister = 3641, Parcel = 3711, BorrowedTime = 3941, ParcelGood = 700202;

    private readonly RestartingServer server;
    private readonly HomeVisit visit;

    public StarPartyTests(SharedRegion region)
    {
        server = region.Server;
        visit = new(server: server, prepare: static player => player.WaitForActivities(9).See(static owner =>
        {
            DeedDay today = new() { Date = owner.Now.Date };
            // Counts is filled in the order of ObjectiveType, so that the place in the list is the
            // number of the deed. All get 0 except the last, WinDailyMissions, which gets 1; this
            // is the deed that leaves a task to be collected.
            for (ObjectiveType deed = 0; deed <= ObjectiveType.WinDailyMissions; deed++)
                today.Counts.Add(deed == ObjectiveType.WinDailyMissions ? 1 : 0);
            owner.Save(today);
            return owner.Receive(new(CurrencyType.Item, 40, Star), Rest.Comes);
        }));
        Game.Run(1);
        Game.PutGiftAside();
        visit.Ask(static () => PusherManager.Instance);
        Game.Do(static () => PusherManager.Instance.SetupPusher());
        // The panel is opened only once the captain's own channel is subscribed; otherwise a
        // message sent early in a test could be missed.
        Game.Await(() => visit.Ask(() => PusherManager.Instance.IsSubscribed($"private-user-{visit.Player.Id}")));
        Game.Do(static () => StarPartyActivityPanel.Open());
        Game.Settle(1.2f);
    }

    private Bench Game => visit.Game;

    /// <summary>
    /// Looked up anew at each use. It may be read only after the panel has fetched the party, since
    /// the info is null before that.
    /// </summary>
    private static StarPartyAllInfo Party => StarPartyActivityManager.Instance.StarPartyAllInfo!;

    [Fact]
    public void Wishes_come_true_once_all_choices_are_made()
    {
        Assert.False(Game.IsShown("wishButton"));
        Press("selectElementButton");
        Assert.Equal(2, visit.Ask(static () => Party.SelectedAnimal!.StarPartyAnimalId));
        Press("wishButton");
        Assert.Contains("choose your last rewards", Game.TextOf("message"));
        Press("AlertPanel(Clone)/button");
        // All three choices have to be made before a wish is granted. A choice that is made takes
        // its button away, which is how the loop knows that it was accepted.
        for (int choice = 1; choice <= 3; choice++)
        {
            Press($"choiceButton{choice}");
            Press("selectRewardButton");
            Assert.False(Game.IsShown($"choiceButton{choice}"));
        }
        // A double click wishes once.
        Game.Click("wishButton");
        Game.Settle();
        Press("wishButton");
        // One wish has cost 5 of the 40 stars. Had both clicks wished, fewer than 35 would be
        // left.
        Assert.Equal("35", Game.TextOf("starCount"));
        Assert.Contains("10", Game.TextOf("wishText"));
        Game.Await(() => visit.Aboard(Canister) == 2);
        // Adds nine ids, 202 to 210, to the client's list only. The next press then finds nothing
        // left to wish for, without nine more wishes having to be paid.
        Game.Do(static () => Party.WishedStarPartyAnimalRewardSettingIdList.AddRange(Enumerable.Range(202, 9)));
        Press("wishButton");
        Assert.Contains("All your wishes", Game.TextOf("message"));
    }

    [Fact]
    public void Whoever_chooses_a_reward_for_good_reads_first_why_it_is_of_no_use()
    {
        // Takes the first research room out of the client's ship before the choices are opened, so
        // that a reward which needs a laboratory is of no use to this captain.
        Game.Do(static () => My.Ship.OvMainRooms.Remove(My.Ship.OvMainRooms.First(static room => room.RoomType == RoomType.Research)));
        Press("selectElementButton");
        Press("choiceButton1");
        Assert.Equal("Jar of Hours", Game.TextOf("itemNameText"));
        // The jar is shown on opening without a pick. The other reward is found by its resource
        // id, as its title is the very thing under test.
        Game.Do(() => Game.Stage.FindAll<StarPartySelectElementRewardSelectItem>()
            .Single(static row => row.Record.resourceId == BorrowedTime).Pick());
        Assert.Equal("Borrowed Time (Needs a laboratory)", Game.TextOf("itemNameText"));
    }

    [Fact]
    public void Tasks_bring_stars_and_missed_ones_cost_ridudiv()
    {
        Press("selectElementButton");
        int before = visit.Ridudiv;
        Press("tasksTab");
        Press("collectButton");
        // 40 stars and 10 for the task make 50. The missed task adds 10 more, costs 20 ridudiv and
        // leaves one missed task fewer.
        Assert.Equal("50", Game.TextOf("starCount"));
        Assert.False(Game.IsShown("collectButton"));
        Press("expiredTab");
        int missed = Missed();
        Press("retrieveButton");
        Press("okButton");
        Assert.Equal(("60", missed - 1, before - 20), (Game.TextOf("starCount"), Missed(), visit.Ridudiv));
    }

    [Fact]
    public void Whoever_looks_for_meteors_takes_part_in_the_draw_and_hears_of_a_prize()
    {
        Press("selectElementButton");
        // Choosing an element doesn't enter the captain yet. Opening the meteor tab does, and the
        // message about it comes that first time only, as the second visit shows.
        Assert.Equal(0, visit.Ask(static () => Party.MeteorShowerJoinState));
        Press("meteorTab");
        Assert.Contains("You are on the list, Captain", Game.TextOf("message"));
        Press("AlertPanel(Clone)/button");
        Assert.True(Game.IsShown("waitingDrawRoot"));
        Press("partyTab");
        Press("meteorTab");
        Assert.False(Game.IsShown("AlertPanel(Clone)"));
        int player = visit.Player.Id;
        // After three days the draw is over and three winners are known, so the waiting page has
        // to give way without a click.
        visit.Player.Clock.Move(TimeSpan.FromDays(3));
        Game.Settle(1.2f);
        Assert.Equal((false, 3), (Game.IsShown("waitingDrawRoot"), visit.Ask(static () => Party.LuckyUserList.Length)));
        Assert.Contains("Over", Game.TextOf("meteorTab"));
        // With no winners to show, neither the waiting page nor the page of the draw may be up.
        Game.Do(static () => Party.LuckyUserList = []);
        Game.Settle(1.2f);
        Assert.False(Game.IsShown("waitingDrawRoot") || Game.IsShown("alreadyDrawRoot"));
        // The winners are made up, because whether this captain wins the real draw can't be
        // foreseen. Index 2 with the captain's own id has to read as the second prize.
        Game.Do(() => Party.LuckyUserList = [new() { Index = 1, Name = "Kettle Nine" }, new() { Index = 2, UserId = player, Name = "Me" }]);
        Game.Settle(1.2f);
        Press("drawButton");
        Assert.Equal(("Kettle Nine", "Second prize"), (Game.TextOf("firstPrizeNameOutText"), Game.TextOf("rankText")));
    }

    [Fact]
    public void The_next_party_begins_before_the_guests_of_the_last_one_have_left()
    {
        Press("selectElementButton");
        string dates = Game.TextOf("activityTimeText");
        // Fourteen days on, another party runs. The element chosen for the last one no longer
        // counts, so the button to choose is back while the panel has stayed open.
        visit.Player.Clock.Move(TimeSpan.FromDays(14));
        Game.Settle(1.2f);
        Assert.True(Game.IsShown("selectElementButton"));
        Assert.NotEqual(dates, Game.TextOf("activityTimeText"));
    }

    [Fact]
    public void The_shop_sells_until_it_has_nothing_left()
    {
        Press("selectElementButton");
        Press("shopTab");
        Press("goodsTab");
        int before = visit.Ridudiv;
        // Three are to be had at 21 ridudiv each, 63 together, and nine parcels are aboard
        // afterwards. The fourth attempt meets a message in place of the question.
        for (int i = 0; i < 3; i++)
        {
            Buy(ParcelGood);
            Press("okButton");
        }
        Assert.Equal(before - 3 * 21, visit.Ridudiv);
        Game.Await(() => visit.Aboard(Parcel) == 9);
        Buy(ParcelGood);
        Assert.Contains("sold out", Game.TextOf("message"));
    }

    [Fact]
    public void The_week_card_is_one_click_from_the_stars_and_brings_some_each_day()
    {
        Press("selectElementButton");
        Game.Do(() => Game.Stage.Find<StarPartyActivityPanel>()!.OnAddStarButtonClicked());
        Game.Settle(1.2f);
        Press("toWeekCard");
        Press("weeklyCardButton");
        Press("okButton");
        Press("AlertPanel(Clone)/button");
        Assert.Equal("Days left: 7", Game.TextOf("weeklyCardDayText"));
        Press("weeklyCardReceiveButton");
        // The card and its first daily gift have together raised the 40 stars by 30.
        Assert.Equal("70", Game.TextOf("starCount"));
        Assert.True(Game.IsShown("weeklyCardAlreadyReceive"));
        Assert.False(Game.IsShown("weeklyCardButton"));
    }

    [Fact]
    public void The_ways_to_more_stars_lie_over_no_other_page()
    {
        Press("selectElementButton");
        Game.Do(() => Game.Stage.Find<StarPartyActivityPanel>()!.OnAddStarButtonClicked());
        Assert.True(Game.IsShown("toWeekCard"));
        // The ways to more stars are opened from the panel, so a change of tab has to close them
        // too.
        Press("tasksTab");
        Assert.False(Game.IsShown("toWeekCard"));
    }

    /// <summary>
    /// Clicks and then lets 1.2 seconds settle, so the next line can read the screen at once. Where
    /// a test needs two clicks close together it calls Game.Click itself.
    /// </summary>
    private void Press(string button)
    {
        Game.Click(button);
        Game.Settle(1.2f);
    }

    /// <summary>
    /// Only picks the card. Confirming is left to the caller, because a good that is sold out
    /// raises a message and no question.
    /// </summary>
    private void Buy(int good)
    {
        Game.Do(() => Game.Stage.FindAll<StarPartyShopItem>().Single(card => card.Record.StarPartyShopDesignId == good).Pick());
        Game.Settle(1.2f);
    }

    /// <summary>
    /// Counts expired tasks whose reward isn't taken. A task that was retrieved drops out through
    /// its state, even where it still counts as expired.
    /// </summary>
    private int Missed() =>
        visit.Ask(static () =>
            Party.StarPartyTaskList.Count(static task => task.HasExpired && task.State != StarPartyTaskDetailDesign.Taken));
}
