/*
 * Builds on the trap's clock: Trigger remembers the guest and starts it, and once the time is up
 * the trap calls ActivateModule in each frame until jobDone is set. The trigger frame is never
 * cleared, so the first guest remains the only target.
 */
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities.Rooms;

namespace Orvane.Game.Battle.Ship.Rooms.Modules;

/// <summary>Throws whoever set it off into another room, and again whenever they come back, as long as it can.</summary>
public sealed class BouncerModuleEntity : TrapModuleEntity
{
    [Sync] private int remainingCharges;
    [Sync] private CharacterBattleEntity? targetCharacter;

    protected override int TriggerTime => 60;

    public override void InitializeModule(OvItem item, RoomEntity room, int index)
    {
        base.InitializeModule(item, room, index);
        remainingCharges = item.ItemDesign?.ModuleArgument ?? 0;
    }

    /// <summary>Their answer is asked for twice: by the trap, and by the bouncer.</summary>
    public override bool Trigger(CharacterBattleEntity triggeringCharacter)
    {
        if (remainingCharges < 1 || !base.Trigger(triggeringCharacter)) return false;
        TellTrigger(triggeringCharacter);
        targetCharacter = triggeringCharacter;
        return true;
    }

    protected override void ActivateModule()
    {
        // While the guest is elsewhere nothing is spent, and the next frame looks again; that is
        // how a returning guest is thrown without a new trigger.
        if (targetCharacter is not { IsAlive: true } guest || guest.CurrentRoom != roomEntity) return;
        List<RoomBattleEntity> rooms = ShipBattleEntity!.RoomEntitiesWithHp;
        int draw = Battle.GetRandomNumberWithCurrentFrameByGlobalIndex(rooms.Count);
        // A full room costs no charge either.
        if (rooms.Count == 0 || rooms[BattleRandom.Place(draw, rooms.Count)] is not { } room
            || room.GetCharacterPositionFromRoom(guest, getTrue: true) == -1) return;
        guest.currentShip?.CharacterChangeTargetRoom(room, guest);
        guest.TargetRoom = room;
        Battle.TeleportCharacterToTargetRoom(guest, room, stunOnTeleport: true);
        // Only the last charge reaches the base, which sets jobDone. With 3 charges, two throws
        // leave the trap running and the third ends it.
        if (--remainingCharges <= 0) base.ActivateModule();
    }
}
