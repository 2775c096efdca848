using System.Xml.Linq;
using Orvane.Game;
using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Battle.Service;
using Orvane.Game.Engine.Shared.Extensions;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Social;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Battle;

public sealed class BattleTests
{
    private readonly Player player = Player.AtHome(shipLevel: 3);

    [Fact]
    public void An_offer_holds_two_captains_without_secrets_and_nothing_aboard_twice()
    {
        player.Change<OvUser>(static account => account.Email = "somebody@orvane.example");
        OvBattle battle = player.Search();
        Assert.InRange(battle.RandomSeed, 1, 30_000);
        Assert.NotEqual(battle.AttackingUserId, battle.DefendingUserId);
        Assert.DoesNotContain("somebody@", battle.AttackingUserXml);
        OvBattleShip[] ships = [battle.AttackingOvShip!, battle.DefendingOvShip!];
        Assert.All(ships, ship => Assert.True(ship.Hp > 0 && ship.Rooms.Length > 10 && ship.Characters.Length > 2));
        Distinct(ships.SelectMany(ship => ship.Rooms).Select(room => room.RoomId));
        Distinct(ships.SelectMany(ship => ship.Characters).Select(member => member.CharacterId));
        Distinct(ships.SelectMany(ship => ship.Items).Select(item => item.ItemId));
        // The next search brings somebody else, and leaves one offer alone.
        Assert.NotEqual(battle.DefendingUserId, player.Search().DefendingUserId);
        Assert.Single(player.All<OvBattle>());

        static void Distinct(IEnumerable<int> ids) => Assert.All(ids.CountBy(id => id), entry => Assert.Equal(1, entry.Value));
    }

    [Fact]
    public void New_crew_go_into_battle_with_the_orders_of_their_kind()
    {
        const int GruttTheNeat = 103, SomethingIsBroken = 33, GoThere = 29;
        int hired = 0;
        player.Do(own =>
        {
            OvMainCharacter member = Shipyard.TakeAboard(own, GruttTheNeat);
            hired = member.CharacterId;
            member.RoomId = own.All<OvMainCharacter>().First(static other => other.RoomId != 0).RoomId;
            own.Save(member);
        });
        OvBattleCharacter fighter = player.Search().AttackingOvShip!.OvBattleCharacters.Single(member => member.CharacterId == hired);
        Assert.Contains(fighter.CharacterActions,
            static order => order is { ConditionTypeId: SomethingIsBroken, ActionTypeId: GoThere });
    }

    [Theory]
    [InlineData(0, 0.6)]
    [InlineData(1, 1)]
    [InlineData(300, 1)]
    public void Only_a_new_captains_first_opponent_is_tired(int battles, double hull)
    {
        player.Change<OvUser>(user => user.PVPAttackWins = battles / 2);
        player.Change<OvUser>(user => user.PVPAttackLosses = battles - battles / 2);
        OvBattleShip opponent = player.Search().DefendingOvShip!;
        Assert.Equal(hull, player.See(_ => opponent.Hp * 100 / opponent.MaxHp), 2);
    }

    [Theory]
    [InlineData(TutorialStep.FirstBattleStart, false)]
    [InlineData(TutorialStep.EndAITutorial, true)]
    public void Storms_wait_until_a_captain_has_learned_to_fight(TutorialStep step, bool comeSometimes)
    {
        player.Change<OvUser>(user => user.TutorialStatus = (int)step);
        bool hasStormed = false;
        // One battle of four has one.
        for (int i = 0; i < 40 && !hasStormed; i++)
        {
            player.Clock.Move(TimeSpan.FromSeconds(1));
            OvBattle battle = player.Search();
            hasStormed = player.See(_ => battle.Background!.HazardType != HazardType.None);
        }
        Assert.Equal(comeSometimes, hasStormed);
    }

    [Fact]
    public void Each_storm_comes_as_often_as_the_others()
    {
        const int Days = 2400;
        int[] storms = player.See(static own =>
        {
            Fighter anybody = Fighter.AtHome(own, own.Id);
            return Enumerable.Range(0, Days)
                .Select(day => Battles.Between(own.World, BattleType.PVP, anybody, anybody,
                    count => Almanac.Draw(count, 1, day, count)).Background!)
                .Where(static sky => sky.HazardType != HazardType.None)
                .CountBy(static sky => sky.BackgroundDesignId).Select(static storm => storm.Value).ToArray();
        });
        Assert.Equal(6, storms.Length);
        Assert.All(storms, static times => Assert.InRange(times, Days / 24 * 0.7, Days / 24 * 1.3));
    }

    [Fact]
    public void Whoever_turns_round_finds_the_same_weather_until_the_next_day()
    {
        const int Days = 20;
        OvSystemMarker stray = player.Save(new OvSystemMarker
        {
            MarkerType = MarkerType.NPCShip,
            ShipIds = [291],
            DestinationStarSystemId = 1,
            ExpiryDate = player.Now.AddDays(Days),
        });
        HashSet<int> seen = [];
        for (int day = 0; day < Days; day++, player.Clock.Move(TimeSpan.FromDays(1)))
        {
            int weather = Look();
            Assert.All(Enumerable.Range(0, 5), _ => Assert.Equal(weather, Look()));
            seen.Add(weather);
        }
        Assert.InRange(seen.Count, 3, 8);

        int Look() =>
            player.Ask("/BattleService/CreateBattleFromMarker", ("starSystemMarkerId", stray.StarSystemMarkerId)).Battle().BackgroundId;
    }

    [Fact]
    public void A_battle_is_booked_once_and_survives_a_crash_until_then()
    {
        OvBattle battle = player.Meet();
        player.Send("/BattleService/UpdateManualCommands?", battle.BattleId, "<UserCommands/>");
        OvBattle resumed = OvObject.Deserialize<OvBattle>(player.ComeBack().Element("Battle")!.ToString())!;
        Assert.Equal((battle.BattleId, "<UserCommands/>", battle.AttackingShipXml),
            (resumed.BattleId, resumed.Commands, resumed.AttackingShipXml));
        // An update meanwhile may have brought other rules. It is watched by those by which it ends.
        player.Change<Recording>(static recording => recording.RulebookId = 1, battle.BattleId);

        int minerals = player.Minerals();
        int trophies = player.Get<OvUser>().Trophy;
        int[] experience = [.. player.All<OvMainCharacter>().Select(member => member.Xp)];
        Assert.Null(player.Finalise(battle, OutcomeType.AttackerWon, hp: 900).Refusal());
        // Four percent of what a ship of the other level can store, and a little for the league.
        int loot = battle.AttackerWinMineralsResult + player.See(owner => owner.Get<OvUser>().OvLeague!.MineralReward);
        Assert.Equal((minerals + loot, trophies + battle.WinTrophyResult, 9),
            (player.Minerals(), player.Get<OvUser>().Trophy, player.Get<OvShip>().Hp));
        Assert.Contains(player.All<OvMainCharacter>().Select(member => member.Xp).Zip(experience), pair => pair.First > pair.Second);

        OvUser captain = player.Get<OvUser>();
        Assert.True(captain.IsSame(OvObject.Deserialize<OvUser>(Battles.Portray(captain))!));

        string after = captain.Serialize() + player.Minerals();
        Assert.Null(player.Finalise(battle, OutcomeType.DefenderWon, hp: 0).Refusal());
        Assert.Equal(after, player.Get<OvUser>().Serialize() + player.Minerals());
        Assert.Null(player.ComeBack().Element("Battle"));
        XElement listed = Assert.Single(player.Ask("/BattleService/ListPvPAndLLPvPBattles", ("take", 25), ("skip", 0)).Elements("Battle"));
        Assert.Equal("AttackerWon", (string?)listed.Attribute("OutcomeType"));
        Assert.Equal("<UserCommands/>",
            (string?)player.Ask("/BattleService/GetBattle2", ("battleId", battle.BattleId)).Element("Battle")!.Attribute("Commands"));
    }

    /// <summary>The store has set it aside, and the last copy is older than the fight.</summary>
    [Fact]
    public void A_fight_whose_recording_is_lost_keeps_nobody_out()
    {
        const int Door = 701, FightOnFoot = 70105, Parking = 603;
        player.Meet();
        Lose();
        Assert.Null(player.ComeBack().Refusal());
        Assert.Empty(player.All<OvBattle>());

        player.Save(new OvBattle
        {
            BattleType = BattleType.Mission, OutcomeType = OutcomeType.Playing, MissionDesignId = Door, MissionEventId = FightOnFoot,
        });
        Assert.Null(player.Ask("/UserService/ListAllUserDataFirst").Refusal());
        Assert.Empty(player.All<OvBattle>());

        // A mission that somebody only looks at can be opened again.
        for (int look = 0; look < 2; look++)
        {
            Assert.Null(player.Ask("/MissionService/CreateMission2", ("missionDesignId", Parking), ("messageId", 0)).Refusal());
            Lose();
        }

        void Lose() => player.Do(static own => own.Delete(own.Get<Recording>()));
    }

    [Fact]
    public void The_log_tells_of_a_battle_by_older_rules_but_offers_no_replay()
    {
        using RestartingServer server = new();
        Player captain = Player.AtHome(3, server);
        captain.Finalise(captain.Meet(), OutcomeType.AttackerWon, hp: 900);
        Assert.NotEqual("0", Seed());
        captain.Do(static own =>
        {
            Rulebook rules = Rulebook.Of(own.World);
            rules.Since = own.Now;
            own.World.Save(rules, 0);
        });
        Assert.Equal("0", Seed());

        string? Seed() => (string?)Assert.Single(captain.Ask("/BattleService/ListPvPAndLLPvPBattles", ("take", 25), ("skip", 0))
            .Elements("Battle")).Attribute("RandomSeed");
    }

    [Fact]
    public void Whoever_begins_another_battle_has_lost_the_last_one_but_no_more_than_they_had()
    {
        const int trophies = 4;
        player.Change<OvUser>(static user => user.Trophy = trophies);
        OvBattle left = player.Meet();
        player.Search();
        Assert.Equal((OutcomeType.DefenderWon, trophies - left.LoseTrophyResult),
            (player.Get<OvBattle>(left.BattleId).OutcomeType, player.Get<OvUser>().Trophy));
    }

    [Fact]
    public void Only_the_first_defeats_of_a_day_cost_goods()
    {
        List<bool> costs = [];
        for (int battle = 0; battle < 5; battle++)
        {
            if (battle == 4)
            {
                player.Clock.Move(TimeSpan.FromDays(1));
                player.Play();
            }
            OvBattle met = player.Meet();
            costs.Add(met.AttackerLoseRewards.Length > 0);
            player.Finalise(met, OutcomeType.DefenderWon, hp: 900);
            // One of them was an act of revenge.
            if (battle == 1) player.Change<OvBattle>(static lost => lost.BattleType = BattleType.PVPRevenge, met.BattleId);
        }
        Assert.Equal([true, true, true, false, true], costs);
    }

    [Fact]
    public void Only_the_first_wins_against_captains_on_a_day_bring_ridudiv_and_other_wins_dont_count()
    {
        List<bool> pays = [];
        for (int battle = 0; battle < 7; battle++)
        {
            OvBattle met = player.Meet();
            pays.Add(met.AttackerWinRewards.Any(static reward => reward.resourceType == CurrencyType.Ridudiv));
            player.Finalise(met, OutcomeType.AttackerWon, hp: 900);
            // The first one was a mission, the second one belonged to a challenge, and the third one to the highest league.
            if (battle == 0) player.Change<OvBattle>(static won => won.BattleType = BattleType.Mission, met.BattleId);
            if (battle == 1) player.Change<OvBattle>(static won => won.ChallengeDesignId = 1, met.BattleId);
            if (battle == 2) player.Change<OvBattle>(static won => won.LeagueType = LeagueType.Legendary, met.BattleId);
        }
        Assert.Equal([true, true, true, true, true, true, false], pays);
    }

    [Fact]
    public void Nobody_commands_the_other_ship_or_sends_what_cannot_be_read()
    {
        OvBattle battle = player.Meet();
        string Order(OvBattleShip ship) =>
            $"<UserCommands><Commands><Command Index='1' CommandType='SetPower' Parameter='0' Frame='9' RoomId='{ship.Rooms[0].RoomId}' /></Commands></UserCommands>";
        Assert.Equal("You can't command the other ship.",
            player.Finalise(battle, OutcomeType.AttackerWon, 900, Order(battle.DefendingOvShip!)).Refusal());
        Assert.Contains("damaged", player.Finalise(battle, OutcomeType.AttackerWon, 900, "<UserCommands><Comm").Refusal());
        Assert.Equal(OutcomeType.Playing, player.Get<OvBattle>(battle.BattleId).OutcomeType);
        Assert.Null(player.Finalise(battle, OutcomeType.AttackerWon, 900, Order(battle.AttackingOvShip!)).Refusal());
    }

    [Fact]
    public void Defeats_in_a_row_are_counted_once_each_until_a_win()
    {
        List<int> counted = [];
        OutcomeType[] outcomes = [OutcomeType.DefenderWon, OutcomeType.DefenderWon, OutcomeType.AttackerWon, OutcomeType.DefenderWon];
        foreach (OutcomeType outcome in outcomes)
        {
            OvBattle battle = player.Meet();
            player.Finalise(battle, outcome, hp: 900);
            for (int told = 0; told < 2; told++)
                counted.Add(player.AskRegion("/WebApi/PopupService/SubmitBattleForPopup", battle.BattleId)
                    .GetProperty("ConsecutiveFailCount").GetInt32());
        }
        Assert.Equal([1, 1, 2, 2, 0, 0, 1, 1], counted);
        player.AskRegion("/WebApi/PopupService/AddUserPopupKey", "first");
        Assert.Equal("first,second",
            player.AskRegion("/WebApi/PopupService/AddUserPopupKey", "second").GetProperty("PopupKeys").GetString());
    }

    [Fact]
    public void A_battle_of_the_league_begins_at_once_and_harms_no_ship_at_home()
    {
        using RestartingServer server = new(isRegional: true);
        Player captain = Player.AtHome(3, server);
        double hull = captain.Get<OvShip>().Hp;
        captain.AskRegion("/WebApi/MatchBaseService/JoinGame", 2);
        OvBattle battle = captain.Ask("/WebApi/BattleService/CreateBrawlBattle", ("useScore", 300)).Battle();
        Assert.Equal((OutcomeType.Playing, "300"), (battle.OutcomeType, battle.AdventureXml));
        XElement end = captain.Finalise(battle, OutcomeType.DefenderWon, hp: 0,
            path: "/WebApi/BattleService/FinaliseBrawlBattle?gameTypeInt=2&");
        Assert.Equal((null, battle.AttackingShipId), (end.Refusal(), (int)end.Element("Ship")!.Attribute("ShipId")!));
        Assert.Equal((hull, true), (captain.Get<OvShip>().Hp, captain.Get<OvShip>().ShipId != battle.AttackingShipId));
    }

    [Fact]
    public void Legends_fight_some_battles_a_day_and_even_a_draw_counts()
    {
        Change(user =>
        {
            user.Trophy = 5200;
            user.LeagueType = LeagueType.Legendary;
            user.ServerDailyPVPAttacks = 9;
        });
        OvBattle battle = player.Ask("/BattleService/CreateAndAcceptBattle3").Battle();
        Assert.Equal((LeagueType.Legendary, OutcomeType.Playing), (battle.LeagueType, battle.OutcomeType));
        Assert.Equal("You have fought all legendary battles of today.", player.Ask("/BattleService/CreateAndAcceptBattle3").Refusal());
        player.Finalise(battle, OutcomeType.Draw, hp: 900);
        Assert.InRange(player.Get<OvUser>().Trophy, 5201, 5199 + battle.WinTrophyResult);
    }

    [Fact]
    public void What_a_legend_has_won_can_be_collected_the_next_day_wherever_they_stand()
    {
        Change(static user => (user.Trophy, user.LeagueType) = (5200, LeagueType.Legendary));
        Assert.Equal(0, Win());
        Assert.Equal(1, AfterNight());
        Assert.Equal(1, Win());
        Change(static user => (user.Trophy, user.LeagueType) = (4900, LeagueType.Standard));
        Assert.Equal(0, AfterNight());
        Assert.Equal("points:2",
            player.All<OvMessage>().Last(static letter => letter.ActivityType == ActivityType.Reward).ActivityArgument);

        int Win()
        {
            player.Finalise(player.Ask("/BattleService/CreateAndAcceptBattle3").Battle(), OutcomeType.AttackerWon, hp: 900);
            return player.Get<OvUser>().RewardsCollectableAmount;
        }

        int AfterNight()
        {
            player.Clock.Move(TimeSpan.FromDays(1));
            player.Ask("/UserService/HeartBeat4");
            return player.Get<OvUser>().RewardsCollectableAmount;
        }
    }

    [Fact]
    public void Many_searches_a_day_cost_something_and_an_offer_does_not_wait_for_ever()
    {
        int minerals = player.Minerals();
        player.Search();
        Assert.Equal(minerals, player.Minerals());
        Change(static user => user.ServerTotalBattleSearches = 31);
        OvBattle offer = player.Search();
        Assert.True(player.Minerals() < minerals);
        player.Clock.Move(TimeSpan.FromMinutes(11));
        Assert.Contains("has left", player.Ask("/BattleService/AcceptBattle4", ("battleId", offer.BattleId)).Refusal());
        // The game looks for the next one, which costs as much again.
        player.Ask("/BattleService/RejectBattle2", ("battleId", offer.BattleId));
        Assert.Equal(minerals, player.Minerals());
    }

    [Fact]
    public void A_stray_ship_that_was_beaten_stays_with_its_reward_wherever_it_was_going()
    {
        OvSystemMarker stray = player.Save(new OvSystemMarker
        {
            MarkerType = MarkerType.NPCShip,
            MovementType = MovementType.Wander,
            ShipIds = [291],
            RewardString = "ridudiv:3",
            TravelTimeMultiplier = 100,
            OriginStarSystemId = 1,
            FromStarSystemId = 1,
            NextStarSystemId = 1,
            OriginNextStarSystemId = 2,
            DestinationStarSystemId = 2,
            TravelStartDate = player.Now.AddSeconds(10),
            OriginalStarSystemArrivalDate = player.Now.AddSeconds(70),
            ExpiryDate = player.Now.AddSeconds(30),
        });
        XElement Intercept() => player.Ask("/BattleService/CreateBattleFromMarker", ("starSystemMarkerId", stray.StarSystemMarkerId));
        OvBattle met = Intercept().Battle();
        // Nobody hurries who only looks at it.
        player.Clock.Move(TimeSpan.FromHours(1));
        OvBattle battle = player.Accept(met);
        Assert.NotEmpty(battle.DefendingOvShip!.Characters.SelectMany(member => member.CharacterActions));
        // The game was closed in the middle, and begins anew on another day.
        player.Clock.Move(TimeSpan.FromDays(1));
        player.ComeBack();
        XElement end = player.Finalise(battle, OutcomeType.AttackerWon, hp: 900);
        Assert.Equal($"{player.Now:s}",
            (string?)end.Element("StarSystemMarkers")!.Element("StarSystemMarker")!.Attribute("CompletionDate"));
        Assert.Equal("This ship has left.", Intercept().Refusal());
        player.Clock.Move(TimeSpan.FromHours(5));
        int before = player.Get<OvUser>().Credits;
        Assert.Null(player.Ask("/GalaxyService/CollectMarker2", ("starSystemMarkerId", stray.StarSystemMarkerId)).Refusal());
        Assert.Equal(before + 3, player.Get<OvUser>().Credits);
    }

    [Theory]
    [InlineData(CompletionValueType.Wins, OutcomeType.AttackerWon, 2, 1, 28.0)]
    [InlineData(CompletionValueType.Hp, OutcomeType.AttackerRetreated, 28, 12, 12.0)]
    public void A_fleet_loses_ship_after_ship_and_damage_that_lasts_stays(
        CompletionValueType type, OutcomeType first, int value, int left, double hull)
    {
        BattleVerdict[] verdicts = [new(first, 99, 9, 11.5), new(OutcomeType.AttackerWon, 99, 9, 0)];
        int fights = 0;
        using RestartingServer server = new(judge: new Fixed(() => verdicts[fights++]));
        Player captain = Player.AtHome(3, server);
        OvSystemMarker stray = captain.Save(new OvSystemMarker
        {
            MarkerType = MarkerType.NPCShip,
            ShipIds = [291],
            CompletionValueType = type,
            CompletionOriginalValue = value,
            CompletionValueRemaining = value,
            DestinationStarSystemId = 1,
            ExpiryDate = captain.Now.AddDays(1),
        });
        Fight();
        Assert.Equal((left, false), See());
        Assert.Equal(hull, Fight().DefendingOvShip!.Hp);
        Assert.Equal((0, true), See());

        (int, bool) See() =>
            captain.Get<OvSystemMarker>(stray.StarSystemMarkerId) is var marker
                ? (marker.CompletionValueRemaining, marker.CompletionDate == captain.Now) : default;

        OvBattle Fight()
        {
            XElement met = captain.Ask("/BattleService/CreateBattleFromMarker", ("starSystemMarkerId", stray.StarSystemMarkerId));
            OvBattle battle = captain.Accept(met.Battle());
            Assert.Null(captain.Finalise(battle, OutcomeType.AttackerWon, hp: 900).Refusal());
            return battle;
        }
    }

    [Fact]
    public void Whoever_has_seen_an_opponent_has_paid_for_the_search_and_the_look_also_when_the_game_ends_there()
    {
        player.Change<OvUser>(static user => user.ServerTotalBattleSearches = 100);
        (int Minerals, int Ridudiv) before = Purse();
        OvBattle offer = player.Search();
        player.Ask("/ShipService/ScanShip4", ("inspectedUserId", offer.DefendingUserId), ("battleId", offer.BattleId));
        (int Minerals, int Ridudiv) paid = Purse();
        Assert.True(paid.Minerals < before.Minerals);
        Assert.Equal(before.Ridudiv - Scanning.Price, paid.Ridudiv);
        player.ComeBack();
        Assert.Equal(paid, Purse());

        (int, int) Purse() => (player.Minerals(), player.Get<OvUser>().Credits);
    }

    [Fact]
    public void The_station_behind_a_ship_comes_into_its_battle()
    {
        OvSystemMarker stray = player.Save(new OvSystemMarker
        {
            MarkerType = MarkerType.NPCShip,
            ShipIds = [252],
            DestinationStarSystemId = 1,
            ExpiryDate = player.Now.AddDays(1),
        });
        OvBattle battle = player.Ask("/BattleService/CreateBattleFromMarker", ("starSystemMarkerId", stray.StarSystemMarkerId)).Battle();
        Assert.Equal((77, "38,3802"), (battle.StationShipDesignId, battle.StationRoomDesignIds));
    }

    [Theory]
    [InlineData(OutcomeType.AttackerWon, OutcomeType.DefenderWon)]
    [InlineData(OutcomeType.Draw, OutcomeType.AttackerRetreated)]
    public void What_a_game_tells_of_its_battle_is_only_a_claim(OutcomeType claimed, OutcomeType judged)
    {
        using RestartingServer server = new(judge: new Fixed(() => new(judged, 777, 5.5, 0)));
        Player cheat = Player.AtHome(3, server);
        OvBattle battle = cheat.Meet();
        Assert.Null(cheat.Finalise(battle, claimed, hp: 2100).Refusal());
        OvBattle ended = cheat.Get<OvBattle>(battle.BattleId);
        Assert.Equal((judged, claimed, 777, 5.5),
            (ended.OutcomeType, ended.ClientOutcomeType, ended.BattleEndFrame, cheat.Get<OvShip>().Hp));
    }

    [Fact]
    public void A_captain_who_was_beaten_at_home_has_some_quiet_and_may_take_revenge_once()
    {
        Player other = Player.AtHome(shipLevel: 3);
        OvUser staff = player.Get<OvUser>();
        Assert.Equal("You can't choose this opponent.",
            player.Ask("/BattleService/RevengeBattleById", ("opponentUserId", other.Id)).Refusal());
        staff.UserType = UserType.UserTypeModerator;
        player.Save(staff);
        int minerals = other.Minerals();
        OvBattle battle = player.Accept(player.Ask("/BattleService/RevengeBattleById", ("opponentUserId", other.Id)).Battle());
        // Meanwhile they have put up a sign.
        OvShip home = other.Get<OvShip>();
        DateTime bought = home.ImmunityDate = other.Now.AddDays(1);
        other.Save(home);
        player.Finalise(battle, OutcomeType.AttackerWon, hp: 900);
        Assert.Equal(minerals - battle.DefenderLoseMineralsResult, other.Minerals());
        Assert.Equal(bought, other.Get<OvShip>().ImmunityDate);
        Assert.Contains("just had a battle", player.Ask("/BattleService/RevengeBattleById", ("opponentUserId", other.Id)).Refusal());
        player.Change<OvShip>(ship => ship.ImmunityDate = player.Now.AddDays(1));
        Assert.Single(other.Ask("/BattleService/ListPvPAndLLPvPBattles", ("take", 25), ("skip", 0)).Elements("Battle"));

        OvBattle declined = other.Ask("/BattleService/RevengeBattle6", ("battleId", battle.BattleId)).Battle();
        Assert.Null(other.Ask("/BattleService/RejectBattle2", ("battleId", declined.BattleId)).Refusal());
        OvBattle revenge = other.Ask("/BattleService/RevengeBattle6", ("battleId", battle.BattleId)).Battle();
        Assert.Equal(player.Id, revenge.DefendingUserId);
        other.Accept(revenge);
        // Whoever attacks is no longer protected; whom revenge is taken on still is.
        Assert.Equal((false, true), (other.Get<OvShip>().ImmunityDate > other.Now, player.Get<OvShip>().ImmunityDate > player.Now));
        Assert.Equal("There is nothing to avenge.", other.Ask("/BattleService/RevengeBattle6", ("battleId", battle.BattleId)).Refusal());
    }

    [Fact]
    public void Who_was_attacked_finds_it_in_their_log_however_much_the_attacker_has_fought_since()
    {
        Player other = Player.AtHome(shipLevel: 3);
        player.Change<OvUser>(static staff => staff.UserType = UserType.UserTypeModerator);
        OvBattle attack = player.Accept(player.Ask("/BattleService/RevengeBattleById", ("opponentUserId", other.Id)).Battle());
        player.Finalise(attack, OutcomeType.AttackerWon, hp: 900);
        player.Change<OvBattle>(old => old.BattleEndDate = player.Now.AddDays(-2), attack.BattleId);
        // Missions and attacks don't push each other out, and what was fought today stays.
        int mission = Save(BattleType.Mission, player.Now.AddDays(-2));
        int[] later = [.. Enumerable.Range(0, BattleLog.Kept).Select(_ => Save(BattleType.PVPLocked, player.Now.AddDays(-1)))];
        int today = Save(BattleType.PVPLocked, player.Now);
        player.Meet();
        Assert.Equal([attack.BattleId, mission, .. later[2..], today],
            player.All<OvBattle>().SkipLast(1).Select(static battle => battle.BattleId));
        Assert.Single(other.Ask("/BattleService/ListPvPAndLLPvPBattles", ("take", 25), ("skip", 0)).Elements("Battle"));
        Assert.Null(other.Ask("/BattleService/GetBattle2", ("battleId", attack.BattleId)).Refusal());
        Assert.Null(other.Ask("/BattleService/RevengeBattle6", ("battleId", attack.BattleId)).Refusal());

        int Save(BattleType type, DateTime date) => player.Save(new OvBattle
            { BattleType = type, OutcomeType = OutcomeType.AttackerWon, BattleDate = date, BattleEndDate = date }).BattleId;
    }

    [Fact]
    public void All_days_of_the_highest_league_stand_in_the_log()
    {
        const int Fought = 130;
        for (int i = 0; i < Fought; i++)
            player.Save(new OvBattle { LeagueType = LeagueType.Legendary, OutcomeType = OutcomeType.AttackerWon, BattleDate = player.Now });
        Assert.Equal(Fought,
            player.Ask("/BattleService/ListPvPAndLLPvPBattles", ("take", BattleLog.Longest), ("skip", 0)).Elements("Battle").Count());
    }

    [Fact]
    public void What_raises_the_spoils_is_used_up_only_where_it_brings_something()
    {
        const int Minerals = 3, Bucket = 3871;
        int[] stacks = [.. new[] { Minerals, Bucket }.Select(design => player.Do(own => own.Save(own.StackOf(design)).ItemId))];
        (int capacity, int story) = player.See(static own => (own.Ship.MineralCapacity,
            own.World.Tables.All<MissionDesign>().First(static mission => mission.IsSinglePlay).MissionDesignId));
        Assert.False(IsUsed(player.Ask("/BattleService/CreateFriendlyBattle5", ("friendUserId", Player.AtHome(shipLevel: 3).Id)).Battle(),
            capacity));
        Assert.False(IsUsed(player.Search(), place: 0));
        // All that comes without it has place.
        OvBattle offer = player.Search();
        Assert.False(IsUsed(offer, offer.AttackerWinMineralsResult));
        Assert.True(IsUsed(player.Search(), capacity));
        // What comes once in a captain's life waits for a place.
        offer = player.Search();
        player.Change<OvBattle>(battle => battle.MissionDesignId = story, offer.BattleId);
        Assert.True(IsUsed(offer, place: 0));

        bool IsUsed(OvBattle battle, int place)
        {
            player.Change<OvMainItem>(stack => stack.Quantity = capacity - place, stacks[0]);
            player.Change<OvMainItem>(static stack => stack.Quantity = 1, stacks[1]);
            bool isRaised = player.Ask("/BattleService/AcceptBattle4", ("battleId", battle.BattleId), ("itemDesignId", Bucket)).Battle()
                .AttackerWinMineralsResult > battle.AttackerWinMineralsResult;
            Assert.Equal(isRaised ? 0 : 1, player.Get<OvMainItem>(stacks[1]).Quantity);
            return isRaised;
        }
    }

    [Theory]
    [InlineData("/BattleService/RevengeBattleById", "opponentUserId", true)]
    [InlineData("/BattleService/CreateFriendlyBattle5", "friendUserId", false)]
    public void Players_who_are_attacked_while_they_play_see_it_at_once(string path, string opponent, bool isSerious)
    {
        OvUser staff = player.Get<OvUser>();
        staff.UserType = UserType.UserTypeModerator;
        player.Save(staff);
        Player other = Player.AtHome(shipLevel: 3);
        Bench game = other.PlayAboard();
        game.Do(static () => PusherManager.Instance.SetupPusher());
        game.Await(() => game.Ask(() => PusherManager.Instance.IsSubscribed(ChannelNames.OfUser(other.Id))));
        OvBattle battle = player.Accept(player.Ask(path, (opponent, other.Id)).Battle());
        player.Finalise(battle, OutcomeType.AttackerWon, hp: 900);

        game.Await(() => game.Ask(static () => BattleManager.Instance.pvpBattles.Count) == 1);
        game.Await(() => game.Ask(static () => MessageManager.Instance.inboxMessageDict.Values.Any(static letter => letter.IsReward)));
        Assert.Equal((isSerious, isSerious),
            game.Ask(static () => (BattleManager.Instance.pvpBattles[0].CanBeRevenged, My.Ship.ImmunityDate > My.Now)));
        Assert.Equal(isSerious ? 1 : 0, game.Ask(static () => BattleManager.Instance.CountUnseenStarlogBattles()));
        // What its captain has begun for sport stays in their log, also after the next start.
        Assert.Equal(isSerious ? ["PVP", "PVP"] : ["PVPLocked", "Friendly"], new[] { player, other }.Select(static captain =>
            (string?)captain.Ask("/BattleService/ListPvPAndLLPvPBattles", ("take", 25), ("skip", 0))
                .Elements("Battle").Single().Attribute("BattleType")));
    }

    [Fact]
    public void Players_who_are_beaten_while_they_play_hear_what_is_left_in_their_stores()
    {
        const int Loot = 50;
        int before = player.Minerals();
        player.Do(static own => LocalServer.Booking.Defend(own,
            new() { BattleId = 9, OutcomeType = OutcomeType.AttackerWon, DefenderLoseMineralsResult = Loot }, true));
        Assert.Contains(player.Ask("/UserService/ListChanges", ("since", 0), ("known", 0)).Elements("Item"),
            record => (string?)record.Attribute("ItemDesignId") == "3" && (int?)record.Attribute("Quantity") == before - Loot);
    }

    [Fact]
    public void After_several_attacks_the_log_tells_what_they_really_took_and_brought()
    {
        const int Minerals = 3, Held = 70, Trophies = 15;
        player.Change<OvUser>(static user => user.Trophy = Trophies);
        player.Change<OvMainItem>(static stack => stack.Quantity = Held,
            player.All<OvMainItem>().Find(static stack => stack.ItemDesignId == Minerals)!.ItemId);
        // All that come during an absence find the same ship.
        OvUser captain = player.Get<OvUser>();
        OvBattle[] attacks =
        [
            .. new[] { OutcomeType.AttackerWon, OutcomeType.AttackerWon, OutcomeType.DefenderWon, OutcomeType.DefenderWon }
                .Select((outcome, i) => new OvBattle
                {
                    BattleId = 900 + i, BattleType = BattleType.PVP, OutcomeType = outcome, BattleDate = player.Now,
                    BattleEndDate = player.Now,
                    DefendingUserId = captain.Id, DefendingUserXml = captain.Serialize(), WinTrophyResult = 12, LoseTrophyResult = 8,
                    DefenderLoseRewardsString = "mineral:50|gas:0", DefenderWinRewardsString = "mineral:999999|gas:0",
                }),
        ];
        player.Do(own => Array.ForEach(attacks, attack => LocalServer.Booking.Defend(own, attack, true)));

        ILookup<OutcomeType, OvBattle> told = player.Ask("/BattleService/ListPvPAndLLPvPBattles", ("take", 25), ("skip", 0))
            .Elements("Battle").Select(static told => OvObject.Deserialize<OvBattle>(told.ToString())!)
            .ToLookup(static battle => battle.OutcomeType);
        Assert.Equal((Held, Trophies), (told[OutcomeType.AttackerWon].Sum(static battle => battle.DefenderLoseMineralsResult),
            told[OutcomeType.AttackerWon].Sum(static battle => battle.WinTrophyResult)));
        Assert.Equal(player.Minerals(), told[OutcomeType.DefenderWon].Sum(static battle => battle.DefenderWinMineralsResult));
    }

    [Theory]
    [InlineData(OutcomeType.DefenderWon)]
    [InlineData(OutcomeType.AttackerRetreated)]
    public void Who_is_still_there_when_the_attacker_has_gone_has_fended_them_off(OutcomeType outcome)
    {
        int before = player.Get<OvUser>().PVPDefenceWins;
        player.Do(own => LocalServer.Booking.Defend(own, new() { BattleId = own.Id, OutcomeType = outcome }, true));
        Assert.Equal(before + 1, player.Get<OvUser>().PVPDefenceWins);
    }

    [Fact]
    public void Charges_and_modules_that_a_battle_has_used_up_are_missing_at_home()
    {
        const int Tripwire = 2311, Tripped = 2411;
        BattleVerdict verdict = new(OutcomeType.AttackerWon, 777, 5.5, 0);
        using RestartingServer server = new(judge: new Fixed(() => verdict));
        Player captain = Player.AtHome(3, server);
        OvMainItem trap = captain.Save(new OvMainItem { ItemDesignId = Tripwire, Quantity = 2, ShipId = captain.Get<OvShip>().ShipId });
        OvMainRoom room = captain.All<OvMainRoom>()[0];
        room.CapacityUsed = 5;
        room.ModuleItemIds = [trap.ItemId];
        captain.Save(room);
        verdict = verdict with
        {
            UsedItems = new Dictionary<int, int> { [trap.ItemId] = 1 },
            UsedCharges = new Dictionary<int, int> { [room.RoomId] = 3 },
            SpentModules = [(room.RoomId, trap.ItemId)],
        };
        Assert.Null(captain.Finalise(captain.Meet(), OutcomeType.AttackerWon, 900).Refusal());
        room = captain.Get<OvMainRoom>(room.RoomId);
        Assert.Equal((2, Tripped, 1),
            (room.CapacityUsed, captain.Get<OvMainItem>(room.ModuleItemIds[0]).ItemDesignId,
                captain.Get<OvMainItem>(trap.ItemId).Quantity));
    }

    [Fact]
    public void After_the_first_mission_the_captain_can_rise_also_if_they_were_not_at_their_post()
    {
        Player pupil = Player.AtHome();
        pupil.Change<OvUser>(static user => user.CompletedMissionDesignIds = [MissionOffers.BootCamp]);
        Assert.Equal((1, 0), Captain());
        pupil.ComeBack();
        Assert.Equal((1, 90), Captain());

        (int, int) Captain() => pupil.See(static own => own.All<OvMainCharacter>().Find(static member => member.IsCaptain) is { } captain
            ? (captain.Level, captain.Xp) : default);
    }

    [Fact]
    public void Crew_who_fall_in_a_battle_that_is_won_learn_half_as_much_and_forget_nothing()
    {
        const int Known = 200, Read = 100_000;
        BattleVerdict verdict = new(OutcomeType.AttackerWon, 777, 5.5, 0);
        using RestartingServer server = new(judge: new Fixed(() => verdict));
        Player captain = Player.AtHome(3, server);
        OvMainCharacter[] crew = [.. captain.All<OvMainCharacter>().Where(static member => member.RoomId != 0).Take(3)];
        foreach (OvMainCharacter member in crew) captain.Change<OvMainCharacter>(static one => one.Xp = Known, member.CharacterId);
        captain.Change<OvMainCharacter>(static reader => reader.Xp = Read, crew[2].CharacterId);
        verdict = verdict with { Fallen = new HashSet<int> { crew[0].CharacterId } };
        OvBattle battle = captain.Meet();
        captain.Finalise(battle, OutcomeType.AttackerWon, 900);
        Assert.Equal([Known + battle.AttackerWinXPResult / 2, Known + battle.AttackerWinXPResult, Read],
            crew.Select(member => captain.Get<OvMainCharacter>(member.CharacterId).Xp));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    [InlineData(10_000)]
    public void The_victory_the_stores_and_the_log_tell_of_the_same_spoils(int place)
    {
        using RestartingServer server = new(judge: new Fixed(static () => new(OutcomeType.AttackerWon, 777, 5.5, 0)));
        Player captain = Player.AtHome(5, server);
        captain.Change<OvUser>(user => user.VipExpiryDate = captain.Now.AddDays(1));
        captain.Do(own =>
        {
            own.Receive(new(CurrencyType.Mineral, 10_000_000), Rest.Lost);
            if (place > 0) own.Pay(new(CurrencyType.Mineral, place));
        });
        Bench game = captain.PlayAboard();
        OvBattle battle = captain.Meet();
        int told = game.Ask(() => BattleGain.Won(battle, OutcomeType.AttackerWon)
            .Where(static gain => gain.Picture == new OvResourceGroup(CurrencyType.Mineral, 1).GetSpriteForReward())
            .Sum(static gain => gain.Quantity + gain.Bonus + gain.ForMembers));
        int before = captain.See(static own => own.Ship.TotalMinerals);
        captain.Finalise(battle, OutcomeType.AttackerWon, 900);
        int came = captain.See(static own => own.Ship.TotalMinerals) - before;
        Assert.True(place == 0 ? came == 0 : came > 0);
        Assert.Equal((came, came), (told, captain.Get<OvBattle>(battle.BattleId).AttackerWinMineralsResult));
    }

    [Fact]
    public void Regular_guests_of_the_bank_learn_as_much_more_as_their_card_says()
    {
        player.Change<OvUser>(static user => user.PurchaseRewardPoints = 2500);
        int more = player.See(static own => own.Membership!.XPBonusPercentage);
        OvBattle battle = player.Search();
        int usual = battle.AttackerBaseWinRewards.First(static spoil => spoil.resourceType == CurrencyType.XP).quantity;
        Assert.Equal((12, usual * 112 / 100), (more, battle.AttackerWinXPResult));
    }

    [Fact]
    public void Research_finds_a_part_of_the_spent_ammunition_again()
    {
        const int TwoTenths = 1502;
        BattleVerdict verdict = new(OutcomeType.AttackerWon, 777, 5.5, 0);
        using RestartingServer server = new(judge: new Fixed(() => verdict));
        Player captain = Player.AtHome(5, server);
        captain.Save(new OvResearch { ResearchDesignId = TwoTenths, ResearchState = ResearchState.Completed });
        (int shells, int design) = captain.See(static owner =>
            owner.Ship.OvMainItems.Where(static item => item.ItemDesign!.ItemType == ItemType.Missile)
            .Select(static item => (item.ItemId, item.ItemDesignId)).First());
        captain.Change<OvMainItem>(static stack => stack.Quantity = 8, shells);
        verdict = verdict with { UsedItems = new Dictionary<int, int> { [shells] = 8 } };
        captain.Finalise(captain.Meet(), OutcomeType.AttackerWon, 900);
        Assert.Equal($"{design}x2", Assert.Single(captain.All<OvMainRoom>(), static room => room.SalvageString != "").SalvageString);

        captain.Ask("/RoomService/CollectAllResources", ("itemType", ItemType.Gas), ("collectDate", captain.Now));
        Assert.Equal(0, captain.Get<OvMainItem>(shells).Quantity);
        captain.Ask("/RoomService/CollectAllResources", ("itemType", ItemType.Missile), ("collectDate", captain.Now));
        Assert.Equal(2, captain.Get<OvMainItem>(shells).Quantity);
        Assert.DoesNotContain(captain.All<OvMainRoom>(), static room => room.SalvageString != "");
    }

    [Fact]
    public void A_battle_that_nobody_could_fight_is_not_offered_and_costs_nothing()
    {
        // Nobody else may meet this ship.
        using RestartingServer server = new();
        Player captain = Player.AtHome(3, server);
        OvMainRoom room = captain.All<OvMainRoom>()[0];
        room.RoomDesignId = 999_999;
        captain.Save(room);
        int searches = captain.Get<OvUser>().ServerTotalBattleSearches;
        Assert.StartsWith("Nobody can fight", captain.Ask("/BattleService/CreateBattle8").Refusal());
        Assert.Equal((0, searches), (captain.All<OvBattle>().Count, captain.Get<OvUser>().ServerTotalBattleSearches));
    }

    [Fact]
    public void Nobody_has_taken_while_captains_were_away_what_they_are_welcomed_with()
    {
        const int ShareOfStores = 20;
        using RestartingServer server = new(judge: new Fixed(static () => new(OutcomeType.AttackerWon, 777, 5.5, 0)));
        Player captain = Player.AtHome(3, server);
        captain.ComeBack();
        captain.Do(static own => own.Pay(new(CurrencyType.Mineral, own.Ship.TotalMinerals)));
        captain.Clock.Move(TimeSpan.FromDays(1));
        captain.ComeBack();
        Assert.NotEqual(0, captain.Get<OvUser>().PVPDefenceLosses);
        (int capacity, int minerals) = captain.See(static own => (own.Ship.MineralCapacity, own.Ship.TotalMinerals));
        Assert.Equal(capacity / ShareOfStores, minerals);
    }

    /// <summary>Nobody commands there, so how well the captain fights elsewhere tells nothing.</summary>
    [Fact]
    public void Who_loses_while_away_is_attacked_by_weaker_captains_from_then_on()
    {
        using RestartingServer server = new(judge: new Fixed(static () => new(OutcomeType.AttackerWon, 777, 5.5, 0)));
        Player captain = Player.AtHome(8, server);
        captain.ComeBack();
        for (int day = 0; day < 8; day++)
        {
            captain.Clock.Move(TimeSpan.FromDays(1));
            captain.ComeBack();
        }
        int[] levels = captain.See(static own => Battles.LogOf(own).Select(battle => Matchmaking.LevelOf(own.World, battle.AttackingUserId))
            .Reverse().ToArray());
        Assert.True(levels.Take(3).Average() > levels.TakeLast(3).Average() + 1, string.Join(' ', levels));
    }

    private void Change(Action<OvUser> change)
    {
        OvUser user = player.Get<OvUser>();
        user.UpdateDate = player.Now;
        change(user);
        player.Save(user);
    }

    private sealed class Fixed(Func<BattleVerdict> verdict) : IBattleJudge
    {
        public BattleVerdict Judge(OvBattle battle) => verdict();

        public IReadOnlyList<OvObject> StateAt(OvBattle battle, int frame) => [];
    }
}
