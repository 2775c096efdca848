using System.Globalization;
using Orvane.Game.Competition.Ladder;
using Orvane.Game.Competition.Matchmaking.Starbase;
using Orvane.Game.Net.Transport;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Social;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Tests.Social.Fleet;

public sealed class FleetTests
{
    private const int BorrowedLadders = 4;

    private HomeVisit Visit => field ??= new(shipLevel: 5);

    private Bench Game => Visit.Game;

    [Fact]
    public void Whoever_looks_at_a_fleet_goes_on_reading_when_their_trophies_change()
    {
        Visit.Do(static () => AllianceMenuPanel.Browse(BorrowedLadders));
        Wait();
        Visit.Do(static () => My.User.Trophy++);
        Game.Run(1);
        Assert.True(Game.IsShown("AllianceMenuPanel(Clone)"));
    }

    [Fact]
    public void A_captain_joins_a_fleet_gives_it_something_and_leaves()
    {
        Game.Do(static () => PusherManager.Instance.SetupPusher());
        Game.Await(() => Visit.Ask(() => PusherManager.Instance.IsSubscribed($"private-user-{Visit.Player.Id}")));
        Visit.Do(static () => LadderMenuPanel.Open(LadderMenuTab.TopAlliances));
        Wait();
        Game.Click("joinButton");
        Assert.Equal("This fleet takes captains with 2,500 trophies or more.", Game.TextOf("AlertPanel(Clone)/message"));
        Game.Click("AlertPanel(Clone)/button");
        Visit.Ask(static () =>
            AllianceMenuPanel.Open(AllianceManager.Instance.GetTopAlliances().Find(static fleet => fleet.AllianceId == BorrowedLadders)));
        Wait();
        Game.Click("AllianceMenuPanel(Clone)/joinButton");
        Wait();
        Assert.Equal("You are in \"Borrowed Ladders\" now!", Game.TextOf("AlertPanel(Clone)/message"));
        Game.Click("AlertPanel(Clone)/button");
        AssertSameRank(BorrowedLadders, AllianceMembership.Ensign);

        Visit.Do(static () => AllianceMenuPanel.Open());
        Wait();
        Game.Click("AllianceMenuPanel(Clone)/starbaseButton");
        Game.RunUntilShown("donateButton");
        // A double click opens the panel, too.
        Game.Click("donateButton");
        Game.Click("donateButton");
        int ridudiv = Visit.Player.Get<OvUser>().Credits;
        int gas = Visit.Player.See(static own => own.Ship.TotalGas);
        // The neighbors have brought some already.
        int supplies = int.Parse(Game.TextOf("targetSupplyText"), NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
        Give(1);
        Game.Named("donatePanel").GetAllBelow<DonatableItem>().ElementAt(1).Object.Name = "gas";
        Game.Click("gas");
        Give(3);
        Assert.Equal((ridudiv - 1, gas - 3), (Visit.Player.Get<OvUser>().Credits, Visit.Player.See(static own => own.Ship.TotalGas)));
        Assert.Equal(("1", (supplies + 3).ToString("#,0", CultureInfo.InvariantCulture)),
            (Game.TextOf("targetRidudivText"), Game.TextOf("targetSupplyText")));
        AssertSameBalances();
        OvUser giver = Visit.Player.Get<OvUser>();
        Visit.Do(() => Assert.Equal((4, giver.AllianceJoinDate),
            (My.User.TotalSupplyDonation, My.User.AllianceJoinDate)));

        Game.Press(Key.Escape);
        Assert.False(Game.IsShown("donatePanel"));
        Game.Click("backButton");
        Game.RunUntilHome();
        Visit.Player.Change<OvUser>(static user => user.AllianceScore = 7);
        Visit.Do(static () => AllianceMenuPanel.Open());
        Wait();
        Game.Click("leaveButton");
        Game.Run(4);
        Game.Click("okButton");
        Wait();
        AssertSameRank(0, AllianceMembership.None);
        Assert.Equal(7, Visit.Ask(static () => My.User.ChampionshipScore));
        Assert.DoesNotContain(Game.Log, static line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void Members_raid_another_fleet_s_starbase_once_a_day()
    {
        HomeVisit member = new(shipLevel: 5, prepare: static player =>
        {
            Enlist(player);
            player.Change<OvShip>(static ship => ship.Hp = 100);
            player.Save(new OvResearch { ResearchDesignId = Scanning.Research, ResearchState = ResearchState.Completed });
        });
        Bench game = member.Game;
        member.Ask(static () => LadderMenuPanel.Open(LadderMenuTab.TopAlliances));
        game.Settle(1);
        // Half a point of the hull is enough for a raid, where other fights want a whole one.
        SetHull(0.05);
        Assert.Contains("repair", member.Player.Ask("/BattleService/CreateRaidBattle4", ("allianceId", 2)).Refusal());
        SetHull(0.5);
        game.Click("raidButton");
        game.RunUntilShown("matchmakingStartBattleButton");
        Assert.Equal(BattleType.Raid, member.Player.All<OvBattle>().Single().BattleType);
        Assert.Equal("The Yarn Basket", game.TextOf("targetNameText"));
        game.Click("scanButton");
        game.RunUntilShown("targetHpPanel");
        int starbase = member.Player.All<OvBattle>().Single().DefendingUserId;
        Assert.Null(member.Player.Ask("/ShipService/InspectShip2", ("userId", starbase)).Refusal());
        game.Click("matchmakingStartBattleButton");
        game.RunUntilFight();
        Assert.Equal(OutcomeType.Playing, member.Player.All<OvBattle>().Single().OutcomeType);
        Assert.Contains("today",
            member.Player.Ask("/BattleService/CreateRaidBattle4", ("allianceId", 2)).Refusal());
        Assert.DoesNotContain(game.Log, static line => line.Level > LogLevel.Info);

        void SetHull(double points) =>
            member.Player.Change<OvShip>(ship => (ship.Hp, ship.UpdateDate) = (points, member.Player.Now));
    }

    [Theory]
    [InlineData(true, "Your fleet needs a starbase first: a raid brings supplies, and they lie there.")]
    [InlineData(false, "Only members of a fleet raid starbases.")]
    public void Whoever_can_not_raid_yet_reads_what_is_missing(bool isAdmiral, string reason)
    {
        HomeVisit captain = new(shipLevel: 5, prepare: player =>
        {
            Player admiral = isAdmiral ? player : Player.AtHome(shipLevel: 5);
            admiral.Found($"Fleet {admiral.Id}", isOpen: false);
            if (!isAdmiral) player.Ask("/AllianceService/JoinAlliance", ("allianceId", admiral.Get<OvUser>().AllianceId));
        });
        captain.Ask(static () => LadderMenuPanel.Open(LadderMenuTab.TopAlliances));
        captain.Game.Settle(1);
        captain.Game.Click("raidButton");
        captain.Game.Run(1);
        Assert.Equal(reason, captain.Game.TextOf("AlertPanel(Clone)/message"));
    }

    [Fact]
    public void Members_fetch_what_the_starbase_has_printed_for_them_once_a_day()
    {
        const string Print = "Print Shop Lv.3PrintedRidudivItem";
        HomeVisit member = new(shipLevel: 5, minerals: 0, prepare: static player => Enlist(player, daysAgo: 2));
        member.Do(static () => SettingsManager.Instance.DownloadSettings(null));
        member.Game.Settle();
        Visit();
        member.Game.Click(Print);
        member.Game.Settle();
        int printed = member.Player.See(static own => own.Ship.TotalMinerals);
        Assert.True(printed > 0);
        Assert.Equal(printed, member.Ask(static () => My.Ship.TotalMinerals));
        Assert.False(Visit());
        member.Player.Clock.Move(TimeSpan.FromDays(1));
        Assert.True(Visit());

        bool Visit()
        {
            if (member.Game.IsShown("backButton")) member.Game.Click("backButton");
            member.Game.RunUntilHome();
            member.Ask(static () => AllianceMenuPanel.Open());
            member.Game.Run(1);
            member.Game.Click("AllianceMenuPanel(Clone)/starbaseButton");
            member.Game.RunUntilShown("donateButton");
            member.Game.Run(3);
            return member.Game.IsShown(Print);
        }
    }

    [Fact]
    public void Crew_is_lent_to_the_fleet_for_a_day()
    {
        HomeVisit member = new(shipLevel: 5, prepare: static player => Enlist(player));
        int id = member.Player.See(static own => own.Ship.Characters.First(static one => !one.IsCaptain && one.RoomId != 0).CharacterId);
        List<string> heard = [];
        for (int i = 0; i < 2; i++)
        {
            member.Do(() => AllianceManager.Instance.DonateCharacter(id, ended => heard.Add(ended.Message)));
            member.Game.Settle();
        }
        Assert.Equal(["", "This crew cannot be donated!"], heard);
        Assert.Equal(0, member.Player.Get<OvMainCharacter>(id).RoomId);
        member.Player.Clock.Move(TimeSpan.FromDays(1));
        Assert.True(member.Player.See(own => own.Ship.GetCharacterbyCharacterId(id)!.IsOwnCrewNotDonated));
    }

    [Fact]
    public void Lent_crew_is_back_and_waits_for_a_post_when_the_player_leaves_the_fleet()
    {
        HomeVisit member = new(shipLevel: 5, prepare: static player =>
        {
            Enlist(player);
            int chosen = player.See(static own =>
                own.All<OvMainCharacter>().First(static one => !one.IsCaptain && one.RoomId != 0).CharacterId);
            Assert.Null(player.Ask("/AllianceService/GiveCharacter", ("characterId", chosen)).Refusal());
        });
        OvCharacter lent = Assert.Single(member.Ask(static () => My.Ship.DonatedOwnedCrew));
        member.Do(static () => AllianceManager.Instance.LeaveAlliance(null));
        member.Game.Settle();
        Assert.Empty(member.Ask(static () => My.Ship.DonatedOwnedCrew));
        Assert.Empty(member.Player.See(static own => own.Ship.DonatedOwnedCrew));
        Assert.Equal(0, member.Ask(() => My.Ship.GetCharacterbyCharacterId(lent.CharacterId)!.RoomId));
    }

    /// <summary>They have been a member for so long; without a number nobody wrote down since when.</summary>
    private static void Enlist(Player player, int? daysAgo = null)
    {
        OvUser user = player.Get<OvUser>();
        user.AllianceId = BorrowedLadders;
        user.AllianceMembership = AllianceMembership.Ensign;
        if (daysAgo is { } days) user.AllianceJoinDate = player.Now.AddDays(-days);
        player.Save(user);
    }

    private void Give(int quantity)
    {
        for (int i = 0; i < quantity; i++) Game.Click("moreButton");
        Game.Click("donateItemConfirmButton");
        Wait();
    }

    private void AssertSameRank(int fleet, AllianceMembership rank)
    {
        foreach (OvUser user in new[] { Visit.Player.Get<OvUser>(), Visit.Ask(static () => My.User) })
            Assert.Equal((fleet, rank), (user.AllianceId, user.AllianceMembership));
    }

    private void AssertSameBalances() => Assert.Equal(
        Visit.Player.See(static own => (own.Get<OvUser>().Credits, own.Ship.TotalMinerals, own.Ship.TotalGas)),
        Visit.Ask(static () =>
            (My.User.Credits, My.Ship.TotalMinerals, My.Ship.TotalGas)));

    [Fact]
    public void Enter_looks_for_a_fleet_and_who_turns_from_the_field_to_a_fleet_gets_there()
    {
        Visit.Do(static () => AllianceSearchMenuPanel.Open());
        Wait();
        TextField field = Game.Named("searchField").Get<TextField>()!;
        Game.Click("searchField");
        field.Value = "borrowed";
        Game.Press(Key.Enter);
        Wait();
        Assert.Equal("Borrowed Ladders", Game.TextOf("AllianceSearchMenuPanel(Clone)/allianceNameText"));
        Game.Click("searchField");
        field.Value = "none of them";
        Game.Click("AllianceMenuSearchResultsSelection(Clone)");
        Wait();
        Assert.Equal("Borrowed Ladders", Game.TextOf("AllianceMenuPanel(Clone)/allianceNameText"));
    }

    private void Wait()
    {
        Game.Run(1);
        Game.Settle();
    }
}
