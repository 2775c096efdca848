using Orvane.Game.Battle.Crew;
using Orvane.Game.Entities.Rooms;

namespace Orvane.Game.Battle.Ship.Rooms.Modules;

/// <summary>Brings crew of its own ship into its room.</summary>
public sealed class RecallModuleEntity : ModuleBattleEntity
{
    [Sync] public int remainingCharges;

    public override void InitializeModule(OvItem item, RoomEntity room, int index)
    {
        base.InitializeModule(item, room, index);
        remainingCharges = item.ItemDesign?.ModuleArgument ?? 0;
    }

    /// <summary>True only when it has called somebody for the last time.</summary>
    public override bool Trigger(CharacterBattleEntity triggeringCharacter)
    {
        if (!base.Trigger(triggeringCharacter) || remainingCharges <= 0) return false;
        TellTrigger(triggeringCharacter);
        Battle.TeleportCharacterToTargetRoom(triggeringCharacter, RoomBattleEntity, stunOnTeleport: false);
        Battle.View.Sound("Beep.ogg", this);
        if (--remainingCharges > 0) return false;
        ActivateModule();
        return true;
    }
}
