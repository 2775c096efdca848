/*
 * Moves crew at once, without a walk: to the enemy ship, back home, or into another room of a
 * ship. The three ways share a pattern: the view hears of the departure, position, grid and room
 * are changed, the view hears of the arrival, and then the character's teleport reactions run. The
 * two ways between ships return false when the move doesn't happen, and the caller must be ready
 * for that. StandOnTarget relies on targetGrid, so that has to be settled before it is called.
 */
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Systems;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Battle.Simulation;

/// <summary>Crew who are suddenly somewhere else.</summary>
public sealed partial class BattleFrameController
{
    private const int ArrivalStun = 20;

    /// <summary>Sends a crew member to the other ship. False when something there keeps them out.</summary>
    public bool TeleportToShip(ShipBattleEntity sentFrom, CharacterBattleEntity character, TeleportRoomEntity? teleportRoom)
    {
        ShipBattleEntity destination = sentFrom.enemyShipEntity!;
        // Told before the jammers are asked, so a departure is shown even for one who is then
        // blocked.
        View.Teleported(character, arrives: false);
        bool canTeleport = true;
        double damage = 0;
        RoomBattleEntity? guard = null;
        // The first jammer that triggers ends the search, so those after it are not asked. It can
        // block, or let the character through and set damage.
        foreach (RoomBattleEntity room in destination.RoomsOfType(RoomType.AntiTeleport))
        {
            if (room is not AntiTeleportRoomEntity jammer || !jammer.AntiTeleportTriggered(character, ref canTeleport, ref damage))
                continue;
            guard = jammer;
            break;
        }
        // Up to here the character's status, ship and position have not been set by this method,
        // so there is nothing to take back.
        if (!canTeleport)
        {
            View.Blocked(character);
            return false;
        }
        character.Status = CharacterStatus.Move;
        destination.AddCharacterToThisShip(character);
        // A target grid is kept only if its room belongs to the destination. Otherwise the entry
        // grid of TargetRoom is taken, which must be set by then.
        if (character.targetGrid is not { RoomEntity: RoomBattleEntity arrival } || arrival.shipEntity != destination)
        {
            arrival = character.TargetRoom!;
            character.targetGrid = destination.GetGridForRoomEntry(arrival, character);
        }
        StandOnTarget(character);
        destination.SetCharacterCurrentRoom(character, arrival);
        View.Teleported(character, arrives: true);
        character.TakeStunEffect(ArrivalStun, null, ignoreCollection: true);
        character.Path.Clear();
        character.OvBattleCharacter?.CharacterReport?.teleports += 1;
        character.React(CollectionTriggerType.Teleport);
        // Last, so the damage meets a character who has fully arrived, with the jammer as its
        // source. One who was blocked has left the method before and takes none here.
        if (damage > 0) character.TakeDamage(guard, damage);
        return true;
    }

    /// <summary>Brings one back to their own ship. False when it has no way to.</summary>
    public bool RetrieveToShip(ShipBattleEntity sentFrom, CharacterBattleEntity character, RoomBattleEntity targetRoom, Grid? targetGrid)
    {
        // A cloaked home ship takes nobody back, and neither does a missing one. In both cases
        // nothing is changed.
        if (character.ShipBattleEntity is not { Cloaking: false } home) return false;
        if (home.GetClosestTeleportRoomToGrid(targetGrid, checkRoomState: true) is not { } teleport)
        {
            // With no teleport room to arrive in, the wanted room is kept as the preferred one and
            // the character stays where they are.
            character.preferredTargetRoom = targetRoom;
            return false;
        }
        View.Teleported(character, arrives: false);
        // The lift belongs to the ship that is left, so that ship releases it, before the
        // character is added to the home ship.
        sentFrom.CharacterReleaseLift(character);
        character.Status = CharacterStatus.Move;
        home.AddCharacterToThisShip(character);
        character.Position = teleport.teleportGrid!.LocalPosition;
        character.currentGrid = teleport.teleportGrid;
        character.justTeleported = true;
        sentFrom.ChangeRoom(character, character.CurrentRoom, teleport);
        // The old target must be told first: the next line overwrites the only reference to it
        // used here.
        character.TargetRoom?.CharacterCancelTarget(character);
        character.TargetRoom = teleport;
        character.isTargetingAnotherShip = false;
        teleport.CharacterTargeting(character);
        character.noPathRoom.Clear();
        character.TakeStunEffect(ArrivalStun, null, ignoreCollection: true);
        View.Teleported(character, arrives: true);
        character.React(CollectionTriggerType.Teleport);
        return true;
    }

    /// <summary>Modules move crew within a ship.</summary>
    public void TeleportCharacterToTargetRoom(CharacterBattleEntity character, RoomBattleEntity targetRoom, bool stunOnTeleport)
    {
        View.Teleported(character, arrives: false);
        // A grid already chosen in the target room is kept. A new one is asked for only when the
        // present one lies elsewhere or is missing.
        if (character.targetGrid?.RoomEntity != targetRoom)
            character.targetGrid = targetRoom.ShipBattleEntity!.GetGridForRoomEntry(targetRoom, character);
        // Without a grid there is nowhere to stand, so room, position and lift stay as they were.
        if (character.targetGrid == null) return;
        StandOnTarget(character);
        character.justTeleported = true;
        character.currentShip!.CharacterReleaseLift(character);
        character.currentShip.ChangeRoom(character, character.CurrentRoom, targetRoom);
        character.TargetRoom?.CharacterCancelTarget(character);
        targetRoom.CharacterTargeting(character);
        if (stunOnTeleport) character.TakeStunEffect(ArrivalStun, null, ignoreCollection: true);
        character.Path.Clear();
        character.noPathRoom.Clear();
        View.Teleported(character, arrives: true);
        character.React(CollectionTriggerType.Teleport);
    }

    /// <summary>Whatever lift it waited for, it is elsewhere now.</summary>
    private static void StandOnTarget(CharacterBattleEntity character)
    {
        character.isWaitingLift = false;
        // Without a target grid the position stays, but currentGrid still becomes null in the next
        // line.
        if (character.targetGrid is { } cell) character.Position = cell.LocalPosition;
        character.currentGrid = character.targetGrid;
    }
}
