using System.Text.Json;
using System.Xml.Linq;
using Orvane.Game.Battle.Service;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Items;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;
using Player = Orvane.Headless.Player;
using Rest = Orvane.LocalServer.Rest;

namespace Orvane.ServerTests.Regional.League;

public sealed class LeagueTests : IDisposable
{
    private const string Services = "/WebApi/LeagueService/", Matches = "/WebApi/MatchBaseService/", Brawl = "/WebApi/BrawlService/";
    private const int Diamond = 61, Ladder = 1, Points = 2;

    private readonly RestartingServer server = new(isRegional: true);
    private readonly Player captain;

    public LeagueTests()
    {
        captain = Player.AtHome(4, server);
        captain.See(static player => player.Receive(new(CurrencyType.Item, 50, Diamond), Rest.Comes));
    }

    public void Dispose() => server.Dispose();

    [Theory]
    [InlineData(Matches + "GetMatchInfo", "Die lange Leiter")]
    [InlineData("/WebApi/StarPartyService/GetStarPartyInfo", "Lampenfisch")]
    public void Games_and_parties_have_names_in_the_player_s_language(string page, string name)
    {
        captain.Ask("/UserService/UpdateUserLanguageKey", ("languageKey", "de"));
        Assert.Contains(name, $"{Ask(page)}");
    }

    [Fact]
    public void Whoever_joins_pays_once_and_gets_arcs_which_diamonds_buy_too()
    {
        int ridudiv = captain.Get<OvUser>().Credits;
        Assert.Equal((1, 0, 0),
            (Number(Ask(Matches + "GetMatchInfo"), "IsOpen"), Number(Ask(Matches + "GetMatchInfo"), "LeagueGameJoinState"),
                Number(Ask(Matches + "GetMatchInfo"), "ElectricArc")));
        Assert.Equal(20, Number(Ask(Matches + "JoinGame", Ladder), "ElectricArc"));
        Assert.Equal(20, Number(Ask(Matches + "JoinGame", Ladder), "ElectricArc"));
        Assert.Equal((ridudiv - 20, 1), (captain.Get<OvUser>().Credits, Number(Ask(Matches + "GetMatchInfo"), "LeagueGameJoinState")));
        Assert.Equal((50, 26),
            (Number(Ask(Services + "BuyElectricArc", 2), "StarDiamond") + 2, Number(Ask(Services + "GetCurrencyInfo"), "ElectricArc")));
        Assert.Equal("Not enough Star Diamond.", Ask(Services + "BuyElectricArc", 49).GetProperty("errorMessage").GetString());
        Assert.Equal(31, Number(Ask(Services + "LoginGetChallengePoint"), "ElectricArc"));
        Assert.Equal(31, Number(Ask(Services + "LoginGetChallengePoint"), "ElectricArc"));
    }

    [Fact]
    public void A_win_in_an_arena_takes_it_brings_its_first_reward_and_honor_at_once_and_by_the_hour()
    {
        Ask(Matches + "JoinGame", Ladder);
        // No hour is full now.
        captain.Clock.Move(TimeSpan.FromMinutes(5));
        JsonElement last = Arenas()[^1];
        int arena = Number(last, "Ranking");
        OvBattle battle = Fight(Number(last, "UserId"));
        Assert.Equal(BattleType.NewLeague, battle.BattleType);
        Player other = Player.AtHome(3, server);
        other.Clock.Move(captain.Now - other.Now);
        other.AskRegion(Matches + "JoinGame", Ladder);
        Assert.Equal((1, "Somebody is fighting for this arena. Please let them finish."),
            (Number(Arenas()[^1], "BattleState"), Challenge(other, Number(last, "UserId")).Refusal()));
        captain.Finalise(battle, OutcomeType.AttackerWon, hp: 900, path: "/WebApi/BattleService/FinaliseLeagueBattle?gameTypeInt=1&");

        Assert.Equal((captain.Id, arena), (Number(Arenas()[^1], "UserId"), Number(Ask(Services + "GetUserInfo"), "NewRanking")));
        Assert.Equal([arena],
            Ask(Services + "GetWinAchievementReward", $"{arena},1").GetProperty("successIds").EnumerateArray()
                .Select(static id => id.GetInt32()));
        Assert.Equal(51, captain.All<OvMainItem>().Find(static item => item.ItemDesignId == Diamond)!.Quantity);
        Assert.Equal("This arena is yours already.", Challenge(captain, captain.Id).Refusal());
        Assert.Equal(1, Honor());
        captain.Clock.Move(TimeSpan.FromHours(2));
        Assert.Equal(3, Honor());
        captain.Clock.Move(TimeSpan.FromDays(30));
        Ask(Matches + "GetMatchInfo");
        Assert.Contains(captain.All<OvMessage>(), static letter => letter.MessageString.Contains("season is over"));
        Assert.NotEqual(captain.Id, Number(Arenas()[^1], "UserId"));
        JsonElement celebrated = Ask(Services + "GetUserLeagueInfo", captain.Now.Month - 1)
            .GetProperty("winAchievementInfo").GetProperty("InfoList")[0];
        Assert.Equal((arena, 2), (Number(celebrated, "Ranking"), Number(celebrated, "State")));

        int Honor() => Ask(Services + "GetBattleArea").GetProperty("SelfHonorPointList")[arena - 1].GetInt32();
    }

    /// <summary>A game that was started anew has asked for the league before it ends its last battle.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_fight_counts_for_the_season_in_which_it_was_begun_and_wins_no_place_in_the_next_one(bool isSettled)
    {
        captain.Clock.Move(new DateTime(captain.Now.Year, captain.Now.Month, 1).AddMonths(1).AddMinutes(-20) - captain.Now);
        int season = captain.See(static own => LeagueSeason.Now(own.World));
        Ask(Matches + "JoinGame", Ladder);
        JsonElement last = Arenas()[^1];
        OvBattle battle = Fight(Number(last, "UserId"));
        captain.Clock.Move(TimeSpan.FromMinutes(20));
        if (isSettled) Ask(Matches + "GetMatchInfo");
        captain.Finalise(battle, OutcomeType.AttackerWon, hp: 900, path: "/WebApi/BattleService/FinaliseLeagueBattle?gameTypeInt=1&");
        Assert.DoesNotContain(Arenas(), arena => Number(arena, "UserId") == captain.Id);
        Assert.Equal(1, captain.See(own =>
            Orvane.LocalServer.Ladder.Honors(own.World, season)[Number(last, "Ranking")].Single(best => best.UserId == own.Id).Honor));
        Ask(Matches + "GetMatchInfo");
        Assert.Single(captain.All<OvMessage>(), static letter => letter.MessageString.Contains("My Season"));
    }

    [Fact]
    public void Points_are_lost_in_the_season_in_which_they_were_put_up()
    {
        captain.Clock.Move(new DateTime(captain.Now.Year, captain.Now.Month, 1).AddMonths(1).AddMinutes(-1) - captain.Now);
        Ask(Matches + "JoinGame", Points);
        OvBattle battle = captain.Ask("/WebApi/BattleService/CreateBrawlBattle", ("useScore", 300)).Battle();
        captain.Clock.Move(TimeSpan.FromMinutes(2));
        captain.Finalise(battle, OutcomeType.DefenderWon, hp: 0, path: "/WebApi/BattleService/FinaliseBrawlBattle?gameTypeInt=2&");
        Assert.Equal(700, captain.Get<Campaign>().Score);
    }

    [Fact]
    public void Whoever_loses_an_arena_while_they_are_away_reads_who_has_it_now()
    {
        Ask(Matches + "JoinGame", Ladder);
        Player other = Player.AtHome(3, server);
        other.Clock.Move(captain.Now - other.Now);
        other.AskRegion(Matches + "JoinGame", Ladder);
        int arena = Number(Arenas()[^1], "Ranking");
        other.HoldArena(arena, TimeSpan.FromHours(1));
        captain.Finalise(Fight(other.Id), OutcomeType.AttackerWon, hp: 900,
            path: "/WebApi/BattleService/FinaliseLeagueBattle?gameTypeInt=1&");
        Assert.Contains(other.All<OvMessage>(),
            letter => letter.IsUnread
                && letter.MessageString == $"{captain.Get<OvUser>().Name} has won arena {arena} from you. You can win it back.");
    }

    [Fact]
    public void The_neighbor_who_wins_an_arena_from_a_player_holds_it_then()
    {
        const int Best = 1;
        using RestartingServer fighting = new(isRegional: true, judge: new BattleJudge());
        Player holder = Player.AtHome(3, fighting);
        holder.HoldArena(Best, TimeSpan.Zero);
        holder.ComeBack();
        holder.Clock.Move(TimeSpan.FromHours(20));
        holder.ComeBack();
        DateTime loss = Assert.Single(holder.All<ArenaStay>()).End;
        string winner = holder.See(own => People.Find(own.World, Orvane.LocalServer.Ladder.CaptainAt(own.World, Best, loss))!.Name);
        Assert.Contains(holder.All<OvMessage>(), letter => letter.MessageString.StartsWith($"{winner} has won arena {Best} from you."));
    }

    /// <summary>Neighbors who came before that player are made up for when the holder is back.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_has_met_another_player_in_their_arena_reads_of_nobody_who_had_won_it_before(bool isLost)
    {
        const int Best = 1;
        using RestartingServer fighting = new(isRegional: true, judge: new BattleJudge());
        Player holder = Player.AtHome(3, fighting), other = Player.AtHome(3, fighting);
        holder.HoldArena(Best, TimeSpan.Zero);
        holder.ComeBack();
        holder.Clock.Move(TimeSpan.FromHours(20));
        other.Clock.Move(holder.Now - other.Now);
        other.Do(own =>
        {
            if (isLost) Orvane.LocalServer.Ladder.TakeArena(own, Best);
            else Orvane.LocalServer.Ladder.Begin(own, Best);
        });
        holder.ComeBack();
        Assert.Equal(isLost ? [$"{other.Get<OvUser>().Name} has won arena {Best} from you. You can win it back."] : [],
            holder.All<OvMessage>().Select(static letter => letter.MessageString).Where(static text => text.Contains("has won arena")));
    }

    [Fact]
    public void What_wasn_t_fetched_comes_with_the_end_of_the_season_which_can_still_be_looked_at_in_january()
    {
        const int Arena = 3, FirstWin = 6;
        captain.Clock.Move(new DateTime(captain.Now.Year, 12, 20) - captain.Now);
        Ask(Matches + "JoinGame", Ladder);
        captain.Change<Campaign>(static campaign =>
        {
            campaign.AttackCount = 1;
            campaign.WonArenaIds = [Arena];
        });
        captain.Clock.Move(TimeSpan.FromDays(20));
        Ask(Matches + "GetMatchInfo");
        Ask(Matches + "GetMatchInfo");
        Assert.Equal($"item:{Diamond}x{FirstWin}",
            Assert.Single(captain.All<OvMessage>(), static letter => letter.MessageString.Contains("My Season")).ActivityArgument);
        JsonElement december = Ask(Services + "GetUserLeagueInfo", 12).GetProperty("leagueAllInfo");
        Assert.Equal(1, Number(december.GetProperty("UserInfo"), "AttackCount"));
    }

    [Fact]
    public void Crew_of_the_league_has_roles_and_takes_ready_made_orders()
    {
        captain.Save(new OvResearch { ResearchDesignId = ItemUsage.OrdersResearch, ResearchState = ResearchState.Completed });
        Ask(Matches + "JoinGame", Ladder);
        int member = (int)captain.Ask("/WebApi/ShipService/GetShipByUserId", ("userId", captain.Id), ("gameTypeInt", Ladder))
            .Descendants("Character").First().Attribute("CharacterId")!;
        JsonElement orders = Ask("/WebApi/CreateUserAndAI/GetBeginnerAI").GetProperty("BeginnerAIList").EnumerateArray()
            .First(static offer => Number(offer, "TargetType") == 1 && Number(offer, "Lv") == 2);
        Assert.Null(captain.Ask("/WebApi/CreateUserAndAI/UseBeginnerAI", ("argument", member),
            ("beginnerAIId", Number(orders, "BeginnerAIId"))).Refusal());
        Assert.Equal(0, Number(Ask("/WebApi/CharacterService/UpdateTagFlags", $"{member}&tagFlags=1"), "errorCode"));
    }

    [Fact]
    public void Rockets_of_the_league_wear_the_looks_that_their_captain_owns()
    {
        const int Nutcracker = 2011, Fireworks = 3, Ribbons = 301;
        Ask(Matches + "JoinGame", Ladder);
        captain.Save(new UserSkin { UserId = captain.Id, SkinSetId = Fireworks });
        int rockets = captain.See(static own =>
        {
            Orvane.LocalServer.Player there = own.In(Ladder);
            return there.Save(new OvMainItem { ItemDesignId = Nutcracker, Quantity = 1, ShipId = there.Ship.ShipId }).ItemId;
        });
        Assert.Null(captain.Ask("/UserService/SetSkin3", ("skinType", SkinType.MissileSkin), ("id", rockets), ("skinSetId", Fireworks),
            ("skinId", Ribbons)).Refusal());
        Assert.Equal(Ribbons, captain.See(own => own.In(Ladder).Get<OvMainItem>(rockets).SkinId));
    }

    [Fact]
    public void The_recommended_ship_waits_as_it_was_left_and_a_new_copy_has_the_season_s_supplies()
    {
        const int Recommended = 101, FirstGift = 1321, NextGift = 1621;
        captain.Clock.Move(new DateTime(captain.Now.Year, captain.Now.Month, 1).AddMonths(1).AddDays(7) - captain.Now);
        Ask(Matches + "JoinGame", Ladder);
        OfLeague("GetShipByUserId");
        Assert.Contains(FirstGift, ThingsOf(OfLeague("UseSaveIndex", Recommended)));
        int ship = ShipOf(OfLeague("UseSaveIndex", Recommended));
        OfLeague("UseSaveIndex", 1);
        // What a new day brings reaches the ships that wait, too.
        captain.Clock.Move(TimeSpan.FromDays(1));
        Assert.Contains(NextGift, ThingsOf(OfLeague("GetShipByUserId")));
        XElement waited = OfLeague("UseSaveIndex", Recommended);
        Assert.Equal(ship, ShipOf(waited));
        Assert.Contains(NextGift, ThingsOf(waited));
        OfLeague("UseSaveIndex", 1);
        captain.Clock.Move(TimeSpan.FromDays(31));
        Assert.NotEqual(ship, ShipOf(OfLeague("UseSaveIndex", Recommended)));

        XElement OfLeague(string path, int index = 0) => captain.Ask("/WebApi/ShipService/" + path, ("userId", captain.Id),
            ("saveIndex", index), ("gameTypeInt", Ladder));
        static int ShipOf(XElement reply) => (int)reply.DescendantsAndSelf("Ship").First().Attribute("ShipId")!;
        static IEnumerable<int> ThingsOf(XElement reply) =>
            reply.Descendants("Item").Select(static item => (int)item.Attribute("ItemDesignId")!);
    }

    [Fact]
    public void A_hull_that_was_paid_for_is_there_though_the_layout_in_whose_yard_it_lay_is_gone()
    {
        Ask(Matches + "JoinGame", Ladder);
        int hull = captain.See(static own =>
        {
            Orvane.LocalServer.Player aboard = own.In(Ladder);
            OvShip ship = aboard.Get<OvShip>();
            int next = own.World.Tables.All<ShipDesign>().First(goal => goal.RequiredShipDesignId == ship.ShipDesignId).ShipDesignId;
            (ship.UpgradeShipDesignId, ship.UpgradeStartDate) = (next, own.Now);
            aboard.Save(ship);
            return next;
        });
        captain.Ask("/WebApi/ShipService/UseSaveIndex", ("saveIndex", 2), ("gameTypeInt", Ladder));
        Assert.DoesNotContain(hull, Unlocked());
        captain.Ask("/WebApi/ShipService/CopyShipFromSaveIndex", ("fromSaveIndex", 2), ("toSaveIndex", 1), ("gameTypeInt", Ladder));
        Assert.Contains(hull, Unlocked());

        IEnumerable<int> Unlocked() =>
            captain.See(static own => own.Get<OvUser>().UnlockedShipDesigns.ConvertAll(static design => design.ShipDesignId));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_letter_names_the_rooms_without_a_place_only_when_the_ship_at_home_has_a_new_hull(bool isInLeague)
    {
        const int Wreath = 401;
        captain.Do(own =>
        {
            Orvane.LocalServer.Player aboard = isInLeague ? own.In(Ladder) : own;
            OvShip ship = aboard.Get<OvShip>();
            ship.UpgradeShipDesignId = Wreath;
            NewHull.Finish(aboard, ship);
            Assert.Contains(aboard.All<OvMainRoom>(), static room => room.ServerRoomStatus == RoomStatus.Inventory);
        });
        Assert.Equal(!isInLeague, captain.All<OvMessage>().Exists(static letter =>
            letter.MessageString.StartsWith("Your new hull has no place for: ", StringComparison.Ordinal)));
    }

    [Fact]
    public void The_league_takes_the_same_ships_and_fights_of_neighbors_as_of_players()
    {
        captain.Clock.Move(new DateTime(captain.Now.Year, captain.Now.Month, 1).AddMonths(1).AddHours(12) - captain.Now);
        Assert.Empty(Ranks());
        for (int hour = 0; hour < 72; hour += 6)
        {
            Assert.All(Arenas(), arena =>
            {
                Assert.True(Number(arena, "ShipLevel") >= 3);
                Assert.Equal(Number(arena, "Ranking"),
                    captain.See(own => Orvane.LocalServer.Ladder.HomeOf(own.World, Number(arena, "UserId"))));
            });
            captain.Clock.Move(TimeSpan.FromHours(6));
        }
        Assert.Equal(10, Ranks().Length);
        // However often the captain has lost.
        captain.Do(static own => own.In(Points).Save(new Encounters { Place = 1 }));
        Ask(Matches + "JoinGame", Points);
        int opponent = captain.Ask("/WebApi/BattleService/CreateBrawlBattle", ("useScore", 500)).Battle().DefendingUserId;
        Assert.NotEqual(0, captain.See(own => Orvane.LocalServer.Ladder.HomeOf(own.World, opponent)));

        JsonElement[] Ranks() => [.. Ask(Brawl + "GetRank").GetProperty("UserList").EnumerateArray()];
    }

    [Fact]
    public void Nobody_pays_for_another_arena_than_the_one_whose_price_they_read()
    {
        Ask(Matches + "JoinGame", Ladder);
        JsonElement last = Arenas()[^1];
        Assert.Equal("This captain doesn't hold the arena any more.", captain.Ask("/WebApi/BattleService/CreateLeagueBattle",
            ("targetUserId", Number(last, "UserId")), ("ranking", Number(last, "Ranking") - 1), ("gameTypeInt", Ladder)).Refusal());
    }

    [Fact]
    public void An_arena_tells_the_level_of_the_ship_that_defends_it_whatever_was_built_at_home_since()
    {
        Ask(Matches + "JoinGame", Ladder);
        captain.Ask("/WebApi/ShipService/GetShipByUserId", ("userId", captain.Id), ("gameTypeInt", Ladder));
        captain.HoldArena(Number(Arenas()[^1], "Ranking"), TimeSpan.Zero);
        captain.Do(static own =>
        {
            OvShip ship = own.Get<OvShip>();
            ship.ShipDesignId = own.World.Tables.All<ShipDesign>().First(static hull => hull.ShipLevel == 7).ShipDesignId;
            own.Save(ship);
            own.Change(user => user.ShipDesignId = ship.ShipDesignId);
        });
        Assert.Equal((captain.Id, 4), (Number(Arenas()[^1], "UserId"), Number(Arenas()[^1], "ShipLevel")));
    }

    [Fact]
    public void The_last_hour_of_a_season_brings_honor_too()
    {
        captain.Clock.Move(new DateTime(captain.Now.Year, captain.Now.Month, 1).AddMonths(1).AddMinutes(-10) - captain.Now);
        captain.HoldArena(5, TimeSpan.Zero);
        int season = captain.See(static own => LeagueSeason.Now(own.World));
        captain.Clock.Move(TimeSpan.FromMinutes(20));
        Assert.Equal(3, captain.See(own =>
            Orvane.LocalServer.Ladder.Honors(own.World, season)[5].Single(best => best.UserId == own.Id).Honor));
    }

    [Fact]
    public void An_arena_is_kept_for_two_days_and_whoever_stays_away_longer_reads_why_it_is_gone()
    {
        captain.HoldArena(5, TimeSpan.Zero);
        Visit(TimeSpan.Zero);
        Assert.Equal(5, Visit(TimeSpan.FromHours(47)));
        Assert.Equal(11, Visit(TimeSpan.FromHours(49)));
        Visit(TimeSpan.FromHours(1));
        Assert.True(Assert.Single(captain.All<OvMessage>(), static letter => letter.MessageString.Contains("arena 5")).IsUnread);

        int Visit(TimeSpan later)
        {
            captain.Clock.Move(later);
            return Number(Ask(Services + "GetUserInfo"), "NewRanking");
        }
    }

    /// <summary>A defeat takes no more than there is.</summary>
    [Theory]
    [InlineData(OutcomeType.AttackerWon, 700)]
    [InlineData(OutcomeType.DefenderWon, 0)]
    public void Whoever_has_fewer_points_than_the_stake_fights_for_all_of_it(OutcomeType outcome, int score)
    {
        Ask(Matches + "JoinGame", Points);
        captain.Do(static own =>
        {
            Campaign campaign = Campaigns.Of(own, ChinaLeagueGameType.BrawlGame);
            campaign.Score = 200;
            own.Save(campaign);
        });
        OvBattle battle = captain.Ask("/WebApi/BattleService/CreateBrawlBattle", ("useScore", 500)).Battle();
        captain.Finalise(battle, outcome, hp: 0, path: "/WebApi/BattleService/FinaliseBrawlBattle?gameTypeInt=2&");
        Assert.Equal(score, Number(Ask(Brawl + "GetUserInfo").GetProperty("UserInfo"), "BrawlScore"));
    }

    [Fact]
    public void Points_rise_and_fall_with_the_stake_and_can_be_bought_back()
    {
        Assert.Equal("You haven't joined this game of the league yet.",
            captain.Ask("/WebApi/BattleService/CreateBrawlBattle", ("useScore", 500)).Refusal());
        Ask(Matches + "JoinGame", Points);
        Ask(Services + "BuyElectricArc", 5);
        Assert.Equal("Nobody fights for that.", captain.Ask("/WebApi/BattleService/CreateBrawlBattle", ("useScore", 5000)).Refusal());
        foreach ((OutcomeType outcome, int score) in new[]
        {
            (OutcomeType.AttackerWon, 1500),
            (OutcomeType.DefenderWon, 1000),
            (OutcomeType.DefenderWon, 500),
            (OutcomeType.DefenderWon, 0),
        })
        {
            OvBattle battle = captain.Ask("/WebApi/BattleService/CreateBrawlBattle", ("useScore", 500)).Battle();
            captain.Finalise(battle, outcome, hp: 0, path: "/WebApi/BattleService/FinaliseBrawlBattle?gameTypeInt=2&");
            Assert.Equal(score, Number(Ask(Brawl + "GetUserInfo").GetProperty("UserInfo"), "BrawlScore"));
        }
        // The day's sum also counts what the log has forgotten.
        captain.Do(static own => Battles.Withdraw(own, own.All<OvBattle>()[0]));
        Assert.Equal((3, -1000),
            (Ask(Brawl + "GetScoreChangeRecord").GetProperty("Records").GetArrayLength(),
                Number(Ask(Brawl + "GetScoreChangeRecord").GetProperty("DaylyScoreRecords")[0], "Score")));
        Assert.Equal(500, Number(Ask(Brawl + "Reborn").GetProperty("UserInfo"), "BrawlScore"));
        Assert.Equal("You still have points.", Ask(Brawl + "Reborn").GetProperty("errorMessage").GetString());

        // A fifth fight leads into the ranks. Whoever wins no prize there hears of their place, too.
        captain.Finalise(captain.Ask("/WebApi/BattleService/CreateBrawlBattle", ("useScore", 500)).Battle(), OutcomeType.DefenderWon, hp: 0,
            path: "/WebApi/BattleService/FinaliseBrawlBattle?gameTypeInt=2&");
        // Games go from day to day, so those without a fight have a sum, too. Days are told no longer than their battles.
        foreach ((int days, int told) in new[] { (3, 4), (97, 1) })
        {
            captain.Clock.Move(TimeSpan.FromDays(days));
            Assert.Equal(told, Ask(Brawl + "GetScoreChangeRecord").GetProperty("DaylyScoreRecords").GetArrayLength());
        }
        Ask(Matches + "GetMatchInfo");
        Assert.Single(captain.All<OvMessage>(), static letter => letter.MessageString.Contains("you have come in at place"));
    }

    [Fact]
    public void Copies_of_things_serve_the_ship_in_the_league_but_win_nothing()
    {
        const int Parcel = 3711, NameTag = 3731, Book = 3801;
        int own = captain.Get<OvShip>().ShipId;
        foreach (int design in new[] { Parcel, NameTag, Book })
            captain.Save(new OvMainItem { ItemDesignId = design, Quantity = 1, ShipId = own });
        Ask(Matches + "JoinGame", Ladder);
        XElement ship = captain.Ask("/WebApi/ShipService/GetShipByUserId", ("userId", captain.Id), ("gameTypeInt", Ladder));
        int member = IdOf(ship.Descendants("Character").First(), "CharacterId");
        captain.Expect("This is only of use aboard your own ship.", "/ItemService/ActivateItem3",
            ("itemId", ItemOf(Parcel)), ("targetId", 0));
        Assert.Equal((null, null), (captain.Ask("/ItemService/ActivateItem3", ("itemId", ItemOf(Book)), ("targetId", member)).Refusal(),
            captain.Ask("/ItemService/ActivateRenameItem", ("itemId", ItemOf(NameTag)), ("characterId", member), ("newName", "Rung Holder"))
                .Refusal()));

        int ItemOf(int design) =>
            IdOf(ship.Descendants("Item").First(item => item.Attribute("ItemDesignId")?.Value == $"{design}"), "ItemId");
        static int IdOf(XElement record, string name) => (int)record.Attribute(name)!;
    }

    /// <summary>Called off, each copy would pay back half of the price, too.</summary>
    [Fact]
    public void A_lesson_goes_on_at_home_alone_and_the_copy_has_what_was_learned_until_then()
    {
        const int Lesson = 1, Duration = 900, Learned = 600;
        OvMainCharacter pupil = captain.All<OvMainCharacter>()[0];
        captain.Change<OvMainCharacter>(member =>
        {
            (member.TrainingDesignId, member.TrainingEndDate) = (Lesson, captain.Now.AddSeconds(Duration - Learned));
            member.TrainingData = [new(TrainingStat.Hp, Learned - 1), new(TrainingStat.Hp, Learned + 100)];
        }, pupil.CharacterId);
        Ask(Matches + "JoinGame", Ladder);
        captain.Do(own =>
        {
            OvMainCharacter copy = own.In(Ladder).All<OvMainCharacter>()[0];
            Assert.Equal((0, pupil.HpImprovement + 1), (copy.TrainingDesignId, copy.HpImprovement));
            Assert.Equal(Lesson, own.Get<OvMainCharacter>(pupil.CharacterId).TrainingDesignId);
        });
    }

    [Fact]
    public void Whoever_is_still_to_come_out_of_a_merge_at_home_needs_no_hurry_in_the_league()
    {
        int newcomer = captain.All<OvMainCharacter>()[0].CharacterId;
        captain.Change<OvMainCharacter>(member => member.AvailableDate = captain.Now.AddDays(1), newcomer);
        captain.Do(own =>
        {
            Assert.All(own.In(Ladder).All<OvMainCharacter>(), static copy => Assert.True(copy.IsAvailable));
            Assert.False(own.Get<OvMainCharacter>(newcomer).IsAvailable);
        });
    }

    /// <summary>The purse at home pays for it. A copy of the pupil has learned the same, once.</summary>
    [Fact]
    public void A_lesson_in_the_league_counts_for_tasks_and_its_copies_dont()
    {
        const int Lesson = 1, Gym = 18;
        Ask(Matches + "JoinGame", Ladder);
        int pupil = captain.See(static own =>
        {
            Orvane.LocalServer.Player aboard = own.In(Ladder);
            OvMainCharacter member = aboard.All<OvMainCharacter>()[0];
            OvMainRoom gym = new() { RoomDesignId = Gym, ShipId = member.ShipId, ServerRoomStatus = RoomStatus.Normal };
            (member.RoomId, member.TrainingDesignId, member.TrainingEndDate) = (aboard.Save(gym).RoomId, Lesson, own.Now);
            return aboard.Save(member).CharacterId;
        });
        captain.Ask("/WebApi/ShipService/CopyShipFromSaveIndex", ("fromSaveIndex", 1), ("toSaveIndex", 2), ("gameTypeInt", Ladder));
        Assert.Equal(0, DeedsToday(captain, ObjectiveType.Train));
        Assert.Null(captain.Ask("/TrainingService/FinishTraining", ("characterId", pupil)).Refusal());
        Assert.Equal(1, DeedsToday(captain, ObjectiveType.Train));
    }

    /// <summary>The album has prizes at home, and there nobody would be missing for it.</summary>
    [Fact]
    public void Whoever_comes_aboard_in_the_league_isn_t_in_the_album()
    {
        const int Stranger = 152;
        captain.Do(static own => Shipyard.TakeAboard(own.In(Ladder), Stranger));
        Assert.DoesNotContain(Stranger, captain.Get<OvUser>().UnlockedCharacterDesignIds);
    }

    [Fact]
    public void The_ship_in_the_league_shows_the_purse_at_home()
    {
        Look();
        captain.See(static player => player.Receive(new(CurrencyType.Mineral, 7), Rest.Comes));
        Assert.Equal(captain.Minerals(),
            (int?)Look().Descendants("Item").Single(static item => (int)item.Attribute("ItemDesignId")! == 3).Attribute("Quantity"));

        XElement Look() => captain.Ask("/WebApi/ShipService/GetShipByUserId", ("userId", captain.Id), ("gameTypeInt", Ladder));
    }

    [Fact]
    public void The_shop_sells_each_player_what_it_has_in_stock()
    {
        // A full locker at home stands in nobody's way.
        captain.See(static player => player.Receive(new(CurrencyType.Item, 500, 3711), Rest.Comes));
        JsonElement bought = Ask(Services + "BuyLeagueItem", 5);
        Assert.Equal((26, 2), (Number(bought, "CurrencyQuantity"), Number(bought.GetProperty("StoreItemInfo"), "Stock")));
        Assert.Equal("Not enough Star Diamond.", Ask(Services + "BuyLeagueItem", 3).GetProperty("errorMessage").GetString());
        Assert.Equal(2, Number(Ask(Services + "GetLeagueStoreItems").GetProperty("StoreItemList")[4], "Stock"));
    }

    [Fact]
    public void Made_up_captains_move_on_the_same_ladder_for_everybody()
    {
        Player other = Player.AtHome(3, server);
        string[] holders = Holders();
        Assert.Equal(holders,
            other.AskRegion(Services + "GetBattleArea", 0).GetProperty("RankList").EnumerateArray()
                .Select(static arena => arena.GetProperty("UserName").GetString()));
        Assert.Equal(holders.Length, holders.Distinct().Count());
        captain.Clock.Move(TimeSpan.FromHours(12));
        Assert.NotEqual(holders, Holders());

        string[] Holders() => [.. Arenas().Select(static arena => arena.GetProperty("UserName").GetString()!)];
    }

    [Fact]
    public void Crew_of_the_leagues_ship_is_lent_to_the_fleet_and_guests_stay_aboard_at_home()
    {
        Player lender = Player.AtHome(5, server);
        Player other = Player.AtHome(5, server);
        other.See(static player => player.Receive(new(CurrencyType.Ridudiv, 2000), Rest.Comes));
        Assert.Null(other.Found("Wet Paint").Refusal());
        Assert.Null(lender.Ask("/AllianceService/JoinAlliance", ("allianceId", other.Get<OvUser>().AllianceId)).Refusal());
        lender.Ask("/UserService/HeartBeat4");
        OvMainCharacter guest = other.All<OvMainCharacter>()[0].Copy();
        guest.CharacterId = 0;
        guest.CharacterName = "A Guest";
        guest.DeploymentDate = lender.Now;
        guest.ShipId = lender.Get<OvShip>().ShipId;
        guest.RoomId = lender.All<OvMainCharacter>()[0].RoomId;
        lender.Save(guest);

        XElement[] crew = [.. lender.Ask("/WebApi/ShipService/GetShipByUserId", ("userId", lender.Id), ("gameTypeInt", Ladder))
            .Descendants("Character")];
        Assert.Equal(lender.All<OvMainCharacter>().Count - 1, crew.Length);
        Assert.DoesNotContain(crew, static member => (string?)member.Attribute("CharacterName") == "A Guest");
        int lent = (int)crew[1].Attribute("CharacterId")!;
        Assert.Null(lender.Ask("/AllianceService/GiveCharacter", ("characterId", lent)).Refusal());
        Assert.Equal(1, DeedsToday(lender, ObjectiveType.DonateCrew));
        int atHome = lender.All<OvMainCharacter>()
            .Find(member => member.CharacterName == (string)crew[1].Attribute("CharacterName")!)!.CharacterId;
        Assert.Equal(Away(), LendAgain());
        Assert.Equal("This crew member is somewhere else by now.", Borrow(lender));
        Assert.Null(Borrow(other));
        Assert.Null(other.Ask("/WebApi/AllianceService/BorrowCharacter", ("characterId", lent), ("gameTypeInt", Ladder)).Refusal());
        Assert.Equal(2, other.Get<OvUser>().CrewReceived);

        // Whoever leaves the fleet has none of its people aboard any more, also not on a ship that they have put away.
        other.Ask("/WebApi/ShipService/UseSaveIndex", ("userId", other.Id), ("saveIndex", 2), ("gameTypeInt", Ladder));
        Assert.Equal(2, Guests());
        Assert.Null(other.Ask("/AllianceService/LeaveAlliance").Refusal());
        Assert.Equal(0, Guests());

        // Another ship takes the place of the one that they went from.
        lender.Ask("/WebApi/ShipService/UseSaveIndex", ("userId", lender.Id), ("saveIndex", 2), ("gameTypeInt", Ladder));
        lender.Ask("/WebApi/ShipService/CopyShipFromSaveIndex", ("fromSaveIndex", 2), ("toSaveIndex", 1), ("gameTypeInt", Ladder));
        Assert.Equal(Away(), LendAgain());
        lender.Clock.Move(TimeSpan.FromDays(1));
        Assert.Null(LendAgain());

        string Away() => $"{(string?)crew[1].Attribute("CharacterName")} is away for the fleet already, from your other ship.";
        string? LendAgain() => lender.Ask("/AllianceService/GiveCharacter", ("characterId", atHome)).Refusal();
        int Guests() => other.See(static own =>
            own.OnAllShips.Sum(static aboard => aboard.All<OvMainCharacter>().Count(static member => member.IsBorrowedCrew)));

        string? Borrow(Player player) => player.Ask("/AllianceService/BorrowCharacter", ("characterId", lent)).Refusal();
    }

    [Fact]
    public void Whoever_comes_back_to_the_league_s_ship_is_not_looked_for_at_home()
    {
        string name = captain.Do(static own =>
        {
            Orvane.LocalServer.Player aboard = own.In(Ladder);
            OvMainCharacter lent = aboard.All<OvMainCharacter>()[1];
            (lent.RoomId, lent.DeploymentDate) = (0, own.Now);
            aboard.Save(lent);
            return lent.CharacterName;
        });
        captain.Clock.Move(TimeSpan.FromDays(1));
        captain.Ask("/WebApi/ShipService/GetShipByUserId", ("userId", captain.Id), ("gameTypeInt", Ladder));
        Assert.Contains(captain.All<OvMessage>(), letter =>
            letter.MessageString == $"Back from the fleet and waiting beside the shop of your ship in the league: {name}.");
    }

    [Fact]
    public void A_captain_s_new_name_stands_on_their_ships_in_the_league_too()
    {
        captain.Do(static own => own.In(Ladder));
        Assert.Null(captain.Ask("/WebApi/UserService/ChangeUserName", ("userName", "Quill")).Refusal());
        Assert.Equal(["Quill", "Quill"],
            captain.See(static own => own.OnAllShips.Select(static aboard => aboard.Get<OvShip>().ShipName).ToArray()));
    }

    [Fact]
    public void An_empty_ship_neither_attacks_nor_defends()
    {
        Ask(Matches + "JoinGame", Ladder);
        captain.Ask("/WebApi/ShipService/ClearShip", ("userId", captain.Id), ("saveIndex", 1), ("gameTypeInt", Ladder));
        int arcs = Number(Ask(Services + "GetUserInfo"), "ElectricArc");
        Assert.Equal("Your ship needs a reactor or somebody aboard before it can fight.",
            Challenge(captain, Number(Arenas()[^1], "UserId")).Refusal());
        Assert.Equal(arcs, Number(Ask(Services + "GetUserInfo"), "ElectricArc"));
        Player visitor = Player.AtHome(4, server);
        int home = captain.Get<OvShip>().ShipId;
        Assert.Equal(home, Met());
        // It can be attacked as soon as there is something to aim at.
        Place(RoomType.Lift);
        Assert.NotNull(Challenge(captain, Number(Arenas()[^1], "UserId")).Refusal());
        Assert.NotEqual(home, Met());
        // Guns need power, and nobody beside them.
        Place(RoomType.Reactor);
        Assert.Null(Challenge(captain, Number(Arenas()[^1], "UserId")).Refusal());

        int Met() => (int)visitor.Ask("/WebApi/ShipService/GetShipByUserId", ("userId", captain.Id), ("gameTypeInt", Ladder))
            .Descendants("Ship").First().Attribute("ShipId")!;

        void Place(RoomType kind) => captain.Do(own =>
        {
            Orvane.LocalServer.Player aboard = own.In(Ladder);
            OvMainRoom model = Find(own), room = Find(aboard);
            (room.ServerRoomStatus, room.Row, room.Column) = (RoomStatus.Normal, model.Row, model.Column);
            aboard.Save(room);

            OvMainRoom Find(Orvane.LocalServer.Player owner) => owner.All<OvMainRoom>().First(room => room.RoomType == kind);
        });
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_ship_goes_into_each_fight_full_and_the_rooms_that_the_league_sends_have_orders(bool isAttacked)
    {
        const int DayOfShield = 13, Nutcracker = 2011;
        captain.Clock.Move(new DateTime(captain.Now.Year, captain.Now.Month, 1).AddMonths(1).AddDays(DayOfShield - 1) - captain.Now);
        captain.Save(new OvMainItem { ItemDesignId = Nutcracker, ShipId = captain.Get<OvShip>().ShipId });
        Ask(Matches + "JoinGame", Ladder);
        captain.Ask("/WebApi/ShipService/GetShipByUserId", ("userId", captain.Id), ("gameTypeInt", Ladder));
        if (isAttacked)
        {
            Player other = Player.AtHome(4, server);
            other.Do(own => Fighter.AtHome(own.In(Ladder), captain.Id));
        }
        else Fight(Number(Arenas()[^1], "UserId"));
        Assert.True(captain.See(static own => own.In(Ladder).StackOf(Nutcracker).Quantity) > 0);
        Assert.NotEmpty(captain.See(static own => own.In(Ladder).All<OvMainRoom>())
            .Single(static room => room.ServerRoomStatus == RoomStatus.Inventory).RoomActions);
    }

    [Fact]
    public void A_larger_ship_gets_other_supplies_but_what_has_come_stays_what_it_was()
    {
        captain.Clock.Move(new DateTime(captain.Now.Year, captain.Now.Month, 1).AddMonths(1).AddDays(2) - captain.Now);
        Ask(Matches + "JoinGame", Ladder);
        captain.Ask("/WebApi/ShipService/GetShipByUserId", ("userId", captain.Id), ("gameTypeInt", Ladder));
        string[] before = Days();
        captain.Do(static own =>
        {
            Orvane.LocalServer.Player aboard = own.In(Ladder);
            OvShip ship = aboard.Get<OvShip>();
            ship.ShipDesignId = own.World.Tables.All<ShipDesign>().First(static hull => hull.ShipLevel == 7).ShipDesignId;
            aboard.Save(ship);
        });
        string[] after = Days();
        Assert.Equal(before[2], after[2]);
        Assert.NotEqual(before[3], after[3]);

        string[] Days() => [.. captain.Ask(Services + "GetDailySuppliesSetting").Descendants("DailySuppliesSetting")
            .Select(static day => string.Concat(day.Elements("Items").Concat(day.Elements("Characters"))))];
    }

    private static int DeedsToday(Player player, ObjectiveType deed) =>
        player.See(own => Diary.Count(own, deed, own.Now, own.Now.AddDays(1)));

    private static XElement Challenge(Player player, int holder) =>
        player.Ask("/WebApi/BattleService/CreateLeagueBattle", ("targetUserId", holder), ("gameTypeInt", Ladder));

    private static int Number(JsonElement reply, string name) => reply.GetProperty(name).GetInt32();

    private JsonElement Ask(string path, object? argument = null) => captain.AskRegion(path, argument ?? 0);

    private JsonElement[] Arenas() => [.. Ask(Services + "GetBattleArea").GetProperty("RankList").EnumerateArray()];

    /// <summary>Once the arena has had its rest.</summary>
    private OvBattle Fight(int holder)
    {
        for (int minute = 0; minute < 12; minute++)
        {
            XElement reply = Challenge(captain, holder);
            if (reply.Refusal() == null) return reply.Battle();
            Assert.Contains("minutes of rest", reply.Refusal());
            captain.Clock.Move(TimeSpan.FromMinutes(1));
        }
        throw new InvalidOperationException("The arena never rests enough.");
    }
}
