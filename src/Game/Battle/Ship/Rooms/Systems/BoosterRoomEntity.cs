using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Battle.Ship.Rooms.Systems;

/// <summary>
/// Speeds up the rooms beside it. It tells them when its help changes, once a frame at most.
/// </summary>
public sealed partial class BoosterRoomEntity : RoomBattleEntity
{
    [Sync] private bool alreadyForcedUpdateThisTurn;

    public double BaseBoostValue => PoweredCapacity;

    /// <summary>How much faster the rooms beside it work, in percent.</summary>
    public double BoostValue => IsHindered ? 0 : BaseBoostValue * (CharacterBonus + 100);

    public override void RunNextFrame()
    {
        alreadyForcedUpdateThisTurn = false;
        base.RunNextFrame();
    }

    public override void AssignPower(int value)
    {
        if (value != AssignedPower) TriggerSurroundingRoomBoostRecalculation();
        base.AssignPower(value);
    }

    public override void AffectedByEMP(int empLength, bool checkCap)
    {
        if (empLength > 0 && PauseCount == 0) TriggerSurroundingRoomBoostRecalculation();
        base.AffectedByEMP(empLength, checkCap);
    }

    public override void AffectedByBreach(int breachDuration)
    {
        if (breachDuration > 0 && DisableCount == 0) TriggerSurroundingRoomBoostRecalculation();
        base.AffectedByBreach(breachDuration);
    }

    public override void Destroyed()
    {
        base.Destroyed();
        TriggerSurroundingRoomBoostRecalculation();
    }

    public override void CharacterEnter(CharacterBattleEntity characterEntity)
    {
        base.CharacterEnter(characterEntity);
        if (characterEntity.Character?.ShipId == Room.ShipId) TriggerSurroundingRoomBoostRecalculation();
    }

    public override void CharacterLeave(CharacterBattleEntity characterEntity)
    {
        base.CharacterLeave(characterEntity);
        if (characterEntity.Character?.ShipId == Room.ShipId) TriggerSurroundingRoomBoostRecalculation();
    }

    protected override void WorkAgain()
    {
        alreadyForcedUpdateThisTurn = false;
        TriggerSurroundingRoomBoostRecalculation();
    }

    private void TriggerSurroundingRoomBoostRecalculation()
    {
        if (alreadyForcedUpdateThisTurn || shipEntity?.gridMap == null) return;
        alreadyForcedUpdateThisTurn = true;
        using ListStack<RoomBattleEntity>.Loan neighbors = Neighbors();
        foreach (RoomBattleEntity neighbor in neighbors) neighbor.ForceReloadModifierUpdate();
    }
}
