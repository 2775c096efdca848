using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Ladder;
using Orvane.Game.Net.Account;
using Orvane.Game.Social;

namespace Orvane.Game.Tests.Battle.Service;

public sealed partial class BattleServiceTests
{
    private const int WholeHull = 2000, LeftOfHull = 1250;

    private readonly Player player = Player.AtHome(shipLevel: 3);
    private readonly Bench game;
    private readonly List<Outcome> heard = [];

    public BattleServiceTests() => game = player.PlayAboard();

    private static BattleManager Battles => BattleManager.Instance;

    [Theory]
    [InlineData(10_000)]
    [InlineData(10)]
    public void A_battle_goes_from_the_search_to_the_log_and_game_and_server_agree_on_the_loot(int place)
    {
        player.See(owner =>
        {
            OvMainItem stack = owner.Ship.OvMainItems.First(static item => item.ItemDesign?.ItemType == ItemType.Mineral);
            stack.Quantity = owner.Ship.MineralCapacity - place;
            return owner.Save(stack);
        });
        game.Do(() => My.Ship.TotalMinerals = My.Ship.MineralCapacity - place);
        OvBattle battle = Fight();
        BattleGain told = game.Ask(() => new BattleEnd(battle, OutcomeType.AttackerWon, IsReplay: false, null).Won[0]);
        int before = player.See(static owner => owner.Ship.TotalMinerals);
        game.Do(() =>
        {
            Battles.SendCommandsToServer(battle.BattleId, "<UserCommands/>");
            battle.OutcomeType = OutcomeType.AttackerWon;
            battle.BattleEndFrame = 900;
            Battles.FinaliseBattle(battle, LeftOfHull, "<UserCommands/>", null, evaluateBattleReport: true, heard.Add);
            Battles.UpdateBattleData();
        });
        game.Settle();
        Assert.All(heard, ended => Assert.Equal("", ended.Message));
        OvShip ship = player.Get<OvShip>();
        OvUser user = player.Get<OvUser>();
        Assert.Equal((12.5, 1), (ship.Hp, user.PVPAttackWins));
        game.Do(() =>
        {
            Assert.Equal((user.Trophy, user.Credits), (My.User.Trophy, My.User.Credits));
            Assert.True(LadderManager.Instance.PlayerRankingsUpdated, "Won trophies can change the rank.");
            OvMainShip own = My.Ship;
            Assert.Equal(player.See(owner => owner.Ship.TotalMinerals), own.TotalMinerals);
            Assert.True(Assert.Single(Battles.pvpBattles, fought => fought.BattleId == battle.BattleId).ReplayAvailable,
                "The log doesn't list it yet.");
            Assert.Equal(own.TotalMinerals - before, told.Quantity + told.Bonus);
            Assert.Equal(own.TotalMinerals - before + told.Missed!.quantity,
                Battles.currentBattleReport!.GetItemsWonOfItemDesign($"{own.MineralOvItem!.ItemDesignId}"));
            Battles.GetBattles();
            Assert.True(Battles.pvpBattles.Count > 0, "An open log is empty until the answer comes.");
        });
        game.Settle();
        game.Do(() =>
        {
            Assert.Equal(1, Battles.SuccessfulPvPBattlesCount);
            Battles.GetBattle(battle.BattleId, heard.Add);
        });
        game.Settle();
        game.Do(() =>
            Assert.Equal((battle.DefendingShipXml, "<UserCommands/>", true),
                (Battles.currentBattle!.DefendingShipXml, Battles.currentBattle.Commands, Battles.currentBattle.isReplay)));
    }

    [Fact]
    public void Fights_against_ships_of_the_map_stand_among_the_missions_also_after_a_start()
    {
        game.Do(static () =>
        {
            BattleType[] fought = [BattleType.PVP, BattleType.Mission, BattleType.PVE];
            foreach (BattleType type in fought) Battles.AddToLog(new() { BattleId = (int)type, BattleType = type });
            Assert.Equal(BattleType.PVP, Assert.Single(Battles.pvpBattles).BattleType);
            Assert.Equal([BattleType.Mission, BattleType.PVE], Battles.missionBattles.Select(static battle => battle.BattleType));
        });
    }

    [Fact]
    public void Whoever_has_fought_is_still_in_the_division_of_their_fleet()
    {
        const int Fleet = 2;
        player.Change<OvUser>(static user => user.AllianceId = Fleet);
        OvBattle battle = Fight();
        game.Do(() =>
        {
            My.User.AllianceId = Fleet;
            AllianceManager.Instance.PlayerOvAlliance = new() { AllianceId = Fleet, DivisionDesignId = 1 };
            battle.OutcomeType = OutcomeType.AttackerWon;
            Battles.FinaliseBattle(battle, WholeHull, "<UserCommands/>", null, evaluateBattleReport: true, heard.Add);
        });
        game.Settle();
        Assert.All(heard, static ended => Assert.True(ended.Succeeded));
        Assert.True(game.Ask(static () => AllianceManager.Instance.PlayerIsInDivision));
    }

    [Fact]
    public void A_friendly_battle_promises_no_loot_at_its_end() => game.Do(static () =>
    {
        OvBattle battle = Battles.currentBattle = new() { BattleId = 1, BattleType = BattleType.Friendly };
        Battles.UpdateBattleData();
        Assert.Empty(new BattleEnd(battle, OutcomeType.AttackerWon, IsReplay: false, null).Won);
    });

    [Fact]
    public void A_defeat_is_avenged_only_once() => game.Do(static () => Assert.All([BattleType.PVP, BattleType.PVPRevenge], static type =>
    {
        OvBattle lost = new() { BattleId = 1, BattleType = BattleType.PVP };
        BattleManager.Plan = new() { RevengeOvBattle = lost };
        Battles.currentBattle = new() { BattleId = 2, BattleType = type };
        Battles.UpdateBattleData();
        Assert.Equal((BattleType.PVPRevenge, BattleType.PVPLocked), (Battles.currentBattle.BattleType, lost.BattleType));
    }));

    [Fact]
    public void A_battle_that_was_interrupted_is_there_at_the_next_start()
    {
        OvBattle battle = Fight();
        Bench next = player.Play();
        next.Do(() =>
            Assert.Equal((battle.BattleId, 7200), (BattleManager.unfinalizedBattle!.BattleId, BattleManager.unfinalizedBattle.timeLimit)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_offer_that_comes_too_late_is_dropped_and_the_next_one_is_not(bool byRunningAway)
    {
        game.Do(() =>
        {
            Battles.CreateBattle(heard.Add, WholeHull, isTournamentMatch: false);
            if (byRunningAway) Battles.ForgetCreations();
            else Battles.RejectBattle(0, null, markAsRejected: true);
        });
        game.Settle();
        Assert.Empty(heard);
        game.Do(() =>
        {
            Assert.Null(Battles.currentBattle);
            Battles.CreateFriendlyBattle(heard.Add, Player.AtHome(shipLevel: 3).Id, WholeHull);
        });
        game.Settle();
        Assert.Equal("", Assert.Single(heard).Message);
        game.Do(() => Assert.Equal(BattleType.Friendly, Battles.currentBattle!.BattleType));
    }

    [Fact]
    public void The_log_tells_of_attacks_since_it_was_last_read()
    {
        int own = player.Id;
        game.Do(() =>
        {
            OvBattle Attack(int id, int hours, OutcomeType outcome = OutcomeType.AttackerWon, BattleType type = BattleType.PVP) => new()
            {
                BattleId = id, BattleType = type, DefendingUserId = own, OutcomeType = outcome,
                BattleDate = player.Now.AddHours(hours), BattleEndDate = player.Now.AddHours(hours),
            };
            Battles.pvpBattles = [Attack(1, -3), Attack(2, -1), Attack(3, -2, OutcomeType.Processing),
                Attack(4, -2, type: BattleType.Friendly)];
            Assert.Equal([1, 2], Battles.GetUnseenStarlogBattles().Select(battle => battle.BattleId));
            Assert.Equal([2, 3],
                Battles.GetPvPBattlesFromDate(player.Now.AddHours(-2), defendingOnly: false, 2).Select(battle => battle.BattleId));
            GameRun.Current.Stage.Platform.Prefs.Set("starlogLastSeenDate",
                player.Now.AddHours(-2).ToString(System.Globalization.CultureInfo.InvariantCulture));
            Assert.Equal([2], Battles.GetUnseenStarlogBattles().Select(battle => battle.BattleId));
        });
    }

    /// <summary>A visitor's story comes before the greeting, which tells of the attacks that nobody has seen yet.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_comes_from_a_battle_has_seen_the_log_once_they_were_greeted(bool isGreeted)
    {
        OvBattle battle = Fight();
        game.Do(() =>
        {
            if (isGreeted) UserManager.Instance.ConfirmGreeting();
            battle.OutcomeType = OutcomeType.AttackerWon;
            battle.BattleEndFrame = 900;
            Battles.FinaliseBattle(battle, WholeHull, "<UserCommands/>", null, evaluateBattleReport: false, heard.Add);
        });
        game.Settle();
        Assert.Equal(isGreeted, game.Stage.Platform.Prefs.GetText("starlogLastSeenDate") != "");
    }

    /// <summary>The loot without it stands beside that with it.</summary>
    [Fact]
    public void What_was_taken_along_raises_the_loot_by_half_and_is_gone()
    {
        (int Item, CurrencyType[] Raised)[] cases =
        [
            (3861, [CurrencyType.XP]), (3871, [CurrencyType.Mineral]), (3881, [CurrencyType.Gas]),
            (3891, [CurrencyType.Mineral, CurrencyType.Gas]),
        ];
        int ship = player.Get<OvShip>().ShipId;
        Assert.All(cases, known =>
        {
            OvMainItem item = player.Save(new OvMainItem { ItemDesignId = known.Item, Quantity = 1, ShipId = ship });
            heard.Clear();
            OvBattle battle = Fight(known.Item);
            foreach (OvResourceGroup usual in battle.AttackerBaseWinRewards)
                Assert.Equal(usual.quantity * (known.Raised.Contains(usual.resourceType) ? 3 : 2) / 2,
                    battle.AttackerWinRewards.Single(entry => entry.resourceType == usual.resourceType).quantity);
            Assert.Equal(0, player.Get<OvMainItem>(item.ItemId).Quantity);
        });
    }

    [Fact]
    public void What_would_teach_the_crew_more_than_they_can_learn_stays_aboard()
    {
        const int OperaGlasses = 3861;
        List<OvMainCharacter> crew = player.All<OvMainCharacter>();
        foreach (OvMainCharacter member in crew)
        {
            member.Xp = member.MaxXP;
            player.Save(member);
        }
        // Nobody learns beside the shop, and a guest takes it home.
        (crew[1].Xp, crew[1].RoomId) = (0, 0);
        (crew[2].Xp, crew[2].OwnerShipId) = (0, -1);
        foreach (OvMainCharacter member in crew[1..3]) player.Save(member);
        OvMainItem item = player.Save(new OvMainItem { ItemDesignId = OperaGlasses, Quantity = 1, ShipId = player.Get<OvShip>().ShipId });
        game.Do(() =>
        {
            My.Ship.OvMainItems.Add(item);
            foreach (OvMainCharacter member in My.Ship.OvMainCharacters) member.Xp = member.MaxXP;
            Battles.selectedBattleItem = item;
        });
        Fight(OperaGlasses);
        Assert.Equal(1, player.Get<OvMainItem>(item.ItemId).Quantity);
        game.Do(static () => Assert.Null(Battles.selectedBattleItem));
    }

    [Fact]
    public void What_was_chosen_for_the_next_battle_stays_chosen_when_that_one_is_refused()
    {
        game.Do(() =>
        {
            Battles.selectedBattleItem = My.Ship.OvMainItems[0];
            Battles.AcceptBattle(heard.Add, battleId: 1, itemDesignId: 0);
        });
        game.Settle();
        Assert.False(Assert.Single(heard).Succeeded);
        game.Do(() => Assert.NotNull(Battles.selectedBattleItem));
        heard.Clear();
        Fight();
        game.Do(() => Assert.Null(Battles.selectedBattleItem));
    }

    private OvBattle Fight(int itemDesignId = 0)
    {
        game.Do(() => Battles.CreateBattle(heard.Add, WholeHull, isTournamentMatch: false));
        game.Settle();
        game.Do(() => Battles.AcceptBattle(heard.Add, Battles.currentBattle?.BattleId ?? 0, itemDesignId));
        game.Settle();
        Assert.Equal(["", ""], heard.Select(ended => ended.Message));
        OvBattle? battle = null;
        game.Do(() =>
        {
            battle = Battles.currentBattle;
            Battles.currentBattleReport = new(battle!);
        });
        return battle!;
    }
}
