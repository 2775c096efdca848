using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship.Rooms.Modules;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities.Rooms;
using Orvane.Model.Rules;

namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>Pulses, fire, gas and powers. Lengths are in frames; a protected room takes nothing new.</summary>
public partial class RoomBattleEntity
{
    private const int GiftFuse = 20;

    /// <summary>Effects that will go off later; few rooms ever have one.</summary>
    [Sync] private List<(int Frame, CharacterBattleEntity Source, double Damage)>? battleEffects;

    // Sealed, as all that each room asks for several times a frame: that is quicker.
    public sealed override int BurningCount { get; set; }
    public sealed override int PauseCount { get; set; }
    public sealed override bool IsPaused => PauseCount > 0;
    [Sync] public int PoisonCount { get; set; }

    public virtual void AffectedByEMP(int empLength, bool checkCap)
    {
        if (empLength < 1 || InvulnerableCount > 0) return;
        int length = CalculateEMPDamage(empLength, checkCap);
        PauseCount = length;
        ModulesEMP(length);
    }

    public void TakeBurningLength(int fireLength, bool checkCap)
    {
        if (fireLength < 1 || InvulnerableCount > 0) return;
        int resistance = Room.fireResistance;
        foreach (ModuleEntity module in modules)
        {
            if (module is ModuleBattleEntity { CanFunction: true,
                Item.ItemDesign: { ModuleType: ModuleType.WaterSprinkler, IsDestroyed: false } sprinkler })
                resistance += BattleMath.Saturate(sprinkler.EnhancementValue);
        }
        int length = (int)((long)fireLength * 100 / Math.Max(1, resistance + 100));
        BurningCount = checkCap ? Longer(BurningCount, length) : Math.Max(BurningCount, length);
    }

    public void TakePoisonLength(int poisonLength)
    {
        if (InvulnerableCount < 1) PoisonCount = Math.Max(PoisonCount, poisonLength);
    }

    /// <summary>What a missile brings besides damage. Each room that it hits is asked before its damage.</summary>
    public void AffectedByMissile(MissileDesign missileDesign, double damageMod)
    {
        if (InvulnerableCount > 0) return;
        // One draw for the whole frame: either all rooms that are hit in it break, or none.
        if (missileDesign.BreachChance >= 100 || missileDesign.BreachChance > Battle.GetRandomNumberWithCurrentFrame(100, 0, 0))
            AffectedByBreach(BattleMath.Saturate(missileDesign.BreachLength * damageMod));
        AffectedByEMP(BattleMath.Saturate(missileDesign.EMPLength * damageMod), checkCap: false);
        TakeBurningLength(BattleMath.Saturate(missileDesign.FireLength * damageMod), checkCap: false);
        int frozen = BattleMath.Saturate(missileDesign.StunLength * damageMod);
        if (frozen < 1) return;
        using ListStack<CharacterBattleEntity>.Loan crew = EverybodyInRoom();
        foreach (CharacterBattleEntity member in crew)
            if (member.IsAlive) member.TakeFreezeEffect(frozen, null, ignoreCollection: false);
    }

    /// <summary>The powers that act on the room itself.</summary>
    public void CharacterUsedSuperPower(CharacterBattleEntity characterEntity, SpecialAbilityType abilityType, double abilityStat)
    {
        int strength = BattleMath.Saturate(abilityStat);
        switch (abilityType)
        {
            case SpecialAbilityType.AddReload:
                SpeedUpLoading(abilityStat);
                Battle.View.Play("FlagAnimation", this);
                break;
            case SpecialAbilityType.DeductReload: AffectedByEMP(strength, checkCap: false); break;
            case SpecialAbilityType.SetFire: TakeBurningLength(strength, checkCap: false); break;
            case SpecialAbilityType.PoisonRoom: TakePoisonLength(strength); break;
            case SpecialAbilityType.XmasExplosion:
                (battleEffects ??= []).Add((Battle.currentFrame + GiftFuse, characterEntity, abilityStat));
                Battle.View.Play("Xmas Gift", this);
                break;
        }
    }

    /// <summary>Heals whoever of the healer's side is worst off, apart from the healer.</summary>
    public void AffectedByMedicalSkill(CharacterBattleEntity characterEntity, int medical, bool percentBased)
    {
        CharacterBattleEntity? patient = null;
        foreach (CharacterBattleEntity member in characterEntity.OwnerId == OwnerId ? friendlyCharactersInRoom : enemyCharactersInRoom)
            if (member.IsAlive && member != characterEntity && member.Hp < member.MaxHp && (patient == null || member.Hp < patient.Hp))
                patient = member;
        if (patient == null) return;
        patient.ReceiveHealing(percentBased ? patient.MaxHp * medical / 100 : medical, characterEntity);
        Battle.View.Sound("Healing.ogg", characterEntity);
        Battle.View.Acted(characterEntity, CrewDeed.Heal, patient);
    }

    /// <summary>Hurts the member's enemies in this room, on whichever ship it is.</summary>
    public void DamageEnemyCrewsOfCrewInRoom(CharacterBattleEntity characterEntity, double damage)
    {
        using ListStack<CharacterBattleEntity>.Loan crew = Battle.CrewLists.Lend();
        if (characterEntity.IsOnAnotherShip) AddTargetableFriends(crew.List);
        else AddTargetableEnemies(crew.List);
        foreach (CharacterBattleEntity member in crew) member.TakeDamage(characterEntity, damage);
    }

    protected int CalculateEMPDamage(int empLength, bool checkCap) =>
        checkCap ? Longer(PauseCount, empLength) : Math.Max(PauseCount, empLength);

    protected void ModulesEMP(int empLength)
    {
        using ListStack<ModuleEntity>.Loan walked = Battle.ModuleLists.Lend(modules);
        foreach (ModuleEntity module in walked)
            if (module is ModuleBattleEntity { IsAlive: true, Item.ItemDesign.ModuleType: not ModuleType.Sandbag } hit)
                hit.ApplyEMP(empLength);
    }

    /// <summary>Each second the fire eats into the room and hurts all in it, whom no protection of the room saves.</summary>
    private void FireDamage()
    {
        if (InvulnerableCount < 1) TakeDamage(0, BurningCount / 5, ignoreModules: false);
        using ListStack<CharacterBattleEntity>.Loan crew = EverybodyInRoom();
        foreach (CharacterBattleEntity member in crew)
            if (member.IsAlive) member.TakeFireDamage(BurningCount / 2, this);
    }

    private void CheckRoomBattleEffects(List<(int Frame, CharacterBattleEntity Source, double Damage)> effects)
    {
        // Of two that are due, the second moves into the place of the first and waits for the next frame.
        for (int i = 0; i < effects.Count; i++)
        {
            (int frame, CharacterBattleEntity source, double damage) = effects[i];
            if (frame > Battle.currentFrame) continue;
            effects.RemoveAt(i);
            DamageEnemyCrewsOfCrewInRoom(source, damage);
            Battle.View.Play("Skill_Explosion", this);
        }
    }

    /// <summary>The longer of two, and half of the other.</summary>
    private static int Longer(int before, int added) => before < added ? added + (int)(before * 0.5f) : before + (int)(added * 0.5f);
}
