using System.Xml.Linq;
using Orvane.Headless;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;
using Rest = Orvane.LocalServer.Rest;

namespace Orvane.ServerTests.Adventure;

/// <summary>Lucky times keep their promises.</summary>
public sealed class LuckyTimeTests
{
    private const int RichVein = 2, ClearHeads = 4, LuckyWednesday = 5, Parcel = 3711, Bottle = 3912;

    private readonly Player player = Player.AtHome(shipLevel: 5);

    [Fact]
    public void A_parcel_comes_with_every_other_win_until_the_day_has_had_enough()
    {
        Begin(LuckyWednesday, remaining: 1);
        for (int i = 0; i < 50 && !HasParcel(player.Search()); i++)
        {
            // No other search brings it, only the next win.
            Assert.All(Enumerable.Range(0, 9), _ => Assert.False(HasParcel(player.Search())));
            CountWin();
        }
        player.Finalise(player.Meet(), OutcomeType.AttackerWon, hp: 900);
        Assert.Equal("0", player.Changes.Descendants("Situation").Single().Attribute("RemainingCount")?.Value);
        Assert.Equal(1, player.All<OvMainItem>().Find(static item => item.ItemDesignId == Parcel)?.Quantity);
        for (int i = 0; i < 20; i++, CountWin()) Assert.False(HasParcel(player.Search()));

        player.Clock.Move(TimeSpan.FromDays(1));
        player.Ask("/UserService/HeartBeat4");
        Assert.Equal("5",
            player.Changes.Descendants("Situation").Single(static told => (string?)told.Attribute("SituationDesignId") == $"{LuckyWednesday}")
            .Attribute("RemainingCount")?.Value);

        // Another bottle is good for as many again, but the days after are as lucky as ever.
        player.Change<Situation>(static spent => spent.RemainingCount = 0, Own().SituationId);
        player.Do(static own => own.Receive(new(CurrencyType.Item, 1, Bottle), Rest.Comes));
        Assert.Null(player.Ask("/ItemService/ActivateItem3",
            ("itemId", player.All<OvMainItem>().Find(static item => item.ItemDesignId == Bottle)!.ItemId)).Refusal());
        Assert.Equal(5, Own().RemainingCount);

        Situation Own() => Assert.Single(player.All<Situation>(), static situation =>
            situation is { SituationCategory: SituationCategory.User, SituationDesignId: LuckyWednesday });
        // The first searches of a day are free: however long the luck is out, none fails for want of minerals.
        void CountWin() =>
            player.Change<OvUser>(static user => (user.PVPAttackWins, user.ServerTotalBattleSearches) = (user.PVPAttackWins + 1, 0));
        static bool HasParcel(OvBattle battle) => battle.AttackerWinRewards.Any(static entry => entry.resourceId == Parcel);
    }

    [Fact]
    public void Time_and_rock_give_more()
    {
        const int Research = 80;
        DateTime later = player.Now.AddHours(1);
        // What was dug before isn't more.
        int before = Dug(player.Now), usual = Dug(later);
        foreach (int design in new[] { RichVein, ClearHeads }) Begin(design, remaining: 1);
        Assert.Equal(usual + ((usual - before) / 4), Dug(later));
        // A drill that is full holds no more than on other days.
        (int drill, int full) = player.See(static own =>
        {
            OvMainRoom room = own.Ship.OvMainRooms.First(IsDrill);
            return (room.RoomId, room.RoomDesign!.ManufactureCapacity);
        });
        player.Change<OvMainRoom>(room => room.ManufactureStartDate = player.Now.AddDays(-9), drill);
        Assert.Equal(full, Dug(later));

        player.Ask("/ResearchService/AddResearch", ("researchDesignId", Research));
        (double whole, double left) = player.See(static own =>
        {
            OvResearch begun = own.All<OvResearch>().First(static research => research.ResearchDesignId == Research);
            return (begun.ResearchDesign!.ResearchTime, begun.ResearchTimeRemaining);
        });
        Assert.Equal(whole / 1.2, left, 1.0);

        int Dug(DateTime date) => player.See(own => Production.Waiting(own.Ship.OvMainRooms.First(IsDrill), date));
    }

    [Fact]
    public void Research_is_faster_on_a_lucky_day_on_which_nobody_plays()
    {
        OvResearch research = player.Do(own => own.Save(new OvResearch
        {
            ResearchDesignId = own.World.Tables.All<ResearchDesign>().MaxBy(static design => design.ResearchTime)!.ResearchDesignId,
            ShipId = own.Ship.ShipId,
        }));
        Situation? missed = null;
        for (int week = 0; week < 14 && missed == null; week++)
        {
            player.Clock.Move(TimeSpan.FromDays((DayOfWeek.Thursday - player.Now.DayOfWeek + 7) % 7));
            player.Change<OvResearch>(begun => (begun.ResearchState, begun.ResearchStartDate) = (ResearchState.Researching, player.Now),
                research.ResearchId);
            player.Clock.Move(TimeSpan.FromDays(3));
            player.Ask("/ResearchService/ListAllResearches");
            missed = player.All<Situation>().Find(static situation => situation.SituationDesignId == ClearHeads);
        }
        Assert.True(missed?.EndDate < player.Now);
        // The game counts the same research down, so it has to know of it, too.
        Assert.Contains(player.Changes.Descendants("Situation"), told => (int)told.Attribute("SituationId")! == missed!.SituationId);
        Assert.True(player.See(own => own.Get<OvResearch>(research.ResearchId) is var done
            && done.ResearchEndDate < done.ResearchStartDate.AddSeconds(done.ResearchDesign!.ResearchTime)));
    }

    [Fact]
    public void A_drill_that_is_finished_while_nobody_plays_knows_of_the_lucky_day()
    {
        player.Clock.Move(TimeSpan.FromDays((DayOfWeek.Thursday - player.Now.DayOfWeek + 7) % 7));
        DateTime friday = player.Now.Date.AddDays(1);
        (int drill, int seconds) = player.See(static own =>
            own.Ship.OvMainRooms.Where(IsDrill).Select(static room => (room.RoomId, room.RoomDesign!.ConstructionTime)).First());
        player.Change<OvMainRoom>(room =>
        {
            room.ServerRoomStatus = RoomStatus.Upgrading;
            room.UpgradeRoomDesignId = room.RoomDesignId;
            room.ConstructionStartDate = friday.AddHours(12).AddSeconds(-seconds);
        }, drill);
        player.Clock.Move(TimeSpan.FromDays(3));
        player.Ask("/ResearchService/ListAllResearches");
        Assert.Contains(player.All<Situation>(), lucky => lucky.FromDate == friday);
    }

    [Fact]
    public void Lucky_times_are_forgotten_after_a_year()
    {
        Begin(RichVein, remaining: 1);
        Situation lucky = player.Get<Situation>();
        foreach (int days in new[] { 360, 10 })
        {
            Assert.Contains(player.All<Situation>(), known => known.SituationId == lucky.SituationId);
            player.Clock.Move(TimeSpan.FromDays(days));
            player.Ask("/SituationService/ListSituations");
        }
        Assert.DoesNotContain(player.All<Situation>(), known => known.SituationId == lucky.SituationId);
    }

    [Fact]
    public void What_is_taken_into_a_battle_waits_while_lucky_times_do_the_same()
    {
        const int GoodGas = 3, Straw = 3881, Bucket = 3871;
        Begin(GoodGas, remaining: 1);
        foreach ((int item, int left) in new[] { (Straw, 1), (Bucket, 0) })
        {
            player.Do(own => own.Receive(new(CurrencyType.Item, 1, item), Rest.Comes));
            int battle = player.Search().BattleId;
            Assert.Null(player.Ask("/BattleService/AcceptBattle4", ("battleId", battle), ("itemDesignId", item)).Refusal());
            Assert.Equal(left, player.All<OvMainItem>().Find(stack => stack.ItemDesignId == item)!.Quantity);
        }
    }

    [Fact]
    public void Whoever_has_met_the_star_gets_another_mission_each_week_for_months()
    {
        const int DearOrvane = 504, Weeks = 18;
        player.Change<OvUser>(static user => user.CompletedMissionDesignIds = [DearOrvane]);
        HashSet<string> seen = [];
        for (int week = 0; week < Weeks; week++, player.Clock.Move(TimeSpan.FromDays(7)))
            Assert.True(seen.Add(player.See(static own => own.World.Tables.All<MissionDesign>().Single(mission =>
                mission.RequiredMissionDesignId == DearOrvane && MissionOffers.IsOpen(mission, own.Get<OvUser>(), own.Now)).MissionTitle)));
    }

    [Fact]
    public void Each_week_has_two_other_votes_and_what_wins_holds_on_their_day()
    {
        HashSet<int> votes = [], winners = [];
        int luckyDays = 0, close = 0;
        for (int day = 0; day < 42; day++, player.Clock.Move(TimeSpan.FromDays(1)))
        {
            MissionDesign[] open = [.. player.See(static own => own.World.Tables.All<MissionDesign>()
                .Where(mission => mission.IsVotingMission && MissionOffers.IsOpen(mission, own.Get<OvUser>(), own.Now)).ToList())];
            Assert.Equal([DayOfWeek.Friday, DayOfWeek.Saturday], open.Select(static vote => VoteDays.Of(vote.MissionDesignId)).Order());
            votes.UnionWith(open.Select(static vote => vote.MissionDesignId));
            if (player.Now.DayOfWeek == DayOfWeek.Thursday)
            {
                int[] results = [.. Ask(open[0].MissionDesignId).Descendants("VoteResult")
                    .Select(static result => (int)result.Attribute("TotalVotes")!).OrderDescending()];
                if (results[0] - results[1] <= 1) close++;
            }
            player.Ask("/SituationService/ListSituations");
            if (player.All<Situation>().Find(situation => situation.Holds(player.Now)) is not { } lucky) continue;
            Assert.Contains(player.Now.DayOfWeek, new[] { DayOfWeek.Friday, DayOfWeek.Saturday });
            winners.Add(lucky.SituationDesignId);
            luckyDays++;
        }
        Assert.Equal(12, luckyDays);
        Assert.InRange(votes.Count, 12, 14);
        Assert.InRange(winners.Count, 4, 7);
        Assert.InRange(close, 1, 6);
    }

    [Fact]
    public void A_vote_is_not_counted_when_the_same_question_comes_again()
    {
        const int WeeksBetween = 7;
        MissionDesign vote = player.See(static own => own.World.Tables.All<MissionDesign>()
            .First(mission => mission.IsVotingMission && MissionOffers.IsOpen(mission, own.Get<OvUser>(), own.Now)));
        int option = vote.MissionEvents.Find(static step => step.MissionEventType == MissionEventType.Votes)!.MissionEventId;
        XElement opened = Ask(vote.MissionDesignId);
        player.Ask("/MissionService/SelectEvent3",
            ("battleId", (int)opened.DescendantsAndSelf("Battle").First().Attribute("BattleId")!), ("missionEventId", option));
        Assert.NotEmpty(Ask(vote.MissionDesignId).Descendants("Vote"));
        player.Clock.Move(TimeSpan.FromDays(7 * WeeksBetween));
        XElement anew = Ask(vote.MissionDesignId);
        Assert.NotEmpty(anew.Descendants("VoteResult"));
        Assert.Empty(anew.Descendants("Vote"));
        Assert.Contains("\" won.", (string?)anew.Descendants("MissionEvent").First().Attribute("StartDescription"));
    }

    private static bool IsDrill(OvMainRoom room) => room.RoomDesign is { ManufactureType: ItemType.Mineral, ManufactureRate: > 0 };

    private XElement Ask(int vote) => player.Ask("/MissionService/CreateMission2", ("missionDesignId", vote), ("messageId", 0));

    private void Begin(int design, int remaining) => player.Save(new Situation
    {
        SituationDesignId = design,
        SituationCategory = SituationCategory.User,
        UserId = player.Id,
        RemainingCount = remaining,
        FromDate = player.Now,
        EndDate = player.Now.AddDays(2),
        ResetDate = player.Now.Date.AddDays(1),
    });
}
