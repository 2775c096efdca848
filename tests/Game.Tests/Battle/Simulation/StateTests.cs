using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Tests.Battle.Simulation;

public sealed class StateTests
{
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
            () => member.previousGrid = member.previousGrid == null ? member.currentGrid : null,
            () => member.AddDamageReductionToQueue(1, 0, 1),
            () => member.AddDamageReductionToQueue(2, 0, 1),
        ], change =>
        {
            change();
            Assert.NotEqual(before, before = fight.State.Value);
        });
    }
}
