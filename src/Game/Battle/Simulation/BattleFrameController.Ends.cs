namespace Orvane.Game.Battle.Simulation;

/// <summary>How a battle ends: by time, flight or destruction, or because nobody wants to see more of it.</summary>
public sealed partial class BattleFrameController
{
    /// <summary>The frame in which the attacker tries to flee; 0 or less for none.</summary>
    public int escapeFrame = -1;

    /// <summary>The player wants to leave.</summary>
    public void AbortMission() => Pending.Note();

    public void ShipDestroyed(ShipBattleEntity shipEntity) => Pending.Note();

    /// <summary>Halts the battle and asks whether an item shall save the ship.</summary>
    public void AskToUseRevive() => Pending.Note();

    /// <summary>The answer.</summary>
    public void ReviveConfirm(bool yes, ShipBattleEntity shipEntity, OvItem item) => Pending.Note();

    /// <summary>Ends the battle once, with its report.</summary>
    public void StopBattle(bool finalize, OutcomeType currentOutcomeType, bool verifyReplayBattle) => Pending.Note();

    /// <summary>Ends it without a result.</summary>
    public void StopBattleImmediate(bool clearBattleData) => Pending.Note();

    public void ResetBattle() => Pending.Note();
    public void UnpauseBattle() => Pending.Note();
}
