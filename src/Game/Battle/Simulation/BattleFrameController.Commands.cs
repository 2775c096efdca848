namespace Orvane.Game.Battle.Simulation;

/// <summary>What players tell their ships, now or in the battle that is watched.</summary>
public sealed partial class BattleFrameController
{
    /// <summary>Every command of the battle.</summary>
    public List<OvCommand> allBattleCommands = [];

    /// <summary>Those of the player who attacks, as the server wants them.</summary>
    public string ManualCommandsString => Pending.Noted("");

    /// <summary>For the next frame.</summary>
    public OvCommand CreateCommand(GameEntity? actor, GameEntity? target, BattleCommandType commandType, int parameter, bool manual) =>
        Pending.Noted(new OvCommand());

    /// <summary>Gives a command for the next frame, and tells the server soon if asked to.</summary>
    public void AddCommand(GameEntity? actor, GameEntity? target, BattleCommandType commandType, int parameter, bool manual,
        bool updateServer) => Pending.Note();

    /// <summary>Takes over what was told in the battle that is watched.</summary>
    public void SetReplayCommands() => Pending.Note();
}
