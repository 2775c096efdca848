using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Battle.Ship.Rooms.Systems;

/// <summary>Keeps enemy crew out, catches them, or hurts them as they come. Only somebody who comes uses its charge.</summary>
public sealed class AntiTeleportRoomEntity : ReloadRoomEntity
{
    /// <summary>False when the room lets them pass.</summary>
    public bool AntiTeleportTriggered(CharacterBattleEntity enemyCrewEntity, ref bool canTeleport, ref double damageDealt)
    {
        if (IsHindered || AssignedPower < 1 || (RoomDesign.ReloadTime != 0 && !IsFullProgress)) return false;
        switch ((AntiTeleportRoomVariant)RoomDesign.RoomVariantType)
        {
            case AntiTeleportRoomVariant.Block: canTeleport = false; break;
            case AntiTeleportRoomVariant.Capture:
                canTeleport = true;
                if (!Capture(enemyCrewEntity)) return false;
                break;
            case AntiTeleportRoomVariant.Damage:
                canTeleport = true;
                damageDealt = (CharacterBonus + 100) / 100 * (enemyCrewEntity.MaxHp * RoomDesign.Capacity) / 100;
                break;
        }
        RoomActivated();
        return true;
    }

    protected override void Reload() { }

    private bool Capture(CharacterBattleEntity newcomer)
    {
        SendAway();
        if (newcomer.currentShip is not { } ship || ship.GetGridForRoomEntry(this, newcomer) is not { } entry) return false;
        newcomer.targetGrid = entry;
        ship.CharacterChangeTargetRoom(this, newcomer);
        newcomer.TargetRoom = this;
        newcomer.TakeStunEffect(RoomDesign.Capacity, this, ignoreCollection: false);
        return true;
    }

    /// <summary>Sends away crew who are on the way here: they would take up the places.</summary>
    private void SendAway()
    {
        using ListStack<CharacterBattleEntity>.Loan expected = Battle.CrewLists.Lend();
        expected.List.AddRange(enemyTargetingCharacters);
        foreach (CharacterBattleEntity member in expected)
        {
            if (member.CurrentRoom is not { } current || current == this) continue;
            member.currentShip?.CharacterChangeTargetRoom(current, member);
            member.TargetRoom = current;
            if (current is TeleportRoomEntity) current.CharacterLeaveQueue(member);
        }
    }
}
