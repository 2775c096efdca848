using System.Xml.Linq;
using Orvane.Game.Battle.Service;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Rivals;

/// <summary>The made-up captains, on a server that can fight battles.</summary>
public sealed class RivalsTests : IDisposable
{
    /// <summary>With luck of their own, new captains now and then win less than half of thirty battles.</summary>
    private const int Seed = 1;

    private const int MiningLaser = 6;

    private readonly RestartingServer server = new(judge: new BattleJudge(), battleLuck: new(Seed));

    public void Dispose() => server.Dispose();

    [Fact]
    public void Whoever_was_away_reads_how_they_were_attacked_and_can_pay_it_back()
    {
        Player player = Player.AtHome(2, server);
        player.ComeBack();
        player.Change<OvShip>(ship => ship.ImmunityDate = player.Now.AddDays(1));
        player.Clock.Move(TimeSpan.FromDays(5));
        player.ComeBack();
        Assert.Empty(Log(player));
        Assert.Equal((100, 0, 0), Record(player));

        player.Clock.Move(TimeSpan.FromDays(5));
        player.ComeBack();
        OvBattle[] raids = Log(player);
        Assert.InRange(raids.Length, 1, 3);
        Assert.All(raids,
            battle =>
            {
                OvBattle watched = player.Ask("/BattleService/GetBattle2", ("battleId", battle.BattleId)).Battle();
                Assert.Equal((battle.BattleId, battle.WinTrophyResult), (watched.BattleId, watched.WinTrophyResult));
            });
        Assert.Equal((raids.Count(Won), raids.Count(Lost)), (Record(player).Wins, Record(player).Losses));

        while (!Log(player).Any(Lost))
        {
            player.Clock.Move(TimeSpan.FromDays(1));
            player.ComeBack();
        }
        OvBattle defeat = Log(player).First(Lost);
        OvBattle revenge = player.Ask("/BattleService/RevengeBattle6", ("battleId", defeat.BattleId)).Battle();
        Assert.Equal((defeat.AttackingUserId, BattleType.PVPRevenge), (revenge.DefendingUserId, revenge.BattleType));

        static bool Won(OvBattle battle) => battle.OutcomeType == OutcomeType.DefenderWon;
        static bool Lost(OvBattle battle) => battle.OutcomeType == OutcomeType.AttackerWon;
    }

    [Fact]
    public void Attacks_that_a_server_did_not_come_to_before_it_ended_are_fought_the_next_time()
    {
        Player player = Player.AtHome(2, server);
        player.ComeBack();
        player.Clock.Move(TimeSpan.FromDays(5));
        player.Do(static own =>
        {
            // The work that this answer waits for is never done.
            Assert.NotNull(Raids.Then(own, own.Get<OvUser>().LastHeartBeatDate, static _ => new()).Awaited);
            own.Change(user => user.LastHeartBeatDate = user.LastLoginDate = own.Now);
        });
        Assert.Empty(Log(player));
        player.ComeBack();
        int raids = Log(player).Length;
        Assert.InRange(raids, 1, 3);
        player.ComeBack();
        Assert.Equal(raids, Log(player).Length);

        // The store may have set aside what could not be read.
        player.Do(static own =>
        {
            OvBattle lost = own.World.Save(new OvBattle { DefendingUserId = own.Id, OutcomeType = OutcomeType.Waiting });
            own.Save(new Defence { DefenceId = lost.BattleId });
        });
        Assert.Null(player.ComeBack().Refusal());
        Assert.Equal(raids, Log(player).Length);
    }

    [Fact]
    public void Nobody_meets_the_same_ship_twice_in_an_evening_or_at_the_top_only_the_unknown()
    {
        Player player = Player.AtHome(10, server);
        player.Change<OvUser>(static user => user.Trophy = 4800);
        OvBattle[] met = [.. Enumerable.Range(0, 7).Select(_ => player.Search())];
        Assert.Equal(met.Length, met.Select(offer => player.See(own => NeighborShips.Of(own.World,
            People.CaptainOf(own.World, offer.DefendingUserId)!, Encounters.TrainingFor(own)).ShipId)).Distinct().Count());
        Assert.All(met.Take(3), static offer => Assert.True(offer.DefendingOvUser!.Trophy > 3500));
    }

    [Fact]
    public void Whoever_goes_on_losing_stays_with_the_weakest()
    {
        Player player = Player.AtHome(5, server);
        player.Do(static own => own.Save(new Encounters { Place = 2 }));
        for (int battle = 0; battle < 2; battle++) player.Do(static own => Matchmaking.Follow(own, OutcomeType.DefenderWon));
        Assert.Equal(1, player.See(static own => Encounters.Of(own).Place));
    }

    [Theory]
    [InlineData(2, 4)]
    [InlineData(50, 5)]
    public void A_new_hull_soon_meets_ships_of_its_size_however_rarely_its_captain_fights(int place, int least)
    {
        Player player = Player.AtHome(5, server);
        player.Do(own =>
        {
            own.Save(new Encounters { Place = place });
            Matchmaking.Rise(own);
            Assert.InRange(Matchmaking.LevelOf(own.World, Matchmaking.NearestFirst(own).First().Id), least, 10);
        });
    }

    [Fact]
    public void Captains_fly_another_ship_of_their_level_each_month_and_the_best_have_the_best_crew()
    {
        const int Best = 60;
        Player player = Player.AtHome(2, server);
        HashSet<string> ships = [];
        for (int month = 0; month < 3; month++)
        {
            player.Do(own =>
            {
                OvMainShip ship = InspectAnswers.ShipOf(own, Best);
                Assert.Equal((10, 38), (ship.ShipDesign!.ShipLevel, ship.OvMainCharacters.Min(static member => member.Level)));
                Assert.Equal(ship.ShipDesignId, People.Find(own.World, Best)!.ShipDesignId);
                // Like those of players, they are called like their captain, whichever it is.
                Assert.Equal(People.Find(own.World, Best)!.Name, ship.ShipName);
                ships.Add(string.Join(',', ship.OvMainRooms.Select(static room => room.RoomDesignId)));
            });
            player.Clock.Move(TimeSpan.FromDays(31));
        }
        Assert.Equal(3, ships.Count);
    }

    /// <summary>They beat every ship of a lower level than they can handle, half of those at that level, and none above.</summary>
    [Theory]
    [InlineData(1, 2)]
    [InlineData(5, 5)]
    [InlineData(8, 7)]
    [InlineData(10, 11)]
    public void Everybody_soon_wins_about_two_battles_of_three(int shipLevel, int strength)
    {
        const int Battles = 200;
        Player player = Player.AtHome(shipLevel, server);
        int wins = 0;
        for (int i = -Battles; i < Battles; i++)
        {
            bool isWon = player.See(own =>
            {
                OvMainShip ship = InspectAnswers.ShipOf(own, Matchmaking.Find(own));
                int lead = strength - ship.ShipDesign!.ShipLevel - Encounters.Of(own).Training;
                bool isWon = lead > 0 || lead == 0 && i % 2 == 0;
                Matchmaking.Follow(own, isWon ? OutcomeType.AttackerWon : OutcomeType.DefenderWon);
                return isWon;
            });
            if (isWon && i >= 0) wins++;
        }
        Assert.InRange(wins / (double)Battles, 0.6, 0.75);
    }

    [Fact]
    public void Whoever_beats_the_strongest_captains_makes_them_train()
    {
        const int Beginner = 1, Second = 55, Best = 60;
        Player player = Player.AtHome(10, server);
        int[] captains = [Beginner, Second, Best];
        (int Level, int Rooms, int Crew)[] before = [.. captains.Select(Strength)];
        for (int i = 0; i < 20; i++) player.Do(static own => Matchmaking.Follow(own, OutcomeType.AttackerWon));
        (int Level, int Rooms, int Crew)[] after = [.. captains.Select(Strength)];
        Assert.Equal(before[0], after[0]);
        Assert.Equal((9, 10), (before[1].Level, after[1].Level));
        Assert.True(after[2].Rooms > before[2].Rooms && after[2].Crew > before[2].Crew);
        for (int i = 0; i < 10; i++) player.Do(static own => Matchmaking.Follow(own, OutcomeType.DefenderWon));
        Assert.Equal(before, captains.Select(Strength));

        (int, int, int) Strength(int captain)
        {
            XElement seen = player.Ask("/ShipService/InspectShip2", ("userId", captain));
            string hull = (string)seen.Element("Ship")!.Attribute("ShipDesignId")!;
            Assert.Equal(hull, (string?)seen.Element("User")!.Attribute("ShipDesignId"));
            return player.See(own =>
            {
                OvMainShip ship = InspectAnswers.ShipOf(own, captain);
                return (ship.ShipDesign!.ShipLevel, ship.OvMainRooms.Sum(static room => room.Level),
                    ship.OvMainCharacters.Sum(static member => member.Level));
            });
        }
    }

    [Fact]
    public void The_long_battery_of_a_fleet_shoots_for_members_who_are_attacked()
    {
        const int LongBattery = 38, Neighbors = 4;
        Player player = Player.AtHome(5, server);
        player.FoundStarbase("Home");
        player.Do(static own =>
        {
            Orvane.LocalServer.Player starbase = own.World.Player(KeptFleets.StarbaseOf(own.World, own.Get<OvUser>().AllianceId));
            starbase.Save(new OvMainRoom
                { RoomDesignId = LongBattery, ShipId = starbase.Ship.ShipId, ServerRoomStatus = RoomStatus.Normal });
        });
        player.ComeBack();
        player.Clock.Move(TimeSpan.FromDays(5));
        player.ComeBack();
        Assert.Contains(Log(player), static battle => battle.StationRoomDesignIds == $"{LongBattery}");
        player.Change<OvUser>(static user => user.AllianceMembership = AllianceMembership.Candidate);
        Assert.Null(Batteries());
        // Neighbors have some, too, before any player has been at their helm.
        player.Change<OvUser>(static user => (user.AllianceId, user.AllianceMembership) = (Neighbors, AllianceMembership.Ensign));
        Assert.NotNull(Batteries());

        string? Batteries() => player.See(static own => Fighter.Of(own).WithBatteries(own.World).StationRoomDesignIds);
    }

    [Fact]
    public void Starbases_are_raided_while_nobody_is_there_by_members_of_fleets_that_have_one_too()
    {
        Player player = Player.AtHome(5, server);
        player.FoundStarbase("Home");
        int known = 0;
        for (int day = 0; day < 9; day++)
        {
            DateTime seen = player.Now;
            player.Clock.Move(TimeSpan.FromDays(3));
            player.ComeBack();
            List<OvBattle> raids = player.See(Raids);
            Assert.All(raids.Skip(known), raid => Assert.InRange(raid.BattleDate, seen, player.Now));
            known = raids.Count;
        }
        Assert.InRange(known, 3, 9);
        player.Do(static own => Assert.All(Raids(own), raid =>
            Assert.NotEqual(0, KeptFleets.StarbaseOf(own.World, raid.AttackingOvUser!.AllianceId))));

        static List<OvBattle> Raids(LocalServer.Player own) =>
            own.World.Player(KeptFleets.StarbaseOf(own.World, own.Get<OvUser>().AllianceId)).All<Defence>()
                .ConvertAll(raid => own.World.Get<OvBattle>(raid.DefenceId));
    }

    [Fact]
    public void Raids_from_before_a_new_hull_was_finished_find_the_old_one()
    {
        Player player = Player.AtHome(8, server);
        player.ComeBack();
        int old = player.Get<OvShip>().ShipDesignId, hull = old + 1;
        DateTime end = player.See(own =>
        {
            OvShip ship = own.Get<OvShip>();
            (ship.UpgradeShipDesignId, ship.UpgradeStartDate) = (hull, own.Now);
            own.Save(ship);
            return HullWorks.End(own.Get<OvUser>(), ship)!.Value;
        });
        player.Clock.Move(end - player.Now + TimeSpan.FromHours(7));
        player.ComeBack();
        (DateTime Date, int Hull)[] raids = [.. player.See(static own => Battles.LogOf(own).Select(raid =>
            (raid.BattleDate, Battles.Whole(own.World, raid).DefendingOvShip!.ShipDesignId)).ToList())];
        Assert.Equal([false, true], raids.Select(raid => raid.Date < end).Distinct());
        Assert.All(raids, raid => Assert.Equal(raid.Date < end ? old : hull, raid.Hull));
        Assert.Equal(hull, player.Get<OvShip>().ShipDesignId);
    }

    /// <summary>Raids are fought when the player comes back, and by then the guests have gone home.</summary>
    [Fact]
    public void Whoever_is_lent_to_a_ship_or_a_starbase_defends_it_until_their_day_is_over()
    {
        const string Guest = "Somebody Else's Cook";
        Player player = Player.AtHome(5, server);
        player.FoundStarbase("Home");
        // By the end of each third day somebody has raided it.
        DateTime end = Turn.Origin.AddDays((int)(player.Now - Turn.Origin).TotalDays / 3 * 3 + 6);
        player.Clock.Move(end.AddHours(-20) - player.Now);
        player.ComeBack();
        DateTime lent = player.Now;
        player.Do(static own =>
        {
            foreach (LocalServer.Player host in new[] { own, StarbaseOf(own) })
                host.Save(new OvMainCharacter
                {
                    CharacterDesignId = own.All<OvMainCharacter>()[^1].CharacterDesignId, CharacterName = Guest, OwnerShipId = 1,
                    ShipId = host.Ship.ShipId, RoomId = host.Ship.Rooms.First(static room => room.RoomType == RoomType.Council).RoomId,
                    DeploymentDate = own.Now,
                });
        });
        player.Clock.Move(TimeSpan.FromHours(30));
        player.ComeBack();
        player.Do(own => Assert.All(new[] { own, StarbaseOf(own) }, host =>
        {
            OvBattle[] raids = [.. host.All<Defence>().Select(raid => own.World.Get<OvBattle>(raid.DefenceId))
                .Where(raid => raid.BattleDate > lent)];
            Assert.Contains(raids, raid => raid.BattleDate < lent.AddDays(1));
            Assert.All(raids, raid => Assert.Equal(raid.BattleDate < lent.AddDays(1),
                Battles.Whole(own.World, raid).DefendingOvShip!.Characters.Any(static member => member.CharacterName == Guest)));
            Assert.DoesNotContain(host.All<OvMainCharacter>(), static member => member.CharacterName == Guest);
        }));

        static LocalServer.Player StarbaseOf(LocalServer.Player own) =>
            own.World.Player(KeptFleets.StarbaseOf(own.World, own.Get<OvUser>().AllianceId));
    }

    [Fact]
    public void Nobody_comes_in_the_hours_after_a_defeat()
    {
        Player player = Player.AtHome(2, server);
        for (int day = 0; day < 20; day++)
        {
            player.Clock.Move(TimeSpan.FromDays(1));
            player.ComeBack();
        }
        OvBattle[] raids = Log(player);
        foreach (OvBattle defeat in raids.Where(static raid => raid.OutcomeType == OutcomeType.AttackerWon))
            Assert.DoesNotContain(raids, raid =>
                raid.BattleDate > defeat.BattleDate && raid.BattleDate < defeat.BattleEndDate.AddHours(4));
    }

    [Fact]
    public void Raids_count_for_the_month_in_which_they_came()
    {
        Player player = Player.AtHome(8, server);
        DateTime midnight = new DateTime(player.Now.Year, player.Now.Month, 1).AddMonths(1);
        player.Clock.Move(midnight.AddDays(-2) - player.Now);
        player.ComeBack();
        player.Change<OvUser>(static user => user.Trophy = 1500);
        player.Clock.Move(TimeSpan.FromDays(2.5));
        player.ComeBack();
        OvBattle[] raids = [.. Log(player).Where(raid => raid.BattleDate > midnight.AddDays(-1))];
        Assert.Equal([true, false], raids.Select(raid => raid.BattleDate > midnight).Distinct());
        int trophies = 1500 + raids.Where(raid => raid.BattleDate < midnight).Sum(static raid => raid.OutcomeType switch
        {
            OutcomeType.AttackerWon => -raid.WinTrophyResult,
            OutcomeType.DefenderWon => raid.LoseTrophyResult,
            _ => 0,
        });
        Assert.NotEqual(1500, trophies);
        string told = $"your {trophies:N0} trophies";
        Assert.Single(player.All<OvMessage>(), letter => letter.MessageString.Contains(told, StringComparison.Ordinal));
    }

    [Fact]
    public void An_attack_from_before_the_game_got_new_rules_can_be_watched()
    {
        Player player = Player.AtHome(2, server);
        player.ComeBack();
        player.Do(static own => own.World.Save(new Rulebook { RulebookId = 1 }, 0));
        player.Clock.Move(TimeSpan.FromDays(2));
        DateTime since = player.See(static own => Rulebook.Of(own.World).Since);
        player.ComeBack();
        Assert.NotEmpty(Log(player));
        Assert.All(Log(player), raid => Assert.True(raid.BattleEndDate > since));
    }

    /// <summary>Nobody commands in these, so a player does better.</summary>
    [Fact]
    public void New_captains_win_more_of_their_first_ten_battles_than_they_lose()
    {
        List<string> course = [];
        for (int captain = 0; captain < 3; captain++)
        {
            Player player = Player.AtHome(1, server);
            // The tutorial's first lesson.
            player.Ask("/RoomService/BuyRoom2", ("roomDesignId", MiningLaser), ("column", 3), ("row", 5), ("constructionStartDate", ""));
            player.Clock.Move(TimeSpan.FromHours(1));
            for (int i = 0; i < 10; i++)
            {
                OvBattle battle = player.Meet();
                player.Finalise(battle, OutcomeType.Draw, hp: 0);
                course.Add($"{player.Get<OvBattle>(battle.BattleId).OutcomeType} {battle.DefendingOvUser!.Trophy} {battle.DefendingShipName}");
                player.Change<OvShip>(static ship => ship.Hp = 100);
            }
        }
        Assert.True(course.Count(fight => fight.StartsWith("AttackerWon", StringComparison.Ordinal)) >= 16, string.Join('\n', course));
    }

    [Fact]
    public void The_ladder_moves_all_month_and_keeps_its_shape()
    {
        Player player = Player.AtHome(1, server);
        List<int[]> days = [];
        for (int day = 0; day < 30; day++, player.Clock.Move(TimeSpan.FromDays(1)))
        {
            int[] trophies = Trophies();
            Assert.Equal(trophies, Trophies());
            days.Add(trophies);
        }
        // Somebody rises every day, somebody falls, and nobody runs away from the rest.
        for (int day = 1; day < days.Count; day++)
        {
            Assert.Contains(days[day].Zip(days[day - 1]), pair => pair.First > pair.Second);
            Assert.Contains(days[day].Zip(days[day - 1]), pair => pair.First < pair.Second);
        }
        int[] table = player.See(static own => own.World.Tables.All<Captain>().Select(static captain => captain.Trophy).ToArray());
        // A month begins with the loss that players have, too, and ends without it.
        int[] begun = [.. table.Select(static trophies => trophies - Math.Max(0, trophies - 1000) / 4)];
        Assert.All(days, day => Assert.All(day.Zip(table, begun), entry =>
            Assert.InRange(entry.First, entry.Third - 600, entry.Second + 600)));
        Assert.All(days, day => Assert.InRange(day.Sum(), begun.Sum() * 0.97, table.Sum() * 1.03));
        Assert.InRange(days.Min(static day => day.Sum()), begun.Sum() * 0.97, begun.Sum() * 1.06);
        Assert.InRange(days.Max(static day => day.Sum()), table.Sum() * 0.97, table.Sum() * 1.03);

        int[] Trophies() =>
            player.See(static own =>
                own.World.Tables.All<Captain>().Select(captain => People.Find(own.World, captain.CaptainId)!.Trophy).ToArray());
    }

    [Fact]
    public void Fleets_gather_stars_in_the_last_week_of_a_month()
    {
        Player player = Player.AtHome(1, server);
        player.Clock.Move(new DateTime(player.Now.Year, player.Now.Month, 1, 12, 0, 0, DateTimeKind.Utc).AddMonths(1) - player.Now);
        int days = DateTime.DaysInMonth(player.Now.Year, player.Now.Month);
        int last = 0;
        for (int day = 1; day <= days; day++, player.Clock.Move(TimeSpan.FromDays(1)))
        {
            int score = Stars();
            Assert.Equal(score, Stars());
            Assert.True(day > days - 7 ? score > last : score == 0, $"{score} on day {day} after {last}");
            last = score;
        }
        Assert.Equal(0, Stars());

        int Stars() =>
            player.Ask("/AllianceService/ListAlliancesByRanking", ("skip", 0), ("take", 10)).Descendants("Alliance")
                .Sum(static fleet => (int)fleet.Attribute("Score")!);
    }

    private static OvBattle[] Log(Player player) =>
        [.. player.Ask("/BattleService/ListPvPAndLLPvPBattles", ("take", 25), ("skip", 0)).Descendants("Battle")
            .Select(static element => OvObject.Deserialize<OvBattle>(element.ToString())!)];

    private static (int Trophies, int Wins, int Losses) Record(Player player)
    {
        OvUser user = player.Get<OvUser>();
        return (user.Trophy, user.PVPDefenceWins, user.PVPDefenceLosses);
    }
}
