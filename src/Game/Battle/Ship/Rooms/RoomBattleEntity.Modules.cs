namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>The modules in the room.</summary>
public partial class RoomBattleEntity
{
    /// <summary>Traps and turrets go off.</summary>
    public void TriggerModules(CharacterBattleEntity triggeringCharacter) => Pending.Note();

    /// <summary>Calls one of the room's own crew home. True when a module did.</summary>
    public bool CanTriggerRecallModule(CharacterBattleEntity triggeringCharacter) => Pending.Noted(false);

    /// <summary>None stands for every type.</summary>
    public void DestroyRoomModules(int maxModulesDestroyed, ModuleType moduleType) => Pending.Note();

    public override ModuleEntity CreateModule(OvItem moduleItem) => Pending.Noted(new ModuleBattleEntity());
}
