/*
 * Plays the shop for tournament reward points through the real panel and checks what each click
 * costs. A home visit gives the player thirty points before the game starts. Press finds a prize
 * by its name, clicks it and answers the question that follows, and Purse then reads the points on
 * both sides and the parcels on the server. xUnit makes a new instance for each test, so no
 * purchase carries over.
 */
using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Competition.Tournaments;

/// <summary>What reward points buy, as a player clicks.</summary>
public sealed class RewardShopTests
{
    private const int Parcel = 3711;

    /// <summary>
    /// The points are set on the server's user before the game begins, so client and server both
    /// start at 30 and can be compared from the first reading.
    /// </summary>
    private readonly HomeVisit visit = new(prepare: static player =>
        player.Change<OvUser>(static user => user.TournamentRewardPoints = 30));

    private Bench Game => visit.Game;

    [Fact]
    public void A_prize_is_paid_once_and_a_claimed_or_too_dear_one_takes_nothing()
    {
        Game.ShowPanel("TournamentRewardShopMenuPanel");
        Game.Run(1);
        Press("Parcel", "cancelButton");
        Assert.Equal((30, 30, 0), Purse());

        Press("Parcel", "purchaseButton");
        Assert.Equal((29, 29, 1), Purse());

        // A claimed prize brings up an alert in place of the question, so there is no button to
        // answer with. The alert has to be hidden before the next prize is pressed.
        Press("Parcel", null);
        Assert.True(IsRead("This tournament prize has already been claimed."));
        Game.Do(AlertController.HideAlert);
        Game.Run(0.5f);

        Press("Hrolg Evenhand", "purchaseButton");
        Assert.True(IsRead("Not enough points"));
        Assert.Equal((29, 29, 1), Purse());
    }

    [Fact]
    public void A_prize_of_some_days_tells_when_it_is_back()
    {
        Game.ShowPanel("TournamentRewardShopMenuPanel");
        // Each round looks at the prize, then skips a day. The test ends once it has seen the
        // prize with one day left, and seven rounds without that are a failure.
        for (int day = 0; day < 7; day++)
        {
            Game.Run(1);
            TournamentRewardShopCell cell = Game.Stage.FindAll<TournamentRewardShopCell>().First(static cell =>
                cell.Record.RewardName == "Prize Money");
            int? left = visit.Ask(() => cell.Record.DaysUntilAvailable);
            string[] words = [.. cell.Object.GetAllBelow<Text>().Select(static text => text.Value)];
            if (left is { } days)
            {
                Assert.Contains("Unavailable\n" + (days == 1 ? "In 1 day" : $"In {days} days"), words);
                // It can be looked at closely on all days.
                Press("Prize Money", "purchaseButton");
                Assert.True(IsRead($"This prize comes back in {(days == 1 ? "1 day" : $"{days} days")}."));
                Game.Do(AlertController.HideAlert);
            }
            else Assert.DoesNotContain(words, static text => text.StartsWith("Unavailable", StringComparison.Ordinal));
            Game.Skip(TimeSpan.FromDays(1));
            if (left == 1) return;
        }
        Assert.Fail("It never came back.");
    }

    /// <summary>
    /// Runs half a second after the click so that a question can open before it is answered. Pass
    /// null where the prize answers with an alert only.
    /// </summary>
    private void Press(string prize, string? answer)
    {
        Game.Do(() =>
            Game.Stage.FindAll<TournamentRewardShopCell>().ToArray()
                .Single(cell => cell.Record.RewardName == prize).Object.GetAllBelow<Button>().First().Click!());
        Game.Run(0.5f);
        if (answer != null) Game.Click(answer);
        Game.Settle(0.5f);
    }

    private bool IsRead(string text) => Game.Stage.FindAll<Text>().ToArray().Any(shown => shown.Value == text);

    private (int Game, int Server, int Parcels) Purse() =>
        (visit.Ask(static () => My.User.Points), visit.Player.Get<OvUser>().Points,
            visit.Player.All<OvMainItem>().Where(static item => item.ItemDesignId == Parcel).Sum(static item => item.Quantity));
}
