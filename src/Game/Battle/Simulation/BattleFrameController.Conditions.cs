/*
 * Decides whether a condition holds and, for a caller who passes a list, notes which entities made
 * it hold. The public questions end in Search or Room: the category picks the ship and the
 * candidates, Matches has Read fetch one pair of numbers from a candidate, and Compare sets it
 * against the condition's value. Conditions on Count skip Read and go through Counts, which notes
 * a plain 1 instead of an entity's id. Answers about the Hp of a ship's rooms are kept in its
 * MeantRooms and used again until RoomHpChanges differs. Both ships must have joined the battle
 * first, since the enemy is reached through enemyShipEntity.
 */
using Orvane.Game.Battle.Crafts;
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Missiles;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Ship.Rooms.Systems;
using Orvane.Game.Battle.Ship.Rooms.Weapons;
using Orvane.Game.Entities;
using Orvane.Model.Rules;
using static Orvane.Model.Shared.Enums.ConditionTypeCategory;

namespace Orvane.Game.Battle.Simulation;

/// <summary>
/// Whether the condition of an order holds for whoever asks. A condition looks at some entities, reads one value of each and
/// compares it; to hold, one match is enough.
/// </summary>
public sealed partial class BattleFrameController
{
    /// <summary>
    /// StopValue gives this for percentage comparisons, whose parameter value is a percentage and
    /// not a number to count up to. Other comparisons stop at their value or one past it: Lower 3
    /// is settled at 3, Higher 3 only at 4.
    /// </summary>
    private const int CountAll = 99999;

    /// <summary>
    /// Appends to the list without clearing it, so the caller has to empty it before a new
    /// question. An unchanged list means that the condition doesn't hold.
    /// </summary>
    public void AddIdsThatSatisfy(ConditionTypeDesign condition, GameEntity asker, List<int> ids) => Search(condition, asker, ids);

    /// <summary>
    /// Passing no list lets the search through rooms stop early, and nothing is noted.
    /// </summary>
    public bool Holds(ConditionTypeDesign condition, GameEntity asker) => Search(condition, asker, null);

    /// <summary>Removes the rooms for which the condition would hold as well, were they the asker's target.</summary>
    public void RemoveAlike(List<RoomBattleEntity> rooms, ConditionTypeDesign condition, GameEntity asker)
    {
        // Runs backwards because RemoveAt shifts the later rooms down; going forwards would skip
        // the room after each removed one. For a condition that isn't about the target room, the
        // choice of target changes nothing, so every room counts as alike and the list ends up
        // empty.
        for (int i = rooms.Count - 1; i >= 0; i--)
            if (condition.ConditionTypeCategory != TargetRoom || Room(rooms[i], condition, asker, null)) rooms.RemoveAt(i);
    }

    /// <summary>Without a list, the search ends at the first match.</summary>
    private bool Search(ConditionTypeDesign condition, GameEntity asker, List<int>? ids)
    {
        ConditionTypeCategory category = condition.ConditionTypeCategory;
        if (category == ConditionTypeCategory.None)
        {
            // No entity is meant here. The 1 only keeps the list from being empty, which would
            // read as a condition that doesn't hold.
            ids?.Add(1);
            return true;
        }
        // An asker that isn't on the defending ship is treated as the attacker's.
        ShipBattleEntity own = asker.shipEntity == defendingShipEntity ? defendingShipEntity! : attackingShipEntity!;
        ShipBattleEntity enemy = own.enemyShipEntity!;
        // A category that isn't listed counts as zero entities: Count Lower 1 holds for it, while
        // a condition on Hp or any other value doesn't.
        return category switch
        {
            YourShip => One(own, condition, asker, ids),
            EnemyShip => One(enemy, condition, asker, ids),
            Current => One(asker, condition, asker, ids),
            YourRoom => Rooms(own, withoutHp: false, condition, asker, ids),
            EnemyRoom => Rooms(enemy, withoutHp: false, condition, asker, ids),
            AllFriendlyRoom => Rooms(own, withoutHp: true, condition, asker, ids),
            AllEnemyRoom => Rooms(enemy, withoutHp: true, condition, asker, ids),
            TargetRoom or CurrentRoom or OriginRoom => Room(RoomOf(asker, category), condition, asker, ids),
            YourCraft => Crafts(own, condition, asker, ids),
            EnemyCraft => Crafts(enemy, condition, asker, ids),
            YourMissiles => Missiles(own, condition, asker, ids),
            EnemyMissiles => Missiles(enemy, condition, asker, ids),
            _ => Counts(condition, 0, ids),
        };
    }

    /// <summary>The one room that the condition looks at. Crew in a room of one cell are in none.</summary>
    private static RoomBattleEntity? RoomOf(GameEntity asker, ConditionTypeCategory category) => (category, asker) switch
    {
        (TargetRoom, CharacterBattleEntity member) => member.TargetRoom,
        (TargetRoom, RoomBattleEntity room) => room.TargetRoom,
        (OriginRoom, CharacterBattleEntity member) => member.OriginRoom,
        (_, CharacterBattleEntity { CurrentRoom: { RoomDesign.IsSingleGrid: false } here }) => here,
        _ => asker as RoomBattleEntity,
    };

    /// <summary>
    /// A single entity counts as one, so Count Equal 1 holds without reading anything from it.
    /// </summary>
    private bool One(GameEntity candidate, ConditionTypeDesign condition, GameEntity asker, List<int>? ids) =>
        condition.ConditionTypeParameter == ConditionTypeParameter.Count
            ? Counts(condition, 1, ids) : Matches(candidate, condition, asker, ids);

    /// <summary>
    /// The whole chain of &amp;&amp; is the test of the conditional. A missing room, one of another
    /// type, or one without hit points when Hp is asked for is no candidate; it then counts as
    /// zero. So Count Lower 1 holds for an asker without a target room, and every other parameter
    /// fails.
    /// </summary>
    private bool Room(RoomBattleEntity? room, ConditionTypeDesign condition, GameEntity asker, List<int>? ids) =>
        room != null && room.RoomDesign.IsMeantBy(condition.RoomCategory, condition.RoomType)
        && (condition.ConditionTypeParameter != ConditionTypeParameter.Hp || room.MaxHp > 0)
            ? One(room, condition, asker, ids)
            : condition.ConditionTypeParameter == ConditionTypeParameter.Count && Counts(condition, 0, ids);

    private static bool Rooms(ShipBattleEntity ship, bool withoutHp, ConditionTypeDesign condition, GameEntity asker, List<int>? ids)
    {
        MeantRooms meant = ship.RoomsMeantBy(condition, withoutHp);
        ConditionTypeParameter asked = condition.ConditionTypeParameter;
        // The count is that of the rooms meant by the condition; none of them is read.
        if (asked == ConditionTypeParameter.Count) return Counts(condition, meant.Rooms.Count, ids);
        // Only Hp answers are kept. Other values can change without RoomHpChanges showing it, and
        // some depend on the asker, so they are read afresh.
        if (asked != ConditionTypeParameter.Hp) return Rooms(meant.Rooms, condition, asker, ids);
        // In each frame most of the crew ask for something to repair, and seldom has anything changed.
        if (meant.AnsweredAt != ship.RoomHpChanges)
        {
            // The kept answer is only as good as this counter: it has to change whenever Hp,
            // StartingHp or MaxHp of a room does, or old ids are handed out.
            meant.AnsweredAt = ship.RoomHpChanges;
            meant.Matching.Clear();
            // Collects all matches even if this caller wants no list, because the next one may.
            // Askers can share the answer since reading Hp ignores who asks.
            Rooms(meant.Rooms, condition, asker, meant.Matching);
        }
        // Copies the ids, so the caller may change its own list without spoiling the kept one.
        ids?.AddRange(meant.Matching);
        return meant.Matching.Count > 0;
    }

    private static bool Rooms(List<RoomBattleEntity> rooms, ConditionTypeDesign condition, GameEntity asker, List<int>? ids)
    {
        bool holds = false;
        foreach (RoomBattleEntity room in rooms)
        {
            if (!Matches(room, condition, asker, ids)) continue;
            // One match settles the answer when no ids are wanted; with a list the loop has to go
            // on to gather the rest.
            if (ids == null) return true;
            holds = true;
        }
        return holds;
    }

    private bool Crafts(ShipBattleEntity ship, ConditionTypeDesign condition, GameEntity asker, List<int>? ids)
    {
        using ListStack<CraftEntity>.Loan crafts = CraftLists.Lend();
        // The list is only borrowed until the method returns. Just ids leave it, so nothing may
        // hold on to the list itself.
        ship.GetDeployedCraftsFromShip(crafts.List);
        return All(crafts.List, condition, asker, ids);
    }

    private bool Missiles(ShipBattleEntity ship, ConditionTypeDesign condition, GameEntity asker, List<int>? ids)
    {
        using ListStack<MissileEntity>.Loan missiles = MissileLists.Lend();
        ship.GetDeployedMissilesFromShip(missiles.List);
        return All(missiles.List, condition, asker, ids);
    }

    private bool All<T>(List<T> candidates, ConditionTypeDesign condition, GameEntity asker, List<int>? ids) where T : GameEntity
    {
        if (condition.ConditionTypeParameter == ConditionTypeParameter.Count) return Counts(condition, candidates.Count, ids);
        bool holds = false;
        // The operator |= evaluates its right side each time, unlike ||, so every match gets its
        // id noted even after the first.
        foreach (T candidate in candidates) holds |= Matches(candidate, condition, asker, ids);
        return holds;
    }

    private static bool Counts(ConditionTypeDesign condition, int count, List<int>? ids)
    {
        // A count has no upper limit to take a percentage of, and any parameter but Count would
        // need an entity to read.
        if (condition.ConditionTypeParameter != ConditionTypeParameter.Count || condition.IsPercentageComparison) return false;
        if (!Compare(condition, count, 0)) return false;
        ids?.Insert(0, 1);
        return true;
    }

    private static bool Matches(GameEntity candidate, ConditionTypeDesign condition, GameEntity asker, List<int>? ids)
    {
        // Read gives null for a parameter that it doesn't know and for some cooldowns. That fails
        // every comparison, NotEqual included.
        if (Read(candidate, condition, asker) is not var (current, most) || !Compare(condition, current, most)) return false;
        ids?.Add(candidate.Id);
        return true;
    }

    private static bool Compare(ConditionTypeDesign condition, int current, int most)
    {
        int value = condition.ConditionTypeParameterValue;
        // Without a limit there is no percentage. Otherwise a shield of 0 out of 0 would pass as
        // equal to 0 percent, and as at most any percentage.
        if (condition.IsPercentageComparison && most <= 0) return false;
        unchecked
        {
            // Percentages are compared by multiplying both sides, which avoids the rounding of a
            // division: 30 of 120 against 25 gives 3000 on both sides, so it is equal. A product
            // beyond the range of an int wraps around instead of throwing.
            return condition.ConditionTypeComparison switch
            {
                ConditionTypeComparison.Higher => current > value,
                ConditionTypeComparison.Lower => current < value,
                ConditionTypeComparison.Equal => current == value,
                ConditionTypeComparison.NotEqual => current != value,
                ConditionTypeComparison.HigherPercentage => current * 100 > most * value,
                ConditionTypeComparison.LowerPercentage => current * 100 < most * value,
                ConditionTypeComparison.EqualPercentage => current * 100 == most * value,
                ConditionTypeComparison.HigherOrEqualPercentage => current * 100 >= most * value,
                ConditionTypeComparison.LowerOrEqualPercentage => current * 100 <= most * value,
                _ => false,
            };
        }
    }

    /// <summary>The value, and the most that it could be where there is such a limit. Null when the entity has no such value.</summary>
    private static (int Current, int Most)? Read(GameEntity of, ConditionTypeDesign condition, GameEntity asker) =>
        condition.ConditionTypeParameter switch
        {
            ConditionTypeParameter.Hp => (BattleMath.Saturate(of.Hp),
                BattleMath.Saturate(condition.ConditionTypeKey == ConditionTypeParameter.MaxHp ? of.MaxHp : of.StartingHp)),
            ConditionTypeParameter.Shield => (BattleMath.Saturate(of.AvailableShield), BattleMath.Saturate(of.MaxShield)),
            ConditionTypeParameter.FriendlyCount => (of.FriendlyTargetingCountWithReference(asker, StopValue(condition)), 0),
            ConditionTypeParameter.EnemyCount => (of.EnemyTargetingCountWithReference(asker, StopValue(condition)), 0),
            ConditionTypeParameter.CloakingDuration => (of.CloakingFrame, 0),
            ConditionTypeParameter.EMPLength => (of.PauseCount, 0),
            ConditionTypeParameter.FireLength => (of.BurningCount, 0),
            ConditionTypeParameter.Speed => (of.CurrentSpeed, of.MaxSpeed),
            ConditionTypeParameter.ReloadTime => (Hundredfold(of.ReloadProgress), Hundredfold(of.MaxReload)),
            ConditionTypeParameter.CooldownTime => Cooldown(of, condition),
            ConditionTypeParameter.DeployCount => Deployed(of, condition.ConditionParameterArgument),
            ConditionTypeParameter.MaxHp => (BattleMath.Saturate(of.MaxHp), 0),
            ConditionTypeParameter.ShipPower => (of.AssignedPower, of.MaxSystemPower),
            ConditionTypeParameter.Stamina => (of.Stamina, of.MaxStamina),
            ConditionTypeParameter.Invulnerability => (of.IsInvulnerable ? 1 : 0, 0),
            ConditionTypeParameter.Special => (of.SpecialUsed ? 1 : 0, 0),
            ConditionTypeParameter.Evasion => (WholeEvasion(of.AvailableEvasion), BattleMath.Saturate(of.MaxEvasion)),
            ConditionTypeParameter.Healing => (of.IsHealing ? 1 : 0, 0),
            ConditionTypeParameter.Type => (of.TypeInt, 0),
            ConditionTypeParameter.PowerProduced => (of.TotalPowerGenerated, of.MaxPowerGenerated),
            ConditionTypeParameter.PowerReduced => (of.PowerReduced, of.MaxPowerGenerated),
            ConditionTypeParameter.DamageResistance => (BattleMath.Saturate(Math.Ceiling(of.DamageReduction)), 100),
            ConditionTypeParameter.Category => (of.CategoryInt, 0),
            _ => null,
        };

    /// <summary>
    /// The value becomes a whole number before it is multiplied, so 2 gives 200 and no finer steps
    /// appear. An endless reload gives 0, and as a limit that makes every percentage comparison
    /// fail.
    /// </summary>
    private static int Hundredfold(double value) => double.IsPositiveInfinity(value) ? 0 : unchecked(BattleMath.Saturate(value) * 100);

    /// <summary>Rounded up, but never to a certain miss.</summary>
    private static int WholeEvasion(double evasion) => BattleMath.Saturate(evasion > 99 ? Math.Floor(evasion) : Math.Ceiling(evasion));

    /// <summary>The number at which counting may end, since more would change nothing.</summary>
    private static int StopValue(ConditionTypeDesign condition) => condition.IsPercentageComparison ? CountAll
        : condition.ConditionTypeParameterValue + (condition.ConditionTypeComparison == ConditionTypeComparison.Lower ? 0 : 1);

    /// <summary>
    /// How many frames something still cools down. What is ready is no match for a condition that asks for a number of them.
    /// </summary>
    private static (int, int)? Cooldown(GameEntity of, ConditionTypeDesign condition) =>
        of.CooldownTime > 0 && condition.ConditionTypeParameterValue != 0 && of.CooldownRemaining < 1
            ? null : (of.CooldownRemaining, Math.Max(0, of.CooldownTime));

    /// <summary>All that a room has out, or what was made of one of the ship's items, counted from 1.</summary>
    private static (int, int) Deployed(GameEntity of, int slot)
    {
        // Without a slot, or for anything but a room, the entity's own totals answer.
        if (slot <= 0 || of is not RoomBattleEntity room) return (of.DeployCount, of.MaxDeploy);
        // An empty slot has nothing out: Equal 0 holds, percentages don't.
        if (room.ItemOfSlot(slot) is not { } item) return (0, 0);
        int count = 0;
        switch (room)
        {
            case MissileRoomEntity launcher:
                // Missiles are matched by their design, so those from another slot with the same
                // design count too. The limit of 0 rules out percentages.
                foreach (MissileEntity missile in launcher.deployedMissiles)
                    if (missile.missileDesign?.MissileDesignId == item.ItemDesign?.MissileDesignId) count++;
                return (count, 0);
            case CarrierRoomEntity carrier:
                // The limit is that of the whole room, not of the slot: 2 crafts of this item with
                // a MaxDeploy of 4 are 50 percent, whatever else is out.
                foreach (CraftEntity craft in carrier.crafts)
                    if (craft.item?.ItemDesignId == item.ItemDesignId) count++;
                return (count, of.MaxDeploy);
            case AndroidRoomEntity bay:
                foreach (CharacterBattleEntity android in bay.activeAndroids)
                    if (android.OvBattleCharacter?.AndroidItem?.ItemDesignId == item.ItemDesignId) count++;
                return (count, of.MaxDeploy);
            default: return (0, 0);
        }
    }
}
