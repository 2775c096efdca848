using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Simulation;

public sealed partial class BattleFrameController
{
    private static readonly PerRun<int?> frameSkips = new();

    public static int debugFrameSkips { get => frameSkips.Value ?? 1; set => frameSkips.Value = value; }

    public int GetRandomNumber(int frame, int randomSeed, int mod, bool useCount, int id, int index) => useCount
        ? BattleRandom.Linear(randomSeed, frame, mod, randomGeneratorIndex++)
        : BattleRandom.Power(randomSeed, frame, mod, id, index);

    /// <summary>Commands of one kind: those for a room or a crew member, where they have one.</summary>
    public List<OvCommand> GetCommandsByCommandType(BattleCommandType type, GameEntity? entity) =>
        allBattleCommands.FindAll(command => command.CommandType == type && type switch
        {
            BattleCommandType.Escape => true,
            BattleCommandType.SetPower or BattleCommandType.SetItem => (command.actor as RoomBattleEntity)?.Id == entity?.Id,
            BattleCommandType.SetTarget => command.target == entity,
            BattleCommandType.UseSpecialPower => (command.actor as CharacterBattleEntity)?.Id == entity?.Id,
            _ => false,
        });

    /// <summary>An adventure has no ships.</summary>
    public void InitAdventureFrameController(OvBattle battle) => CurrentBattle = battle;
    public RoomBattleEntity? FindRoomEntityByRoomIdNotOnShip(int roomId, int shipId) =>
        FindRoomEntityByRoomId(roomId) is { } room && room.Room?.ShipId != shipId ? room : null;

    /// <summary>The ids of what meets the condition, in their order; none when it doesn't hold.</summary>
    public List<int> IsConditionSatisfied(ConditionTypeDesign condition, GameEntity asker)
    {
        List<int> ids = [];
        AddIdsThatSatisfy(condition, asker, ids);
        return ids;
    }
}
