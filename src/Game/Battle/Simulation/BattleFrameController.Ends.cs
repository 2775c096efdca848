using Orvane.Game.Battle.Ship;

namespace Orvane.Game.Battle.Simulation;

/// <summary>
/// How a battle is decided: by time, flight or destruction. It is decided once, and the clock stands still from then on; showing
/// and booking it is the host's.
/// </summary>
public sealed partial class BattleFrameController
{
    /// <summary>The frame in which the attacker tries to flee; 0 or less for none.</summary>
    [Sync] public int escapeFrame = -1;

    /// <summary>The battle has been decided, and its end has been worked off.</summary>
    [Sync] private bool gameOver, battleAlreadyEnded;

    [Sync] private bool surrenderConfirmed;

    /// <summary>Answers that were stored with the battle, and a ship that was saved in this frame.</summary>
    [NoSync] private readonly Queue<OvCommand> storedRevivals = new();

    [Sync] private ShipBattleEntity? revived;

    /// <summary>
    /// The player is asked whether to save their ship, and a ship that was lost meanwhile: the answer decides who was first.
    /// </summary>
    [Sync] private bool isAsking;

    [Sync] private ShipBattleEntity? lostMeanwhile;

    /// <summary>How the battle has ended; playing until then.</summary>
    [Sync] public OutcomeType Outcome { get; private set; }

    /// <summary>The last frame that was fought.</summary>
    public int EndFrame => (HasTriedToEscape ? escapeFrame : currentFrame) - 1;

    public bool HasTriedToEscape => escapeFrame > 0 && escapeFrame < currentFrame;

    /// <summary>The player wants to leave: the ship tries in the next frame.</summary>
    public void AbortMission()
    {
        if (currentFrame <= 0 || surrenderConfirmed || Rules.IsReplay) return;
        surrenderConfirmed = true;
        escapeFrame = currentFrame;
        foreach (OvCommand command in allBattleCommands)
            if (command.CommandType == BattleCommandType.Escape) command.Frame = escapeFrame;
    }

    public void ShipDestroyed(ShipBattleEntity shipEntity)
    {
        // A ship that has got away, or that went down in the same frame, changes nothing any more.
        if (!battleRunning || gameOver) return;
        if (isAsking)
        {
            lostMeanwhile = shipEntity;
            return;
        }
        gameOver = true;
        shipEntity.Defeated();
        SetOutcome(shipEntity == attackingShipEntity ? OutcomeType.DefenderWon : OutcomeType.AttackerWon);
    }

    /// <summary>
    /// Asks whether an item shall save the ship, and halts the battle until the answer. In a battle that is watched or taken up
    /// again the stored command is the answer. False when there is nothing to ask. However many hits follow in the frame, it is
    /// one question, and the hull is whole again when the next frame begins.
    /// </summary>
    internal bool AskForRevival(ShipBattleEntity ship)
    {
        if (ship != attackingShipEntity || CurrentBattle is not { BattleType: BattleType.PVE or BattleType.Mission } || !battleRunning)
            return false;
        if (battlePause || revived != null) return true;
        if (storedRevivals.TryPeek(out OvCommand? answer) && answer.Frame <= currentFrame + 2)
        {
            storedRevivals.Dequeue();
            if (ship.OvShip!.GetItemByItemDesignId(answer.ItemDesignId)
                is not { Quantity: > 0, ItemDesign.ItemSubType: ItemSubType.Revive } used) return false;
            Revive(ship, used);
            return true;
        }
        if (Rules.IsReplay
            || ship.OvShip!.GetAllExistingItemsBySubType(ItemSubType.Revive).MaxBy(static item => item.ItemDesignId) is not { } item)
            return false;
        battlePause = true;
        isAsking = true;
        Host.AskToUseRevive(ship, item);
        return true;
    }

    /// <summary>The player has answered whether to go on with an item that revives the ship.</summary>
    public void ReviveConfirm(bool yes, ShipBattleEntity shipEntity, OvItem item)
    {
        battlePause = false;
        isAsking = false;
        ShipBattleEntity? other = lostMeanwhile;
        lostMeanwhile = null;
        if (!yes)
        {
            ShipDestroyed(shipEntity);
            return;
        }
        AddCommand(shipEntity, shipEntity, BattleCommandType.UseItem, item.ItemDesignId, manual: true, updateServer: true);
        Revive(shipEntity, item);
        if (stepping == null) MakeRevivedWhole();
        if (other != null) ShipDestroyed(other);
    }

    /// <summary>Uses up the item. An empty stack is removed.</summary>
    private void Revive(ShipBattleEntity ship, OvItem item)
    {
        if (--item.Quantity <= 0 && item is OvBattleItem stack) ship.OvBattleShip?.OvBattleItems.Remove(stack);
        revived = ship;
    }

    private void MakeRevivedWhole()
    {
        if (revived == null) return;
        revived.Hp = revived.MaxHp;
        revived = null;
    }

    /// <summary>Ends it without a decision.</summary>
    public void StopBattleImmediate()
    {
        battleRunning = false;
        battleAlreadyEnded = true;
    }

    public void UnpauseBattle() => battlePause = false;

    private void TimeoutEvent() => SetOutcome(OutcomeType.Draw);

    private void CheckSurrender()
    {
        if (HasTriedToEscape) Surrender();
    }

    /// <summary>Chance decides, unless the reactors are too weak. Whoever fails has nothing left to fight with.</summary>
    private void Surrender()
    {
        ShipBattleEntity ship = attackingShipEntity!;
        int chance = ship.GetEscapeProbability(defendingShipEntity!);
        bool escapes = !ShipBattleEntity.CheckReactorsCritical(ship)
            && BattleRandom.Power(Rules.Seed, escapeFrame, 100, 0, 0) < chance;
        View.TriedToEscape(ship, escapes);
        if (escapes) SetOutcome(OutcomeType.AttackerRetreated);
        else
        {
            ship.OvBattleShip?.ShipReport?.escapeHp = ship.Hp;
            ShipDestroyed(ship);
        }
    }

    private void SetOutcome(OutcomeType outcome)
    {
        battleRunning = false;
        if (battleAlreadyEnded) return;
        battleAlreadyEnded = true;
        Outcome = outcome;
        Host.Ended(outcome);
    }
}
