using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship.Rooms.Modules;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities.Rooms;
using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>The modules in the room.</summary>
public partial class RoomBattleEntity
{
    public override ModuleEntity CreateModule(OvItem moduleItem)
    {
        ModuleBattleEntity module = moduleItem.ItemDesign?.ModuleType switch
        {
            ModuleType.Trap => new TrapModuleEntity(),
            ModuleType.Sandbag => new SandbagModuleEntity(),
            ModuleType.Turret => new TurretModuleEntity(),
            ModuleType.Recall => new RecallModuleEntity(),
            ModuleType.Bouncer => new BouncerModuleEntity(),
            _ => new(),
        };
        module.reviveAction = () => ReviveModule(module);
        return module;
    }

    /// <summary>Sets off traps and turrets.</summary>
    public void TriggerModules(CharacterBattleEntity triggeringCharacter)
    {
        using ListStack<ModuleEntity>.Loan walked = Battle.ModuleLists.Lend(modules);
        foreach (ModuleEntity module in walked)
            if (module is ModuleBattleEntity { IsTriggeredByEnemies: true, Item.ItemDesign.IsDestroyed: false, CanFunction: true } armed)
                armed.Trigger(triggeringCharacter);
    }

    /// <summary>Calls one of the room's own crew home. True when a module did.</summary>
    public bool CanTriggerRecallModule(CharacterBattleEntity triggeringCharacter)
    {
        if (BeaconFor(triggeringCharacter) is not { } beacon) return false;
        beacon.Trigger(triggeringCharacter);
        return true;
    }

    /// <summary>The module that would call the member home, from afar.</summary>
    public RecallModuleEntity? BeaconFor(CharacterBattleEntity member)
    {
        if (member.OwnerId != OwnerId || member.IsOnAnotherShip) return null;
        if (member.CurrentRoom == this || IsCharacterInAdjacentRoom(member)) return null;
        foreach (ModuleEntity module in modules)
            if (module is RecallModuleEntity { remainingCharges: > 0, Item.ItemDesign.IsDestroyed: false, CanFunction: true } beacon)
                return beacon;
        return null;
    }

    /// <summary>Does once what the module is there for, and takes it out of the room.</summary>
    public void ModuleMakeEffect(ModuleBattleEntity thisModuleEntity)
    {
        ModuleActivation(thisModuleEntity);
        Battle.View.WentOff(thisModuleEntity);
        if (thisModuleEntity.Item?.ItemDesign is { } design)
        {
            if (design.SoundFileId == 0) Battle.View.Sound("Grenade.ogg", this);
            else Battle.View.Sound(design.SoundFileId, this);
        }
        thisModuleEntity.DestroyModule();
        modules.Remove(thisModuleEntity);
    }

    /// <summary>ModuleType.None stands for every type.</summary>
    public void DestroyRoomModules(int maxModulesDestroyed, ModuleType moduleType)
    {
        using ListStack<ModuleEntity>.Loan walked = Battle.ModuleLists.Lend(modules);
        foreach (ModuleEntity module in walked)
        {
            if (maxModulesDestroyed < 1) return;
            if (module is not ModuleBattleEntity { IsAlive: true, Item.ItemDesign: { IsDestroyed: false } design } whole) continue;
            if (moduleType != ModuleType.None && design.ModuleType != moduleType) continue;
            TakeOut(whole);
            maxModulesDestroyed--;
        }
    }

    public void DestroyAllRoomModules(bool destroySandbags)
    {
        using ListStack<ModuleEntity>.Loan walked = Battle.ModuleLists.Lend(modules);
        foreach (ModuleEntity module in walked)
        {
            if (module is not ModuleBattleEntity { IsAlive: true, Item.ItemDesign: { IsDestroyed: false } design } whole) continue;
            if (destroySandbags || design.ModuleType is not (ModuleType.Sandbag or ModuleType.Turret)) TakeOut(whole);
        }
    }

    private void TakeOut(ModuleBattleEntity module)
    {
        module.DisableModulePermanently();
        modules.Remove(module);
    }

    /// <summary>The module's effect hurts both sides.</summary>
    private void ModuleActivation(ModuleBattleEntity module)
    {
        if (module.Item?.ItemDesign is not { } design) return;
        int strength = BattleMath.Saturate(design.EnhancementValue);
        using ListStack<CharacterBattleEntity>.Loan crew = EverybodyInRoom();
        foreach (CharacterBattleEntity member in crew)
        {
            if (!member.IsAlive) continue;
            if (design.EnhancementType == EnhancementType.Attack) member.TakeDamage(BattleMath.Hundredths(strength));
            else if (design.EnhancementType == EnhancementType.FreezeAttackSkill)
                member.TakeFreezeEffect(strength, module, ignoreCollection: false);
        }
    }

    /// <summary>A trap that works again catches whoever stands in it.</summary>
    private void ReviveModule(ModuleBattleEntity revivedModule)
    {
        if (revivedModule is not TrapModuleEntity trap) return;
        for (int i = 0; i < enemyTargetingCharacters.Count; i++)
        {
            CharacterBattleEntity member = enemyTargetingCharacters[i];
            if (member.CurrentRoom != this || member.IsInvulnerable || member.Cloaking
                || (trap is BouncerModuleEntity && member.TargetRoom != this)) continue;
            trap.Trigger(member);
            return;
        }
    }
}
