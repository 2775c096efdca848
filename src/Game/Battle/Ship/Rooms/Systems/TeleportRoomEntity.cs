/*
 * Moves queued crew to the enemy ship once the room is charged, enough of them wait and neither
 * ship is cloaked. RoomAction lets the activation delay pass, Teleport picks the passengers, and
 * Send redirects and transfers each one.
 */
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Battle.Ship.Rooms.Systems;

/// <summary>Sends crew to the other ship.</summary>
public sealed class TeleportRoomEntity : ReloadRoomEntity
{
    /// <summary>Where crew stand before they go and after they come.</summary>
    [NoSync] public Grid? teleportGrid;

    protected override bool CanDo => InvulnerableCount < 1 && characterQueue.Count > 0 && characterQueue.Count >= RoomDesign.MinRange
        && ShipBattleEntity is { Cloaking: false, enemyShipEntity.Cloaking: false };

    /// <summary>The room stays charged when nobody could go.</summary>
    protected override void RoomAction()
    {
        if (!HasWaited()) return;
        // Cleared even if nobody goes: isReady stays set, but the next attempt must wait through
        // the delay again.
        _isActivating = false;
        if (Teleport()) RoomActivated();
    }

    private bool Teleport()
    {
        using ListStack<CharacterBattleEntity>.Loan passengers = Battle.CrewLists.Lend();
        int most = RoomDesign.Range;
        foreach (CharacterBattleEntity member in characterQueue)
        {
            // A Range below 1 sets no limit.
            if (most >= 1 && passengers.Count >= most) break;
            if (member.TargetRoom is { CanFunction: true }) passengers.List.Add(member);
        }
        if (passengers.Count == 0) return false;
        // Send takes members out of characterQueue, so it runs over the lent list and not over the
        // queue itself. ForcedTargetRoom is cleared only afterwards, since each Send reads it.
        foreach (CharacterBattleEntity member in passengers) Send(member);
        ForcedTargetRoom = null;
        return true;
    }

    private void Send(CharacterBattleEntity member)
    {
        if (ForcedTargetRoom is { } forced && member.currentShip is { } ship && ship.GetGridForRoomEntry(forced, member) is { } entry)
        {
            member.targetGrid = entry;
            ship.CharacterChangeTargetRoom(forced, member);
            member.TargetRoom = forced;
        }
        if (member.TargetRoom != this && Battle.TeleportToShip(ShipBattleEntity!, member, this)) CharacterLeaveQueue(member);
    }
}
