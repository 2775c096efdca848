using System.Xml.Linq;
using Orvane.Headless;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;
using Orvane.ServerTests.Battle;

namespace Orvane.ServerTests.Adventure;

/// <summary>Lucky times keep their promises.</summary>
public sealed class LuckyTimeTests
{
    private const int Tailwind = 1, RichVein = 2, ClearHeads = 4, LuckyWednesday = 5, Parcel = 3711;

    private readonly Player player = Player.AtHome(shipLevel: 5);

    [Fact]
    public void A_parcel_comes_with_every_other_win_until_the_day_has_had_enough()
    {
        Begin(LuckyWednesday, remaining: 1);
        OvBattle battle = player.Search();
        for (int i = 0; i < 50 && !HasParcel(battle); i++) battle = player.Search();
        player.Finalise(player.Accept(battle), OutcomeType.AttackerWon, hp: 900);
        Assert.Equal("0", player.Changes.Descendants("Situation").Single().Attribute("RemainingCount")?.Value);
        Assert.Equal(1, player.All<OvMainItem>().Find(static item => item.ItemDesignId == Parcel)?.Quantity);
        Assert.All(Enumerable.Range(0, 20), _ => Assert.False(HasParcel(player.Search())));

        player.Clock.Move(TimeSpan.FromDays(1));
        player.Ask("/UserService/HeartBeat4");
        Assert.Equal("5",
            player.Changes.Descendants("Situation").Single(static told => (string?)told.Attribute("SituationDesignId") == $"{LuckyWednesday}")
            .Attribute("RemainingCount")?.Value);

        static bool HasParcel(OvBattle battle) => battle.AttackerWinRewards.Any(static entry => entry.resourceId == Parcel);
    }

    [Fact]
    public void Time_and_rock_give_more()
    {
        const int Research = 154, Cap = 100_000;
        DateTime later = player.Now.AddHours(1);
        int usual = Dug();
        player.See(own => own.Change(user => user.LastBoostDate = own.Now));
        foreach (int design in new[] { Tailwind, RichVein, ClearHeads }) Begin(design, remaining: 1);
        Assert.Equal(usual + (usual / 4), Dug());
        Assert.Equal(2 * 3600, player.See(own => BoostGauge.Seconds(own.Get<OvUser>(), later, Cap)));

        player.Ask("/ResearchService/AddResearch", ("researchDesignId", Research));
        (double whole, double left) = player.See(static own =>
        {
            OvResearch begun = own.All<OvResearch>().First(static research => research.ResearchDesignId == Research);
            return (begun.ResearchDesign!.ResearchTime, begun.ResearchTimeRemaining);
        });
        Assert.Equal(whole / 1.2, left, 1.0);

        int Dug() => player.See(own =>
            Production.Waiting(own.Ship.OvMainRooms.First(static room =>
                room.RoomDesign is { ManufactureType: ItemType.Mineral, ManufactureRate: > 0 }), later));
    }

    [Fact]
    public void What_most_have_voted_for_holds_for_everybody_on_one_day_of_the_week()
    {
        List<DateTime> days = [];
        for (int day = 0; day < 7; day++, player.Clock.Move(TimeSpan.FromDays(1)))
        {
            player.Ask("/SituationService/ListSituations");
            if (player.All<Situation>().Exists(situation => situation.Holds(player.Now))) days.Add(player.Now);
        }
        Assert.Equal(player.See(static own => own.World.Tables.All<MissionDesign>().Count(static mission => mission.IsVotingMission)),
            days.Count);
    }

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
