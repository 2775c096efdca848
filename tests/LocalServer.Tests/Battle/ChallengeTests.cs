/*
 * Plays challenges from joining to collecting with a headless player and checks what they cost,
 * count and pay. MoveTo turns the player's clock forward until a challenge of the wanted type is
 * open; the local Ask helpers then send requests for that one design, and a null refusal means
 * that the server agreed. An entry must be over, by lost lives, won prizes or elapsed time, before
 * its prizes can be collected, and they must be collected before another challenge is joined.
 * Where the battles themselves don't matter, tests write wins and losses straight into the OvUser
 * record.
 */
using System.Xml.Linq;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Battle;

public sealed class ChallengeTests
{
    private readonly Player player = Player.AtHome(shipLevel: 4);

    [Fact]
    public void A_challenge_takes_its_fee_counts_its_battles_and_pays_for_each_win()
    {
        ChallengeDesign open = MoveTo(ChallengeType.ShipChallenge);
        int ridudiv = player.Get<OvUser>().Credits;
        Assert.Null(Ask("JoinChallenge2").Refusal());
        Assert.Equal("You are in this challenge already.", Ask("JoinChallenge2").Refusal());
        // Neither the free first entry nor the refused second one may have moved the balance.
        Assert.Equal(ridudiv, player.Get<OvUser>().Credits);

        int opponent = Fight(OutcomeType.AttackerWon);
        Assert.NotEqual(opponent, Fight(OutcomeType.DefenderWon));
        // The fight above has cost one life already, so the count starts at 1: with 3 lives, two
        // more losses follow and the entry is over.
        for (int lost = 1; lost < open.Lives; lost++) Fight(OutcomeType.DefenderWon);
        Assert.Equal("You aren't in this challenge.", Ask("CreateChallengeBattle").Refusal());

        // The entry ended by losses, but its single win still earns the first prize and no other.
        XElement paid = Ask("CollectReward");
        Assert.Equal(open.Rewards[0].rewardString, (string?)paid.Attribute("rewards"));
        Assert.Contains(player.All<OvMainItem>(),
            item => item.ItemDesignId == open.Rewards[0].resourceId && item.Quantity >= open.Rewards[0].quantity);
        Assert.Equal("There is nothing to collect.", Ask("CollectReward").Refusal());
        // Only the first time is free.
        Assert.Null(Ask("JoinChallenge2").Refusal());
        // Compared with the balance from before both entries, exactly one fee is missing.
        Assert.Equal(ridudiv - open.EntryFee, player.Get<OvUser>().Credits);
        // This entry has lives left and prizes still to win, so collecting is refused. The refusal
        // must leave the entry in place, as the next steps go on with it.
        Assert.Equal("This challenge isn't over yet.", Ask("CollectReward").Refusal());
        // All prizes can be won again, until the last one ends it for good.
        player.Change<OvUser>(fighter => fighter.ChallengeWins = open.Rewards.Count);
        // As many wins as there are prizes end the entry without a single loss, and the whole
        // reward string is paid instead of one part.
        Assert.Equal(open.RewardString, (string?)Ask("CollectReward").Attribute("rewards"));
        Assert.Equal("You have completed this challenge!", Ask("JoinChallenge2").Refusal());

        XElement Ask(string request) => player.Ask($"/ChallengeService/{request}", ("challengeDesignId", open.ChallengeDesignId));

        // Runs one whole battle with a given result and returns the opponent's ship design, so
        // that the caller can tell two opponents apart.
        int Fight(OutcomeType outcome)
        {
            OvBattle battle = player.Accept(Ask("CreateChallengeBattle").Battle());
            Assert.Null(player.Finalise(battle, outcome, hp: 100).Refusal());
            return battle.DefendingOvShip!.ShipDesignId;
        }
    }

    [Fact]
    public void A_challenge_neither_ends_a_row_of_wins_nor_adds_to_it()
    {
        ChallengeDesign open = MoveTo(ChallengeType.ShipChallenge);
        // The row has to start at 1, not 0: a counted win would then show as 2, and a loss that
        // broke the row would show as well.
        player.Do(static own => TaskBook.CountBattle(own, isWon: true));
        Assert.Null(Ask("JoinChallenge2").Refusal());
        foreach (OutcomeType outcome in new[] { OutcomeType.AttackerWon, OutcomeType.DefenderWon })
        {
            Assert.Null(player.Finalise(player.Accept(Ask("CreateChallengeBattle").Battle()), outcome, hp: 100).Refusal());
            Assert.Equal(1, Row());
        }

        XElement Ask(string request) => player.Ask($"/ChallengeService/{request}", ("challengeDesignId", open.ChallengeDesignId));

        // Reads the progress of the first open task that asks for PvP wins in a row. First throws
        // if the player has no such task, so a missing task can't pass for an unchanged one.
        int Row() => player.See(static own => TaskBook.Of(own).First(task => own.World.Get<TaskDesign>(task.TaskDesignId) is
            { ObjectiveType: ObjectiveType.WinPVPBattlesInARow } row && row.IsOpen(own.Now)).ProgressValue);
    }

    /// <summary>Fame doesn't count: a large ship with few trophies would win everything.</summary>
    [Theory]
    [InlineData(0, 0, 3)]
    [InlineData(2, 0, 5)]
    [InlineData(0, 2, 1)]
    public void Captains_in_a_challenge_grow_with_each_win_and_shrink_with_each_loss(int wins, int losses, int shipLevel)
    {
        // The player's own ship is of level 4, and the rows fit one level less, plus wins, minus
        // losses: 4 - 1 + 2 = 5 and 4 - 1 - 2 = 1.
        ChallengeDesign open = MoveTo(ChallengeType.AI);
        Assert.Null(Ask("JoinChallenge2").Refusal());
        player.Change<OvUser>(fighter => (fighter.ChallengeWins, fighter.ChallengeLosses, fighter.Trophy) = (wins, losses, 5000));
        int id = Ask("CreateChallengeBattle").Battle().BattleId;
        Assert.Equal(shipLevel, player.See(own => own.Get<OvBattle>(id).DefendingOvUser!.ShipDesign!.ShipLevel));

        XElement Ask(string request) => player.Ask($"/ChallengeService/{request}", ("challengeDesignId", open.ChallengeDesignId));
    }

    [Fact]
    public void The_map_is_open_to_everybody_as_often_as_they_like()
    {
        ChallengeDesign open = MoveTo(ChallengeType.GalaxyMap);
        int ridudiv = player.Get<OvUser>().Credits;
        // The second round is the one that matters, since a first entry is free in other
        // challenges too. Setting ChallengeDesignId to 0 takes the player out; otherwise the
        // second request would be refused as a double entry.
        for (int entry = 0; entry < 2; entry++)
        {
            Assert.Null(player.Ask("/ChallengeService/JoinChallenge2", ("challengeDesignId", open.ChallengeDesignId)).Refusal());
            player.Change<OvUser>(static free => free.ChallengeDesignId = 0);
        }
        Assert.Equal(ridudiv, player.Get<OvUser>().Credits);
    }

    [Fact]
    public void Stray_ships_count_from_the_first_one_on_whether_the_captain_has_entered_or_not()
    {
        ChallengeDesign open = MoveTo(ChallengeType.GalaxyMap);
        // Nobody has joined here, so the first count has to enter the player by itself. The loop
        // goes one past the scoring argument to show that wins stop there: with an argument of 10,
        // eleven ships still make 10 wins.
        for (int beaten = 1; beaten <= open.ChallengeScoringArgument + 1; beaten++) player.Do(ChallengeAnswers.CountOnMap);
        Assert.Equal((open.ChallengeDesignId, open.ChallengeScoringArgument),
            (player.Get<OvUser>().ChallengeDesignId, player.Get<OvUser>().ChallengeWins));
        Assert.Null(player.Ask("/ChallengeService/CollectReward", ("challengeDesignId", open.ChallengeDesignId)).Refusal());
        // What can be won once only doesn't begin again.
        player.Do(ChallengeAnswers.CountOnMap);
        Assert.Equal(0, player.Get<OvUser>().ChallengeDesignId);
    }

    /// <summary>Also when that was the map's own, three weeks ago.</summary>
    [Theory]
    [InlineData(ChallengeType.AI)]
    [InlineData(ChallengeType.GalaxyMap)]
    public void The_first_stray_ship_enters_also_who_has_not_fetched_older_prizes_and_those_come_by_letter_once(ChallengeType type)
    {
        ChallengeDesign older = MoveTo(type);
        Assert.Null(player.Ask("/ChallengeService/JoinChallenge2", ("challengeDesignId", older.ChallengeDesignId)).Refusal());
        player.Change<OvUser>(static fighter => fighter.ChallengeWins = 2);
        // Without this week MoveTo would return the same map again when the older challenge is a
        // map too.
        player.Clock.Move(TimeSpan.FromDays(7));
        ChallengeDesign open = MoveTo(ChallengeType.GalaxyMap);
        // The two old wins must not carry over: the first ship makes 1, not 3. Further ships must
        // neither enter again nor send a second letter.
        for (int beaten = 1; beaten <= 3; beaten++)
        {
            player.Do(ChallengeAnswers.CountOnMap);
            Assert.Equal((open.ChallengeDesignId, beaten), (player.Get<OvUser>().ChallengeDesignId, player.Get<OvUser>().ChallengeWins));
        }
        OvMessage letter = Assert.Single(player.All<OvMessage>(), letter => letter.MessageString.Contains(older.Name));
        // Two wins were left unfetched, so the letter holds the first two prizes.
        Assert.Equal(OvResourceGroup.Write(older.Rewards.Take(2)), letter.ActivityArgument);
    }

    [Fact]
    public void A_challenge_that_has_ended_takes_no_fee_but_still_pays_what_was_won()
    {
        ChallengeDesign open = MoveTo(ChallengeType.AI);
        Assert.Null(Ask("JoinChallenge2").Refusal());
        // This record also keeps the credits from after the free entry, which the last check
        // compares with.
        OvUser user = player.Get<OvUser>();
        user.ChallengeWins = 1;
        player.Save(user);
        player.Clock.Move(TimeSpan.FromDays(7));
        Assert.Equal("This challenge is over. Another one has taken its place.", Ask("CreateChallengeBattle").Refusal());
        // This has to be tried before collecting, because the unfetched prize is what blocks the
        // new challenge.
        Assert.Equal("Please fetch the prizes of your last challenge first.", player.Ask("/ChallengeService/JoinChallenge2",
            ("challengeDesignId", OpenNow().ChallengeDesignId)).Refusal());
        Assert.Equal(open.Rewards[0].rewardString, (string?)Ask("CollectReward").Attribute("rewards"));
        Assert.Equal("This challenge is over. Another one has taken its place.", Ask("JoinChallenge2").Refusal());
        Assert.Equal(user.Credits, player.Get<OvUser>().Credits);

        XElement Ask(string request) => player.Ask($"/ChallengeService/{request}", ("challengeDesignId", open.ChallengeDesignId));
    }

    /// <summary>
    /// Either the prizes are fetched while the challenge still runs, or the entry is left lying
    /// until the same challenge has come round again.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_entry_is_free_each_time_that_a_challenge_comes_again(bool isFetchedLate)
    {
        int ridudiv = player.Get<OvUser>().Credits;
        ChallengeDesign first = MoveTo(ChallengeType.ShipChallenge);
        for (int turn = 0; turn < 2; turn++)
        {
            Assert.Null(Ask("JoinChallenge2"));
            if (!isFetchedLate)
            {
                // Using up all lives on the record ends the entry, so that it can be collected
                // without any battle.
                player.Change<OvUser>(fighter => fighter.ChallengeLosses = first.Lives);
                Assert.Null(Ask("CollectReward"));
            }
            // Goes on day by day instead of by weeks, so that a day record is saved for each day
            // passed. It must get as far as another challenge, or MoveTo below would stay in the
            // same run.
            do
            {
                player.Clock.Move(TimeSpan.FromDays(1));
                player.Do(static own => own.Save(own.Today));
            }
            while (OpenNow().ChallengeType != ChallengeType.AI);
            // The same design id comes back, so the id alone can't tell this run from the last
            // one.
            Assert.Equal(first.ChallengeDesignId, MoveTo(ChallengeType.ShipChallenge).ChallengeDesignId);
            if (!isFetchedLate) continue;
            // The entry from the last run doesn't count as one for this run, yet it can still be
            // collected, which clears the way for the next join.
            Assert.Equal("You aren't in this challenge.", Ask("CreateChallengeBattle"));
            Assert.Null(Ask("CollectReward"));
        }
        Assert.Equal(ridudiv, player.Get<OvUser>().Credits);

        // Returns only the refusal, so null means that the request was accepted.
        string? Ask(string request) =>
            player.Ask($"/ChallengeService/{request}", ("challengeDesignId", first.ChallengeDesignId)).Refusal();
    }

    /// <summary>They come one after the other, each for a week.</summary>
    private ChallengeDesign MoveTo(ChallengeType type)
    {
        // Doesn't touch the clock if the wanted type is open already. It only ends if a challenge
        // of that type comes up in some week ahead.
        while (true)
        {
            ChallengeDesign open = OpenNow();
            if (open.ChallengeType == type) return open;
            player.Clock.Move(TimeSpan.FromDays(7));
        }
    }

    /// <summary>
    /// The start belongs to a challenge and the end doesn't, so at the moment of change the new one
    /// is found. First throws if none is open.
    /// </summary>
    private ChallengeDesign OpenNow() => player.See(static owner => owner.World.Tables.All<ChallengeDesign>()
        .First(challenge => challenge.StartDate <= owner.Now && owner.Now < challenge.EndDate));
}
