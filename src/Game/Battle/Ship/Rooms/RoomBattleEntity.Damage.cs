using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship.Rooms.Modules;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Rooms;
using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Damage to the room, and its repair. All in hundredths of a hit point.</summary>
public partial class RoomBattleEntity
{
    private const int ForEver = 9999999;

    private bool _isAlive = true;

    public override bool IsAlive
    {
        get => _isAlive;
        set
        {
            _isAlive = value;
            DestroyRoom(!value);
        }
    }

    /// <summary>Defense for this battle only.</summary>
    [Sync] public int TempDefense
    {
        get => Room.tempDefence;
        set => Room.tempDefence = value;
    }

    /// <summary>
    /// Walls and other defenses take their share; only piercing damage passes
    /// them. Answers what the room could not take, which goes to the hull.
    /// </summary>
    public int TakeDamage(int amount, int APDamage, bool ignoreModules)
    {
        int left = AfterDefence(amount);
        if (DisableCount > 0) return left;
        if (InvulnerableCount >= 1) return 0;
        for (int i = 0; i < modules.Count && !ignoreModules; i++)
        {
            if (modules[i] is not ModuleBattleEntity { Item.ItemDesign: { Priority: >= 1, IsDestroyed: false } } barrier) continue;
            if (APDamage > 0 && barrier.HpRemaining > 0) APDamage = barrier.AbsorbDamage(APDamage);
            if (left > 0 && barrier.HpRemaining > 0) left = barrier.AbsorbDamage(left);
        }
        int total = APDamage + left;
        if (total <= 0) return 0;
        int beyond = Math.Max(0, left - Math.Max(BattleMath.Saturate(Hp) - APDamage, 0));
        ReceiveDamage(total);
        Battle.View.Damaged(this, total);
        return beyond;
    }

    /// <summary>What holds the room's own power breaks first, then what makes some.</summary>
    public virtual void ReceiveDamage(int totalDamage)
    {
        Room.TotalDamage += totalDamage;
        double before = Hp;
        int rest = Math.Max(0, totalDamage - Room.SystemPower);
        Room.SystemPower = Math.Max(0, Room.SystemPower - totalDamage);
        Room.PowerGenerated = Math.Max(0, Room.PowerGenerated - rest);
        Hp = Room.PowerGenerated + Room.SystemPower;
        Room.RoomReport?.damageHp += before - Hp;
        int usable = (int)Math.Floor(Hp / 100);
        if (Hp >= 0 && AssignedPower > usable)
        {
            ShipBattleEntity?.ReleasePower(AssignedPower - usable);
            AssignPower(usable);
        }
        if (Hp <= 0) Destroyed();
    }

    public virtual void Destroyed()
    {
        IsAlive = false;
        Hp = 0;
        ShipBattleEntity?.ReleasePower(AssignedPower);
        AssignPower(0);
        Room.RoomReport?.isDestroyed = true;
    }

    /// <summary>Power that it makes comes back first, then what it needs itself. A breached room can't be repaired.</summary>
    public virtual void RepairRoom(int repair)
    {
        if (DisableCount >= 1) return;
        Room.RoomReport?.repairedHp += Math.Min(repair, MaxHp - Hp);
        Hp = Math.Min(Hp + repair, MaxHp);
        int makes = Room.PowerGenerated + repair;
        if (makes > RoomDesign.MaxPowerGenerated)
        {
            Room.PowerGenerated = RoomDesign.MaxPowerGenerated;
            Room.SystemPower = Math.Min(Room.SystemPower + makes - RoomDesign.MaxPowerGenerated, RoomDesign.MaxSystemPower);
        }
        else Room.PowerGenerated = makes;
        // What never had hit points needs none to be whole again.
        if (IsAlive || (Hp <= 0 && MaxHp > 0)) return;
        Respawned();
        IsAlive = true;
    }

    /// <summary>The room works again, and so does what depends on it.</summary>
    public virtual void Respawned() => DestroyRoom(false);

    /// <summary>Nothing can repair it for the rest of the battle, however short the breach.</summary>
    public virtual void AffectedByBreach(int breachDuration)
    {
        // Hit points are hundredths already, so this is far more than the room has. The room's record counts all of it as damage.
        ReceiveDamage(BattleMath.Saturate(Hp * 100 + 1));
        DisableCount = breachDuration < 1 ? ForEver : Math.Max(DisableCount, breachDuration);
        DestroyAllRoomModules(true);
    }

    /// <summary>What a hit on the room does to all who are in it. Abilities may change it for those who come after.</summary>
    public void CharactersTakeDamage(GameEntity source, double damage)
    {
        if (InvulnerableCount > 0) return;
        using ListStack<CharacterBattleEntity>.Loan crew = EverybodyInRoom();
        foreach (CharacterBattleEntity member in crew)
        {
            if (!member.IsAlive) continue;
            bool isWarned = member.Enhancement == EnhancementType.PreventDamageSkill;
            if (!isWarned) member.TakeDamage(source, damage);
            member.CheckCollectionAbility(CollectionTriggerType.TakeDamageFromRoom, ref damage, damage, null, null);
            if (isWarned) member.TakeDamage(source, damage);
        }
    }

    public void DamageAllBarrierModules(int amount)
    {
        int damage = AfterDefence(amount);
        using ListStack<ModuleEntity>.Loan walked = Battle.ModuleLists.Lend(modules);
        foreach (ModuleEntity module in walked)
            if (module is ModuleBattleEntity { HpRemaining: > 0, Item.ItemDesign: { Priority: > 0, IsDestroyed: false } } barrier)
                barrier.AbsorbDamage(damage);
    }

    /// <summary>The room's own side first, each in the order in which they came.</summary>
    protected ListStack<CharacterBattleEntity>.Loan EverybodyInRoom()
    {
        ListStack<CharacterBattleEntity>.Loan crew = Battle.CrewLists.Lend(friendlyCharactersInRoom);
        crew.List.AddRange(enemyCharactersInRoom);
        return crew;
    }

    private int AfterDefence(int amount) => (int)((long)amount * 100 / Math.Max(1, TotalDefenceBonus + 100));

    private void DestroyRoom(bool destroy)
    {
        if (Room.destroyed == destroy) return;
        Room.destroyed = destroy;
        if (!destroy) return;
        Battle.View.Destroyed(this);
        using ListStack<CharacterBattleEntity>.Loan crew = EverybodyInRoom();
        foreach (CharacterBattleEntity member in crew)
        {
            if (member.IsAlive) member.React(CollectionTriggerType.RoomDestruction);
        }
    }
}
