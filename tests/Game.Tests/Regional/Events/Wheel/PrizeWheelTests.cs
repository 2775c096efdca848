/*
 * Plays the prize wheel against a local server: single and tenfold draws, skipping the animation,
 * a lost answer, and changing the prizes. The constructor opens the wheel before each test. What
 * was won and which prizes lie on the wheel is read from Wheel, the client's copy of the last
 * answer, and compared with the screen. Ridudiv gives the client's credits, so a test can set them
 * against the server's.
 */
using Orvane.Game.Regional.Events.Wheel;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Entrances;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Regional.Events.Wheel;

public sealed class PrizeWheelTests : IClassFixture<SharedRegion>
{
    private readonly RestartingServer server;
    private readonly HomeVisit visit;

    public PrizeWheelTests(SharedRegion region)
    {
        server = region.Server;
        visit = new(server: server);
        Game.Do(static () =>
        {
            // The menu is shared by several activities, so the current one has to be set before it
            // opens.
            ActivityManager.Instance._curActivityID = ActivityID.StarrySkyTreasure;
            ActivityMenus.Open(ChinaActivityType.PurchasePanel);
        });
        Game.Settle(1);
    }

    private Bench Game => visit.Game;

    private static StarrySkyTreasureRewardMsg Wheel => ActivityManager.Instance.starrySkyTreasureRewardInfo!.Msg!;

    [Fact]
    public void The_pointer_comes_to_the_prize_and_nothing_can_be_touched_before()
    {
        Game.Click("SingleDraw");
        Game.Settle(1);
        // After a second the wheel still turns: the mask keeps clicks off and the prizes are not
        // shown. Five more seconds see it to its end.
        Assert.True(Game.IsShown("maskImage"));
        Assert.False(Game.IsShown("StarrySkyTreasureLotteryRewardPanel(Clone)"));
        Game.Run(5);
        Assert.False(Game.IsShown("maskImage"));
        Assert.True(Game.IsShown("StarrySkyTreasureLotteryRewardPanel(Clone)"));
        int won = visit.Ask(static () => Wheel.Data.Values.ToList().FindIndex(static prize => prize.RewardedNum == "1"));
        // Ten full turns are 3600 degrees, and each prize takes up 36. For the prize at index 3
        // the pointer thus stops at -3600 - 108 = -3708.
        Assert.Equal(-3600 - 36 * won, visit.Ask(() => Game.Named("pointerTrans").Box.Rotation), 0.01);
        Assert.Equal("(1/100)", Game.TextOf("maxDrawNumText"));
    }

    [Fact]
    public void Whoever_skips_the_wheel_has_the_prizes_at_once_also_the_next_time()
    {
        Game.Click("skipToggle");
        Game.Click("TenConsecutiveDraws");
        Game.Settle(1);
        Assert.True(Game.IsShown("StarrySkyTreasureLotteryRewardPanel(Clone)"));
        // The choice is stored in the preferences, which is what carries it over to the next
        // visit.
        Assert.Equal("true", visit.Ask(() => Game.Stage.Platform.Prefs.GetText("StarrySkyTreasureSkip")));
    }

    [Fact]
    public void Turns_whose_answer_gets_lost_are_paid_once_and_bring_their_prizes()
    {
        int lost = 0;
        // Only paths of the wheel are counted, and only the first of them loses its answer, so a
        // repeated request gets through. Interlocked keeps the count right if requests come in at
        // the same time.
        server.Loses = path => path.Contains("PrizeWheel", StringComparison.Ordinal) && Interlocked.Increment(ref lost) == 1;
        Game.Click("skipToggle");
        Game.Click("TenConsecutiveDraws");
        Game.Settle(2);
        Assert.True(Game.IsShown("StarrySkyTreasureLotteryRewardPanel(Clone)"));
        // The client agrees with the server on the credits, and ten draws are counted, not twenty.
        Assert.Equal((visit.Player.Get<OvUser>().Credits, "(10/100)"), (Ridudiv(), Game.TextOf("maxDrawNumText")));
    }

    [Fact]
    public void Other_prizes_are_free_once_a_day_and_a_double_click_pays_once()
    {
        string[] first = Prizes();
        Game.Click("refreshButton");
        Game.Run(1);
        Game.Click("OptionPanel(Clone)/okButton");
        Game.Settle(1);
        Assert.NotEqual(first, Prizes());
        // Taken after the free change, so that only the paid one counts. The two clicks 0.2
        // seconds apart may cost 25 once.
        int before = Ridudiv();
        Game.Click("refreshButton");
        Game.Settle(0.2f);
        Game.Click("refreshButton");
        Game.Settle(1);
        Assert.Equal(before - 25, Ridudiv());
    }

    private string[] Prizes() => visit.Ask(static () => Wheel.Data.Values.Select(static prize => prize.RewardID!).ToArray());

    private int Ridudiv() => visit.Ask(static () => My.User.Credits);
}
