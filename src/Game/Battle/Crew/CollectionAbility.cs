/*
 * Carries out one use of a collection's bonus in a battle. Act picks a branch by the collection's
 * enhancement type, tests whether it can apply, and returns whether it did. A branch that applies
 * calls Fire, which takes one use off the bonus and stamps the member with the current frame; Cast
 * does that counting by itself, because it may have to give the use back. Act doesn't test how
 * many uses remain or how long ago the last one was. Some branches also hand a changed number back
 * through returnValue.
 */
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Modules;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities.Rooms;
using Orvane.Model.Rules;
using static Orvane.Model.Shared.Enums.EnhancementType;

namespace Orvane.Game.Battle.Crew;

/// <summary>
/// One use of the ability that a complete collection gives its members. What it does depends on its kind; most act on the member,
/// on a friend, on an enemy in reach, or on a room.
/// </summary>
internal readonly struct CollectionAbility(CharacterBattleEntity member, CollectionDesign collection, CollectionBonus bonus,
    double argument, CharacterBattleEntity? other, RoomBattleEntity? room)
{
    /// <summary>
    /// The strength of the bonus in two forms: value keeps its fraction for percentages and damage,
    /// whole is the saturated integer for frames, counts and amounts. The meaning of variant
    /// changes with the kind: a duration, a cap, a design id or a choice of target.
    /// </summary>
    private readonly double value = bonus.enhancementValue;
    private readonly int whole = BattleMath.Saturate(bonus.enhancementValue), variant = collection.Argument;

    private BattleFrameController Battle => member.Battle;

    /// <summary>The member of the own side for whom the power is meant.</summary>
    private CharacterBattleEntity Friend => other != null && other.OwnerId == member.OwnerId ? other : member;

    /// <summary>
    /// Takes other if it belongs to the other side, and otherwise whoever the member's room offers
    /// as attackable. It is null when the member is in no room or nobody is in reach.
    /// </summary>
    private CharacterBattleEntity? Enemy =>
        other != null && other.OwnerId != member.OwnerId ? other : member.CurrentRoom?.GetAttackableCharacter(member.IsOnAnotherShip);

    /// <summary>
    /// Both are false without a room, so a branch guarded by either may use room without a further
    /// null test.
    /// </summary>
    private bool IsOwnRoom => room != null && room.OwnerId == member.OwnerId;
    private bool IsEnemyRoom => room != null && room.OwnerId != member.OwnerId;

    /// <summary>
    /// False means that the branch found nothing to do. A kind whose guard fails ends in the
    /// default branch, so no use is spent.
    /// </summary>
    public bool Act(ref double returnValue)
    {
        EnhancementType kind = collection.EnhancementType;
        switch (kind)
        {
            case var stat when stat.IsStat():
                Fire();
                Strengthen(kind);
                break;
            // The value is a percentage of the member's attack: 150 with an attack of 8 gives 12.
            // Without a character record the damage is 0.
            case SharpShooterSkill: return Strike(value * (member.Character?.Attack ?? 0) / 100, isCritical: true);
            // Here the percentage is of the victim's full hit points: 25 against a maximum of 2000
            // gives 500.
            case InstantKillSkill: return Enemy is { } victim && Strike(victim.MaxHp * value / 100, isCritical: true);
            case DirectDamage: return Strike(value, isCritical: false);
            // RiseAgain takes a fraction, so a value of 50 is passed as 0.5.
            case ResurrectSkill when argument <= 0:
                member.RiseAgain(value / 100);
                Fire();
                break;
            case FreezeAttackSkill when Enemy is { } enemy:
                Fire();
                enemy.TakeFreezeEffect(whole, member, ignoreCollection: false);
                break;
            case EmpSkill when IsEnemyRoom:
                Fire();
                room!.AffectedByEMP(whole, checkCap: false);
                break;
            case FireSkill when IsEnemyRoom:
                Fire();
                room!.TakeBurningLength(whole, checkCap: false);
                break;
            case BloodThirstSkill when member.IsAlive:
                Fire();
                Drink();
                break;
            // The room must be tested first, since Allies reads it. Somebody alive must be hurt,
            // or the use is kept.
            case MedicalSkill when room != null && Allies.Exists(static ally => ally.IsAlive && ally.Hp < ally.MaxHp):
                Fire();
                room.AffectedByMedicalSkill(member, whole, variant == 1);
                break;
            // Needs a friend with at least 1 stamina left. The Stamina setter caps the sum at
            // MaxStamina.
            case StaminaRegenSkill when Friend.Stamina >= 1:
                Friend.Stamina += whole;
                Fire();
                break;
            // This kind and the next hold the same pair the other way round: here whole is the
            // percentage and variant the frames, there variant is the percentage and whole the
            // frames.
            case DamageReductionSkill:
                Fire();
                Protect(whole, variant);
                break;
            case DamageReductionTimeSkill:
                Fire();
                Protect(variant, whole);
                break;
            // Variant 1 needs a positive argument and stores nothing; its true result is the whole
            // answer. Other variants set the friend's count to whole, replacing what was there.
            case PreventStatusSkill when variant != 1 || argument > 0:
                if (variant != 1) Friend.OvBattleCharacter?._preventStatusCount = whole;
                Fire();
                break;
            // Takes a fixed amount off: an argument of 500 and a value of 200 leave 300. Here
            // variant is the number of blows.
            case PreventDamageSkill:
                Fire();
                Soften(ref returnValue, argument - value, variant, whole, 0);
                break;
            // Takes a percentage off: an argument of 500 and a value of 30 leave 350.
            case ReduceFutureDamage:
                Fire();
                Soften(ref returnValue, (1 - value / 100) * argument, variant, 0, value);
                break;
            // As above with the numbers swapped: variant is the percentage and whole the number of
            // blows. Dividing by 100.0 keeps the fraction, which integer division would drop.
            case ReduceFutureDamageInstance:
                Fire();
                Soften(ref returnValue, (1 - variant / 100.0) * argument, whole, 0, variant);
                break;
            case SpawnModuleSkill: return SpawnModule();
            case SpawnCrewSkill: return SpawnCrew();
            case GainItemSkill: return GainItem();
            case CastAbilitySkill: return Cast((SpecialAbilityType)variant);
            case CastAssignedAbilitySkill: return Cast(member.Character?.CharacterDesign?.SpecialAbilityType ?? SpecialAbilityType.None);
            // Variant 1 raises only walking, 2 only running, and other variants both.
            case MoveSpeedBoost when Friend.OvBattleCharacter is { } runner:
                if (variant != 2) runner._walkBonus += whole;
                if (variant != 1) runner._runBonus += whole;
                Fire();
                break;
            case ApplyArmorSkill when IsOwnRoom:
                // A variant of at least 1 is a ceiling for the sum: 8 and 5 more with a variant of
                // 10 give 10. Otherwise armor adds up without a limit here.
                int defence = room!.TempDefense + whole;
                room.TempDefense = variant >= 1 ? Math.Min(defence, variant) : defence;
                Battle.View.Gained(room, kind, value);
                Fire();
                break;
            case ReduceRoomStatusSkill when IsOwnRoom: return CleanRoom(room!);
            case ReduceCrewStatusSkill: return CleanCrew(ref returnValue);
            case RepairModuleSkill when IsOwnRoom: return RepairModule();
            // FRAME_SIZE caps what is added, not the total. A counter of 10 with a whole of 20
            // gains 30 and becomes 40, if the cap is no lower than 30.
            case ReduceActionCooldown:
                // What has passed already counts twice.
                Friend.actionCounter += Math.Min(Friend.actionCounter + whole, BattleFrameController.FRAME_SIZE);
                Fire();
                break;
            case RefreshAbility when member.WillHavePowerAgain():
                Fire();
                break;
            case Cloak:
                // Adds to the frames that are left, so a second use prolongs the first.
                member.CloakingFrame += whole;
                Fire();
                break;
            // The value is the percentage, passed as a fraction, and variant the second number;
            // the next kind swaps the two.
            case RoomDamageBoost when IsOwnRoom && room is WeaponRoomEntity:
                room.AddDamageModToQueue(value / 100, variant);
                Fire();
                break;
            case RoomDamageBoostInstance when IsOwnRoom && room is WeaponRoomEntity:
                room.AddDamageModToQueue(variant / 100.0, whole);
                Fire();
                break;
            case DestroyModules when IsEnemyRoom: return Wreck(room!);
            default: return false;
        }
        return true;
    }

    /// <summary>The crew of the room's owner, also when the member has boarded the ship. Battles that are stored count on it.</summary>
    private List<CharacterBattleEntity> Allies => room!.friendlyCharactersInRoom;

    /// <summary>Counts one use and shows it.</summary>
    private void Fire()
    {
        // The count lives in the bonus and the frame on the member, so both outlast this struct.
        bonus.usesRemaining--;
        member.lastPassiveUseFrame = Battle.currentFrame;
        Battle.View.Play(collection.TriggerAnimation, member);
    }

    /// <summary>
    /// Variant 1 strengthens the living crew in the room except the member, variant 2 includes it.
    /// Other variants, or a missing room, strengthen the member alone.
    /// </summary>
    private void Strengthen(EnhancementType kind)
    {
        if (variant is not (1 or 2) || room == null)
        {
            member.Character?.GainTempStats(kind, value);
            Battle.View.Gained(member, kind, value);
            return;
        }
        foreach (CharacterBattleEntity ally in Allies)
        {
            if (!ally.IsAlive || (variant == 1 && ally == member)) continue;
            ally.Character?.GainTempStats(kind, value);
            Battle.View.Gained(ally, kind, value);
        }
    }

    /// <summary>
    /// Looks the enemy up itself, and without one returns false before a use is spent.
    /// </summary>
    private bool Strike(double damage, bool isCritical)
    {
        if (Enemy is not { } victim) return false;
        Fire();
        victim.TakeDamage(member, damage);
        if (isCritical) Battle.View.Sound("CriticalHit.ogg", member);
        return true;
    }

    private void Drink()
    {
        // The percentage is of the member's maximum for variant 2, of the other's maximum for
        // variant 1, and otherwise of the argument. This local hides the field of the same name. A
        // value of 25 on 450 gives 112.5, floored to 112.
        double whole = variant switch { 2 => member.MaxHp, 1 => other?.MaxHp ?? 0, _ => argument };
        if (value > 0) member.Recover(Math.Floor(value / 100 * whole));
    }

    private void Protect(int percent, int frames)
    {
        // Overwrites a protection that is still running; the two don't add up.
        if (Friend.OvBattleCharacter is not { } record) return;
        record._damageReduction = percent;
        record._damageReductionTimeCount = frames;
    }

    /// <summary>The blow that set it off counts as the first of those that it softens.</summary>
    private void Soften(ref double returnValue, double left, int instances, int direct, double percent)
    {
        // With a positive argument and 3 instances, this blow is softened through returnValue and
        // 2 are queued. Without one, returnValue stays as it was and all 3 are queued.
        if (argument > 0)
        {
            returnValue = Math.Max(0, left);
            instances--;
        }
        if (instances >= 1) member.AddDamageReductionToQueue(direct, percent, instances);
    }

    private bool SpawnModule()
    {
        // Works only at home, and one column must stay free: a room of 3 columns takes no further
        // module once it has 2.
        if (member.IsOnAnotherShip || room == null || room.modules.Count >= room.RoomDesign.Columns - 1
            || member.shipEntity?.OvShip is not OvBattleShip ship) return false;
        OvItem item = ship.GetItemByItemDesignId(variant) ?? Added(ship);
        if (item.ItemDesign == null) return false;
        Fire();
        ModuleEntity module = room.CreateModule(item);
        // The module gets the list's present count as its index, which is the place it takes once
        // added. Adding it first would shift that index by one.
        module.InitializeModule(item, room, room.modules.Count);
        room.modules.Add(module);
        return true;
    }

    private OvBattleItem Added(OvBattleShip ship)
    {
        OvBattleItem item = new() { Quantity = 1, ItemDesignId = variant, ShipId = ship.ShipId };
        ship.AddItemToShip(item);
        return item;
    }

    private bool SpawnCrew()
    {
        // Uses the room where the member stands, not the room that was passed in. It needs a free
        // crew slot and a known design.
        if (member.CurrentRoom is not { HasAvailableCrewSlots: true } here
            || Lookups.Current.Find<CharacterDesign>(variant) is not { } design) return false;
        Fire();
        Battle.CreateTemporaryCrew(0, here, design, member.ShipBattleEntity!, whole);
        return true;
    }

    private bool GainItem()
    {
        CharacterBattleEntity friend = Friend;
        if (Lookups.Current.Find<ItemDesign>(variant) is not { } design || friend.Character is not { } record
            || friend.shipEntity?.OvShip is not OvBattleShip ship) return false;
        // A friend who already wears something of this sub type gets nothing, and the use is kept.
        if (record.GetFirstEquippedItemOfItemSubType(design.ItemSubType) != null) return false;
        OvBattleItem item = new()
        {
            Quantity = 1,
            ItemDesignId = variant,
            ShipId = ship.ShipId,
            BonusEnhancementType = design.EnhancementType,
            BonusEnhancementValue = value,
        };
        ship.AddItemToShip(item);
        Fire();
        record.EquippedItems.Add(item);
        // Hit points are kept in hundredths, so the bonus is converted before it is added to the
        // current ones.
        if (design.EnhancementType == EnhancementType.Hp) friend.Hp += BattleMath.Hundredths(value);
        return true;
    }

    /// <summary>A power that can't be used gives the use back, but not the time.</summary>
    private bool Cast(SpecialAbilityType power)
    {
        member.lastPassiveUseFrame = Battle.currentFrame;
        // The use is already taken while the power runs, and returned only if it fails. Fire isn't
        // called, so the collection's own animation isn't played.
        bonus.usesRemaining--;
        if (Battle.CharacterCastSuperPower(member, power, value)) return true;
        bonus.usesRemaining++;
        return false;
    }

    /// <summary>
    /// The share of a status that remains: a value of 30 leaves 0.7. The cap of 1 keeps a negative
    /// value from lengthening it.
    /// </summary>
    private double Left => Math.Min((100 - value) / 100, 1);

    private bool CleanRoom(RoomBattleEntity dirty)
    {
        bool burns = dirty.BurningCount >= 1;
        bool isPaused = dirty.IsPaused;
        bool isPoisoned = dirty.PoisonCount > 0;
        // Variants 1, 2 and 3 each look at one status. Other variants need a fire or a pause to
        // start, but then shorten the poison as well. The casts cut fractions off: 0.7 of 5
        // becomes 3.
        if (!(variant switch { 1 => burns, 2 => isPaused, 3 => isPoisoned, _ => burns || isPaused })) return false;
        if (variant is not (2 or 3)) dirty.BurningCount = (int)(Left * dirty.BurningCount);
        if (variant is not (1 or 3)) dirty.PauseCount = (int)(Left * dirty.PauseCount);
        if (variant is not (1 or 2)) dirty.PoisonCount = (int)(Left * dirty.PoisonCount);
        Fire();
        return true;
    }

    private bool CleanCrew(ref double returnValue)
    {
        // Set before any test, so the caller gets the argument back unchanged even when the result
        // is false.
        returnValue = argument;
        // A positive argument is only scaled: 200 with a value of 50 returns 100, and the friend's
        // own counters stay untouched. Otherwise the counters that it already has are shortened.
        if (argument > 0)
        {
            returnValue = Left * argument;
            Fire();
            return true;
        }
        CharacterBattleEntity friend = Friend;
        bool isStunned = friend.IsPaused;
        bool isPoisoned = friend.PoisonCount > 0;
        if (!(variant switch { 1 => isStunned, 2 => isPoisoned, _ => isStunned || isPoisoned })) return false;
        if (variant != 2)
        {
            friend.PauseCount = (int)(Left * friend.PauseCount);
            friend.StunCount = (int)(Left * friend.StunCount);
        }
        if (variant != 1) friend.PoisonCount = (int)(Left * friend.PoisonCount);
        Fire();
        return true;
    }

    private bool RepairModule()
    {
        // Repairs just the first damaged module in list order that still has hit points and whose
        // design qualifies, then stops.
        foreach (ModuleEntity module in room!.modules)
        {
            if (module is not ModuleBattleEntity { HpRemaining: >= 1, Item.ItemDesign: { Priority: >= 1, IsDestroyed: false } } hurt
                || hurt.HpRemaining >= hurt.ModuleMaxHp) continue;
            Fire();
            hurt.Repair(whole);
            return true;
        }
        return false;
    }

    private bool Wreck(RoomBattleEntity enemy)
    {
        // The loop only looks for a living module of the wanted type, so that no use is spent
        // without one. It returns right after the destruction and doesn't walk on through a list
        // that may have changed.
        foreach (ModuleEntity module in enemy.modules)
        {
            if (module is not ModuleBattleEntity { IsAlive: true } || (int)(module.Item?.ItemDesign?.ModuleType ?? 0) != variant) continue;
            enemy.DestroyRoomModules(whole, (ModuleType)variant);
            Fire();
            return true;
        }
        return false;
    }
}
