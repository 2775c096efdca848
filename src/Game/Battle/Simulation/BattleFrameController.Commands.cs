using Orvane.Game.Battle.Ship;
using Orvane.Game.Entities;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Battle.Simulation;

/// <summary>
/// What players tell their ships, now or in the battle that is watched. Each command has its frame. One that is given now waits
/// with whoever it is for; one that was stored is handed over when its frame comes.
/// </summary>
public sealed partial class BattleFrameController
{
    /// <summary>Every command of the battle.</summary>
    [NoSync] public readonly List<OvCommand> allBattleCommands = [];

    /// <summary>The commands that were stored with the battle, by frame.</summary>
    [NoSync] private readonly Dictionary<int, List<OvCommand>> storedCommands = [];

    internal bool HasStoredCommands => storedCommands.Count > 0;

    /// <summary>The commands of the player who attacks, as the server wants them.</summary>
    public string ManualCommandsString =>
        BattleCommands.Write(attackingShipEntity?.manualCommands.Select(static command => command.Description) ?? []);

    /// <summary>The command is for the next frame.</summary>
    public OvCommand CreateCommand(GameEntity? actor, GameEntity? target, BattleCommandType commandType, int parameter, bool manual) =>
        new()
        {
            CommandType = commandType,
            Frame = currentFrame + 1,
            Parameter = commandType == BattleCommandType.SetPower ? parameter : 0,
            ItemDesignId = commandType is BattleCommandType.SetItem or BattleCommandType.UseItem ? parameter : 0,
            manual = manual,
            actor = actor,
            target = target,
        };

    /// <summary>Gives a command for the next frame, and tells the server soon if asked to.</summary>
    public void AddCommand(GameEntity? actor, GameEntity? target, BattleCommandType commandType, int parameter,
        bool manual, bool updateServer)
    {
        OvCommand command = CreateCommand(actor, target, commandType, parameter, manual);
        actor?.Commands.Add(command);
        allBattleCommands.Add(command);
        if (manual && actor?.ShipBattleEntity is { } ship)
        {
            ship.manualCommands.Add(command);
            command.Index = ship.manualCommands.Count;
            ship.CountCommands();
        }
        if (updateServer) Host.CommandGiven(command);
    }

    /// <summary>Takes over what was told in the battle that is watched, or that was broken off.</summary>
    private void ArrangeReplayCommand()
    {
        allBattleCommands.Clear();
        storedCommands.Clear();
        storedRevivals.Clear();
        attackingShipEntity!.manualCommands.Clear();
        defendingShipEntity!.manualCommands.Clear();
        foreach (OvCommand command in BattleCommands.Read(CurrentBattle!.Commands))
        {
            command.manual = true;
            command.Bind(roomObjects, characterObjects);
            bool isShips = command.CommandType is BattleCommandType.Escape or BattleCommandType.UseItem;
            // An android isn't there yet. Only the attacker's are told anything.
            bool isAndroids = command is { actor: null, CharacterId: not 0 };
            if (command.actor == null && !isShips && !isAndroids) continue;
            ShipBattleEntity ship = isShips || isAndroids || (command.actor as GameEntity)?.OwnerId == attackingShipEntity.OwnerId
                ? attackingShipEntity : defendingShipEntity;
            // These two act through the ship and are written again as its own; nobody runs them.
            if (isShips) command.actor = ship;
            else
            {
                if (!storedCommands.TryGetValue(command.Frame, out List<OvCommand>? due)) storedCommands[command.Frame] = due = [];
                due.Add(command);
            }
            allBattleCommands.Add(command);
            ship.manualCommands.Add(command);
            if (command.CommandType == BattleCommandType.Escape) escapeFrame = command.Frame;
            if (command.CommandType == BattleCommandType.UseItem) storedRevivals.Enqueue(command);
        }
    }

    private void AddBattleCommandsForCurrentFrame()
    {
        if (storedCommands.Count == 0 || !storedCommands.TryGetValue(currentFrame, out List<OvCommand>? due)) return;
        foreach (OvCommand command in due)
        {
            command.actor ??= attackingShipEntity!.characterEntities.Find(member => member.Id == command.CharacterId);
            (command.actor as GameEntity)?.Commands.Add(command);
        }
    }
}
