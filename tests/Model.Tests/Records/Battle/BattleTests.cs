/*
 * Checks battle records: the two sides stored as XML, the rewards, the right to revenge, legendary
 * results and replay commands. A side travels as serialized text inside the battle and becomes a
 * battle ship when the battle is read. The TestWorld supplies the player's ship and the settings
 * that some results depend on. Commands hold object references while playing but are stored by id,
 * so a command that was read must be bound to its entities before it can be used.
 */
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;

namespace Orvane.Model.Tests.Records.Battle;

public sealed class BattleTests
{
    private readonly TestWorld world = new();

    [Fact]
    public void Both_sides_come_out_of_the_record_with_their_fleets_colors()
    {
        OvBattle battle = new()
        {
            AttackingShipXml = new OvMainShip { ShipId = 3, OvMainRooms = { new() { RoomId = 5 } } }.Serialize(),
            AttackingUserXml = new OvUser { Id = 7, AllianceId = 2, AllianceName = "Half Past" }.Serialize(),
        };
        // The battle is written and read again so that its ships are built from the stored text.
        // Fleet id and name come from the user's XML and end up on the ship, which has none of its
        // own.
        battle = OvObject.Deserialize<OvBattle>(battle.Serialize())!;

        OvBattleShip ship = battle.GetBattleShipForID(3)!;
        Assert.Equal((5, 2, "Half Past"), (Assert.Single(ship.OvBattleRooms).RoomId, ship.AllianceId, ship.AllianceName));
        Assert.Same(ship, battle.AttackingOvShip);
        // No defender was given, so that side is null, and looking for id 0 must not match the
        // missing ship.
        Assert.Null(battle.DefendingOvShip);
        Assert.Null(battle.GetBattleShipForID(0));
    }

    [Fact]
    public void Rewards_are_summed_by_currency_and_survive_an_empty_text()
    {
        // Entries of one currency are summed, gas 100 + 50 = 150, while the list keeps all 4
        // entries. Setting the same text again must not double the sums, and setting an empty text
        // leaves the earlier rewards in place.
        OvBattle battle = new() { AttackerWinRewardsString = "gas:100|gas:50|xp:7|item:3x2" };
        battle.AttackerWinRewardsString = "gas:100|gas:50|xp:7|item:3x2";
        battle.AttackerWinRewardsString = "";
        Assert.Equal((150, 7, 4), (battle.AttackerWinGasResult, battle.AttackerWinXPResult, battle.AttackerWinRewards.Length));
    }

    [Theory]
    [InlineData(BattleType.PVP, OutcomeType.AttackerWon, 1, 2, true)]
    [InlineData(BattleType.PVP, OutcomeType.AttackerWon, 2, 1, false)] // the player began it
    [InlineData(BattleType.PVP, OutcomeType.DefenderWon, 1, 2, false)]
    [InlineData(BattleType.Friendly, OutcomeType.AttackerWon, 1, 2, false)]
    public void Only_a_lost_defence_can_be_revenged(BattleType type, OutcomeType outcome, int attacker, int defender, bool canBe)
    {
        // The player's ship is number 2. Revenge needs a PVP battle in which this ship defended
        // and the attacker won; each of the other rows breaks one of these conditions.
        world.Ship = new() { ShipId = 2 };
        Assert.Equal(canBe,
            new OvBattle
            {
                BattleType = type,
                OutcomeType = outcome,
                AttackingShipId = attacker,
                DefendingShipId = defender,
            }.CanBeRevenged);
    }

    /// <summary>
    /// 7 and -7 are what 25 and -25 percent of 30 trophies leave once the fraction of 7.5 is cut
    /// toward zero. The won attack keeps its rewards in full; the other outcomes lose the minerals
    /// and keep a quarter of the experience, 25 percent of 40 = 10.
    /// </summary>
    [Theory]
    [InlineData(OutcomeType.AttackerWon, 0, 30, 100, 40, 1)]
    [InlineData(OutcomeType.Draw, 0.6, 15, 0, 10, 0.5)]
    [InlineData(OutcomeType.AttackerRetreated, 0.2, 7, 0, 10, 0.5)]
    [InlineData(OutcomeType.AttackerRetreated, 1, -7, 0, 10, 0.5)]
    [InlineData(OutcomeType.DefenderWon, 1, -20, 0, 10, 0.5)]
    public void A_legendary_battle_is_weighed_by_the_hull_that_is_left(OutcomeType outcome, double hull, int trophies,
        int minerals, int xp, double bonus)
    {
        world.Settings = new()
            { LegendaryResultTrophyModifiers = "100|20|50|0|25|0|-25|-25|-50|-20", LegendaryResultRewardModifiers = "100|25" };
        OvBattle battle = new() { OutcomeType = outcome, WinTrophyResult = 30, AttackerWinRewardsString = "mineral:100|xp:40" };
        battle.InitializeLegendaryResult(hull);
        Assert.Equal((trophies, minerals, xp, bonus),
            (battle.WinTrophyResult, battle.AttackerWinMineralsResult, battle.AttackerWinXPResult, battle.LeagueBonusPercentage));
    }

    [Fact]
    public void A_command_is_stored_with_what_its_type_needs()
    {
        // Each entity carries one real id and a 0 for the kind that it isn't; the 0 is left out of
        // the stored command.
        Entity room = new(12, 0);
        Entity member = new(0, 77);
        OvCommand command = new() { Index = 2, CommandType = BattleCommandType.SetItem, Frame = 301, ItemDesignId = 17, actor = room };
        Assert.Equal("""<Command Index="2" CommandType="SetItem" Frame="301" RoomId="12" ItemDesignId="17" />""", command.Description);
        // A command type that isn't stored gives an empty text, even with an actor set.
        Assert.Equal("", new OvCommand { CommandType = BattleCommandType.SetAIEnabled, actor = room }.Description);

        command = new() { Index = 1, CommandType = BattleCommandType.SetTarget, Frame = 5, actor = member, target = room };
        // Only ids come back from the text. Bind takes the rooms and the crew separately and puts
        // the matching entities back as actor and target.
        OvCommand replayed = OvObject.Deserialize<OvCommand>(command.Description)!;
        replayed.Bind([room], [member]);
        Assert.Equal((member, room), (replayed.actor, replayed.target));
    }

    /// <summary>
    /// As a record it is compared by its ids and not by reference.
    /// </summary>
    private sealed record Entity(int RoomId, int CharacterId) : IBattleEntity;
}
