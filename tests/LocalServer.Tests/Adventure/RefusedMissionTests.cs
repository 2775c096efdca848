using System.Xml.Linq;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Adventure;

/// <summary>A captain in front of the stamp office: what they may not do there costs nothing and changes nothing.</summary>
public sealed class RefusedMissionTests
{
    private const int Stamp = 104, DryLicense = 10404, Queue = 10401, Objection = 10402, Comet = 901,
        Vote = 90102, Parking = 603, FirstWay = 60302, Minerals = 3, Letters = 204;
    private const string Gone = "This mission isn't there any more.", Over = "This mission is over. Please start it again.",
        Lost = "The story has gone on without you. Please start the mission again.", Closed = "You can't choose this now.";

    private readonly Player player = Player.AtHome(shipLevel: 3).ReadyFor(Stamp);

    [Theory]
    [InlineData(201, Gone)] // follows this one
    [InlineData(102, Gone)] // done for good
    [InlineData(801, Gone)] // is found, not begun
    [InlineData(951, Gone)] // comes by letter
    [InlineData(7777, Gone)]
    [InlineData(821, "This mission is for members.")]
    [InlineData(611, "Your ship isn't ready for this mission.")]
    [InlineData(702, "Your ship has to be there.")]
    public void A_mission_that_is_not_open_does_not_begin(int mission, string refusal) =>
        player.Expect(refusal, "/MissionService/CreateMission2", ("missionDesignId", mission), ("messageId", 0));

    [Fact]
    public void An_attempt_is_a_fight_that_has_begun_and_a_day_has_only_so_many()
    {
        int looked = Open(Parking);
        XElement again = player.Ask("/MissionService/CreateMission2", ("missionDesignId", Parking), ("messageId", 0));
        Assert.Equal(looked, (int)again.Element("Battle")!.Attribute("BattleId")!);
        Assert.Empty(player.Get<OvUser>().ServerDailyMissionsAttempted);
        Choose(null, looked, FirstWay);
        Assert.Empty(player.Get<OvUser>().ServerDailyMissionsAttempted);
        for (int i = 0; i < 3; i++)
        {
            int opponent = (int)Choose(null, Open(Parking), FirstWay).Element("Battle")!.Attribute("BattleId")!;
            for (int click = 0; click < 2; click++) player.Ask("/BattleService/AcceptBattle4", ("battleId", opponent));
        }
        Assert.Equal(3, player.Get<OvUser>().ServerDailyMissionsAttempted[Parking]);
        player.Expect("You have exceeded the daily limit for attempting this mission.", "/MissionService/CreateMission2",
            ("missionDesignId", Parking), ("messageId", 0));
        player.Clock.Move(TimeSpan.FromDays(1));
        Open(Parking);
    }

    /// <summary>A changed game would look again until its luck suits it.</summary>
    [Fact]
    public void A_fight_goes_by_the_same_luck_until_it_was_fought()
    {
        OvBattle seen = Look();
        Open(Stamp);
        player.Search();
        Assert.Equal(seen.RandomSeed, Look().RandomSeed);
        OvBattle fight = Look();
        player.Ask("/BattleService/AcceptBattle4", ("battleId", fight.BattleId));
        player.Finalise(fight, OutcomeType.DefenderWon, hp: 500);
        Assert.NotEqual(seen.RandomSeed, Look().RandomSeed);

        OvBattle Look() => Choose(null, Open(Parking), FirstWay).Battle();
    }

    /// <summary>Its crew is chosen before the fight, so whoever leaves there has only looked.</summary>
    [Fact]
    public void A_fight_on_foot_goes_by_the_same_luck_until_somebody_was_chosen()
    {
        const int Jump = 10403;
        OvBattle seen = Look();
        player.Finalise(seen, OutcomeType.AttackerRetreated, hp: 0);
        Assert.Equal(OutcomeType.AttackerRetreated, player.Get<OvBattle>(seen.BattleId).OutcomeType);
        Assert.Equal(seen.RandomSeed, Look().RandomSeed);

        OvBattle Look() => Choose(null, Open(Stamp), Jump).Battle();
    }

    [Fact]
    public void A_look_at_the_enemies_is_paid_once_until_they_are_fought()
    {
        const int Jump = 10403;
        player.Save(new OvResearch { ResearchDesignId = Scanning.Research, ResearchState = ResearchState.Completed });
        int ridudiv = player.Get<OvUser>().Credits;
        Assert.Null(player.Ask("/BattleService/ScanBattle", ("battleId", Look().BattleId)).Refusal());
        // The window was closed, and they have met somebody else since.
        player.Search();
        OvBattle seen = Look();
        Assert.True(seen.IsScanned);
        // Two of them could both be won.
        Assert.Single(player.All<OvBattle>(), static battle => battle.OutcomeType == OutcomeType.Playing);
        player.Finalise(seen, OutcomeType.DefenderWon, hp: 0);
        Send(Look());
        // That fight has broken off with the game, so it never was.
        Unread();
        OvBattle fight = Look();
        Assert.True(fight.IsScanned);
        Assert.Equal(ridudiv - Scanning.Price, player.Get<OvUser>().Credits);
        Send(fight);
        player.Finalise(fight, OutcomeType.DefenderWon, hp: 0);
        Assert.False(Look().IsScanned);

        void Send(OvBattle begun) => player.Send("/BattleService/UpdateManualCommands?", begun.BattleId, "<UserCommands/>");

        OvBattle Look() => Choose(null, Open(Stamp), Jump).Battle();
    }

    /// <summary>They may have turned round before the fight, or their game was closed.</summary>
    [Fact]
    public void Luck_that_leads_to_a_fight_keeps_its_word_and_the_attempt_is_the_fight()
    {
        const int Door = 701, Star = 3, Opened = 70102, Fight = 70105;
        player.Change<OvShip>(static ship => ship.DestinationStarSystemId = Star);
        player.Change<OvUser>(static user => user.CompletedMissionDesignIds = [.. user.CompletedMissionDesignIds, Stamp]);
        player.Save(new OvUserStarSystem { UserId = player.Id, StarSystemId = Star, ExplorationPercentage = 100 });
        OvBattle fight = FindFight();
        player.Save(new OvResearch { ResearchDesignId = Scanning.Research, ResearchState = ResearchState.Completed });
        Assert.Null(player.Ask("/BattleService/ScanBattle", ("battleId", fight.BattleId)).Refusal());
        player.Finalise(fight, OutcomeType.DefenderWon, hp: 0);
        OvMainCharacter trainee = player.All<OvMainCharacter>()[0];
        for (int again = 0; again < 9; again++)
        {
            // Whoever left to train somebody finds them as they are now.
            trainee.HpImprovement++;
            player.Save(trainee);
            OvBattle found = Open();
            Assert.Equal((fight.BattleId, OutcomeType.Playing, true), (found.BattleId, found.OutcomeType, found.IsScanned));
            Assert.Equal(trainee.HpImprovement, Array.Find(found.AttackingOvShip!.Characters,
                member => member.CharacterId == trainee.CharacterId)!.HpImprovement);
        }
        Assert.Empty(player.Get<OvUser>().ServerDailyMissionsAttempted);
        player.Send("/BattleService/UpdateManualCommands?", fight.BattleId, "<UserCommands/>");
        Assert.Equal(1, player.Get<OvUser>().ServerDailyMissionsAttempted[Door]);

        // Nobody knows how a fight would have ended that broke off with the game.
        Assert.EndsWith("You can begin it again.", Unread().Last().MessageString);
        Assert.Empty(player.Get<OvUser>().ServerDailyMissionsAttempted);
        Assert.DoesNotContain(player.All<OvBattle>(), battle => battle.BattleId == fight.BattleId);

        // That happens once a day, or nobody would stay to lose.
        player.Send("/BattleService/UpdateManualCommands?", FindFight().BattleId, "<UserCommands/>");
        Assert.EndsWith("so you have retreated.", Unread().Last().MessageString);
        Assert.Equal(1, player.Get<OvUser>().ServerDailyMissionsAttempted[Door]);

        OvBattle FindFight()
        {
            OvBattle found = Open();
            while (found.MissionEventId != Fight) found = Open();
            player.Change<OvUser>(static user => user.DailyMissionsAttemptedString = "");
            return found;
        }

        OvBattle Open()
        {
            player.Change<OvUser>(static user => user.DailyMissionsAttemptedString = "");
            return player.Ask("/MissionService/SelectInstantMission3", ("missionDesignId", Door),
                ("missionEventId", Opened), ("messageId", 0)).Battle();
        }
    }

    [Fact]
    public void What_comes_of_a_choice_nobody_chooses()
    {
        const int VendingMachine = 702, Star = 2, Coffee = 70205;
        player.Change<OvShip>(static ship => ship.DestinationStarSystemId = Star);
        player.Save(new OvUserStarSystem { UserId = player.Id, StarSystemId = Star, ExplorationPercentage = 100 });
        player.Expect(Closed, "/MissionService/SelectInstantMission3", ("missionDesignId", VendingMachine), ("missionEventId", Coffee),
            ("messageId", 0));
        Choose(Closed, Open(VendingMachine), Coffee);
    }

    /// <summary>Their game may have been closed before it could say that the story is over.</summary>
    [Fact]
    public void What_a_story_has_brought_is_the_players_also_if_they_never_saw_its_last_page()
    {
        int crew = player.All<OvMainCharacter>().Count;
        Choose(null, Open(Stamp), DryLicense);
        OvMessage told = Assert.Single(Unread());
        Assert.Equal(crew + 1, player.All<OvMainCharacter>().Count);
        // It is told until a game has shown it.
        Assert.Equal(told.MessageId, Assert.Single(Unread()).MessageId);
        player.Ask("/MessageService/MarkAsRead", ("messageId", told.MessageId));
        Assert.Empty(Unread());
        Assert.Equal(crew + 1, player.All<OvMainCharacter>().Count);
    }

    /// <summary>It can't be played again once there is room.</summary>
    [Fact]
    public void What_a_mission_brings_once_waits_by_letter_where_the_stores_are_full()
    {
        const int Knock = 501, WithHer = 50103, Room = 100;
        Player captain = Player.AtHome(shipLevel: 9).ReadyFor(Knock);
        int capacity = captain.See(static own => own.Ship.MineralCapacity);
        captain.Do(own => own.Receive(new(CurrencyType.Mineral, capacity - Room - own.Ship.TotalMinerals), Rest.Comes));
        int battle = captain.Ask("/MissionService/CreateMission2", ("missionDesignId", Knock), ("messageId", 0)).Battle().BattleId;
        OvBattle told = captain.Expect(null, "/MissionService/SelectEvent3", ("battleId", battle), ("missionEventId", WithHer)).Battle();
        int won = told.AttackerWinMineralsResult;
        captain.Finalise(told, OutcomeType.AttackerWon, hp: 0);
        Assert.Equal(capacity, captain.Minerals());
        Assert.Contains($"mineral:{won - Room}", captain.All<OvMessage>().Last().ActivityArgument.Split('|'));
    }

    [Fact]
    public void A_choice_is_one_of_the_missions_own_and_is_paid_for_and_made_once()
    {
        int battle = Open(Stamp);
        Choose(Lost, battle, 10202);
        OvMainItem stack = player.All<OvMainItem>().Find(item => item.ItemDesignId == Minerals)!;
        stack.Quantity = 499;
        player.Save(stack);
        Choose("Not enough minerals.", battle, DryLicense);
        stack.Quantity = 500;
        player.Save(stack);
        Choose(null, battle, DryLicense);
        Assert.Equal(0, player.All<OvMainItem>().Find(item => item.ItemDesignId == Minerals)?.Quantity ?? 0);
        Choose(Over, battle, DryLicense);
        Choose(Over, battle, Objection);
    }

    [Fact]
    public void What_has_been_chosen_for_good_is_not_offered_again()
    {
        player.Change<OvUser>(static user => user.CompletedMissionEventIds = [Objection]);
        player.Expect(Gone, "/MissionService/CreateMission2", ("missionDesignId", Stamp), ("messageId", 0));
    }

    /// <summary>The game draws, since it tells the story. There is nothing to gain by looking again, or at something else.</summary>
    [Fact]
    public void Luck_takes_one_way_until_it_was_an_attempt()
    {
        const int Tutor = 610, Star = 14, Nobody = 61005, Fight = 61006;
        Player captain = Player.AtHome(shipLevel: 8);
        captain.Change<OvShip>(static ship => ship.DestinationStarSystemId = Star);
        captain.Save(new OvUserStarSystem { UserId = captain.Id, StarSystemId = Star, ExplorationPercentage = 100 });
        int battle = Look();
        int[] ways = [Nobody, Fight];
        int drawn = ways[MissionDraw.Pick([100, 200], battle, attempts: 0, drawsBefore: 0)];
        captain.Expect(Closed, "/MissionService/SelectEvent3", ("battleId", battle), ("missionEventId", ways.Sum() - drawn));
        captain.Search();
        captain.Ask("/BattleService/RejectBattle2", ("battleId", battle));
        Assert.Equal(battle, Look());
        captain.Expect(null, "/MissionService/SelectEvent3", ("battleId", battle), ("missionEventId", drawn));
        Assert.Equal(drawn == Fight, battle == Look());

        int Look() => captain.Ask("/MissionService/CreateMission2", ("missionDesignId", Tutor), ("messageId", 0)).Battle().BattleId;
    }

    [Fact]
    public void A_story_that_is_somebody_elses_does_not_go_on()
    {
        int battle = Open(Parking);
        Player other = Player.AtHome(shipLevel: 3).ReadyFor(Stamp);
        other.Expect(Over, "/MissionService/SelectEvent3", ("battleId", battle), ("missionEventId", FirstWay));
    }

    [Fact]
    public void A_mission_of_the_map_begins_where_it_is_told_and_known()
    {
        const int VendingMachine = 702, Star = 2;
        player.Change<OvShip>(static ship => ship.DestinationStarSystemId = Star);
        player.Expect("You have to explore more of this star system first.", "/MissionService/CreateMission2",
            ("missionDesignId", VendingMachine), ("messageId", 0));
        player.Save(new OvUserStarSystem { UserId = player.Id, StarSystemId = Star, ExplorationPercentage = 100 });
        Open(VendingMachine);
    }

    /// <summary>They would only sell them.</summary>
    [Theory]
    [InlineData(6, 20402, 20404, 3921)]
    [InlineData(7, 20404, 20402, 1641)]
    public void Plans_for_a_hull_are_for_captains_whose_ship_has_not_outgrown_it(int shipLevel, int open, int closed, int find)
    {
        Player captain = Player.AtHome(shipLevel).ReadyFor(Letters);
        int battle = (int)captain.Expect(null, "/MissionService/CreateMission2", ("missionDesignId", Letters), ("messageId", 0))
            .Element("Battle")!.Attribute("BattleId")!;
        captain.Expect(Closed, "/MissionService/SelectEvent3", ("battleId", battle), ("missionEventId", closed));
        XElement begun = captain.Expect(null, "/MissionService/SelectEvent3", ("battleId", battle), ("missionEventId", open));
        Assert.Contains($"item:{find}", (string)begun.Element("Battle")!.Attribute("AttackerWinRewards")!);
    }

    [Fact]
    public void Nobody_votes_after_the_end()
    {
        int battle = Open(Comet);
        Choose(null, battle, Vote);
        player.Clock.Move(new DateTime(2100, 1, 2) - player.Now);
        Choose("This vote has ended.", battle, Vote + 1);
    }

    private int Open(int mission)
    {
        XElement reply = player.Ask("/MissionService/CreateMission2", ("missionDesignId", mission), ("messageId", 0));
        Assert.Null(reply.Refusal());
        return reply.Battle().BattleId;
    }

    private XElement Choose(string? refusal, int battle, int step) =>
        player.Expect(refusal, "/MissionService/SelectEvent3", ("battleId", battle), ("missionEventId", step));

    private IEnumerable<OvMessage> Unread()
    {
        player.Ask("/MessageService/ListImportantMessagesForUser");
        return player.All<OvMessage>().Where(static letter => letter.IsUnread);
    }
}
