using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Simulation;
using Orvane.LocalServer;

namespace Orvane.Game.Tests.Battle.Simulation;

public sealed class StateTests
{
    [Fact]
    public void Whatever_changes_in_a_battle_changes_its_number_or_is_marked_to_be_of_no_consequence()
    {
        StateProbe probe = new();
        foreach (OvBattle battle in Known())
        {
            BattleFrameController fight = Exhibition.Battles.Begin(battle);
            while (fight.battleRunning)
            {
                if (fight.currentFrame % 60 == 5) probe.Look(fight);
                fight.UpdateNextFrame();
            }
        }
        Assert.True(!probe.Missed.Any(),
            $"Mark these [Sync], or [NoSync] if they are only seen or follow from others: {string.Join(", ", probe.Missed)}");
    }

    [Fact]
    public void Whatever_acts_only_later_tells_two_battles_apart_at_once()
    {
        BattleFrameController fight = Exhibition.Begin();
        fight.RunTo(5);
        CharacterBattleEntity member = (CharacterBattleEntity)fight.characterObjects[0];
        ulong before = fight.State.Value;
        Assert.Equal(before, fight.State.Value);
        Assert.All<Action>(
        [
            () => member.Character!.collectionBonus.usesRemaining++,
            () => member.OvBattleCharacter!._preventStatusCount++,
            () => member.OvBattleCharacter!._walkBonus++,
            () => member.isTurning = !member.isTurning,
            () => fight.attackingShipEntity!.PowerInHand++,
            () => member.previousGrid = member.previousGrid == null ? member.currentGrid : null,
            () => member.AddDamageReductionToQueue(1, 0, 1),
            () => member.AddDamageReductionToQueue(2, 0, 1),
        ], change =>
        {
            change();
            Assert.NotEqual(before, before = fight.State.Value);
        });
    }

    /// <summary>One with rooms and modules of every kind and a starbase that helps, and the stored ones.</summary>
    private static IEnumerable<OvBattle> Known()
    {
        ReadyShip full = Exhibition.Full.Copy();
        foreach (ReadyRoom room in full.Rooms)
            room.Modules = [.. Exhibition.Tables.All<ItemDesign>().Where(static item => item.ModuleType != ModuleType.None)
                .Select(static item => item.ItemDesignId)];
        OvBattle aided = Exhibition.Battles.Between(full, full, 1);
        (aided.StationShipDesignId, aided.StationRoomDesignIds) = (77, "38");
        return [aided, .. StoredBattle.In(Path.Combine(AppContext.BaseDirectory, "battles"))
            .Select(static battle => battle.Record(Exhibition.Battles))];
    }
}
