using Orvane.Game.Battle.Service;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Social;

/// <summary>A founded fleet through its first three months, on a server that can fight battles.</summary>
[TakesLong]
public sealed class FleetQuarterTests : IDisposable
{
    private const int Days = 90, Step = 3;

    private readonly RestartingServer server = new(judge: new BattleJudge());
    private readonly Player admiral;

    public FleetQuarterTests() => admiral = Player.AtHome(5, server);

    public void Dispose() => server.Dispose();

    [Fact]
    public void Neighbors_do_what_the_admiral_reads_of_them()
    {
        // The month is nearly over, and nobody is there yet.
        admiral.Clock.Move(new DateTime(admiral.Now.Year + 1, 1, 27) - admiral.Now);
        admiral.Found("Wet Paint");
        // Without a starbase there is no task to give it supplies.
        Assert.Equal([0, 0], Progress());
        Assert.DoesNotContain(ObjectiveType.DonateSupplyCount, admiral.See(static own => TaskBook.Of(own)
            .Select(task => own.World.Get<TaskDesign>(task.TaskDesignId).ObjectiveType).ToArray()));
        Wait(4);
        // Nearly the whole month was over before they came.
        int[] done = Progress();
        Assert.Equal(Neighbors().Sum(static neighbor => neighbor.CrewDonated), done[1]);
        Assert.InRange(done[0], 0, 20);
        Wait(Step);
        // Others come in place of those who are sent away.
        foreach (OvUser neighbor in Neighbors().Take(6))
            admiral.Ask("/AllianceService/SetMembership", ("userId", neighbor.Id), ("allianceMembership", AllianceMembership.None));
        Assert.InRange(Neighbors().Length, 0, FleetSizes.ForStarbase - 2);
        for (int day = 0; day < 14; day += Step) Wait(Step);
        Assert.Equal(0, Neighbors().Sum(static neighbor => neighbor.AllianceSupplyDonation));
        admiral.Change<OvUser>(static user => user.Credits = 10_000);
        Assert.Null(admiral.Ask("/AllianceService/CreateStarbase", ("shipDesignId", StarbaseHulls.Sold), ("shipName", "The Drying Room"),
            ("currencyType", CurrencyType.Ridudiv)).Refusal());

        for (int day = 0; day < Days; day += Step)
        {
            Wait(Step);
            int given = Neighbors().Sum(static neighbor => neighbor.AllianceSupplyDonation);
            int[] lost = admiral.See(static own =>
                Battles.LogOf(StarbaseOf(own)).Select(static battle => battle.DefenderLoseSupplyResult).ToArray());
            Assert.Equal(given - lost.Sum(), admiral.See(static own => StarbaseOf(own).Get<OvUser>().Credits));
        }
        OvBattle[] raids = admiral.See(static own => Battles.LogOf(StarbaseOf(own)).ToArray());
        Assert.InRange(raids.Length, Days / 5, Days / 2);
        // Nobody has built anything there: it stands its ground now and then.
        Assert.InRange(raids.Count(static raid => raid.OutcomeType == OutcomeType.AttackerWon), raids.Length / 4, raids.Length * 4 / 5);
    }

    private static Orvane.LocalServer.Player StarbaseOf(Orvane.LocalServer.Player own) =>
        own.World.Player(KeptFleets.StarbaseOf(own.World, own.Get<OvUser>().AllianceId));

    private int[] Progress() => admiral.See(static own => FleetTasks.Of(own).Select(static task => task.ProgressValue).ToArray());

    private OvUser[] Neighbors() => admiral.See(static own =>
        Members.Of(own.World, own.Get<OvUser>().AllianceId).Where(member => member.Id != own.Id).ToArray());

    private void Wait(int days)
    {
        admiral.Clock.Move(TimeSpan.FromDays(days));
        admiral.ComeBack();
    }
}
