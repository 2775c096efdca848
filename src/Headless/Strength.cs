using Orvane.LocalServer;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Headless;

/// <summary>
/// A row of the tables that should count in a battle, and how a ship is given it or what it is compared with. A ship that can't have it
/// answers false. What isn't tied to a level is tried by the best captains, and what only answers one kind of room by those who meet it.
/// What heals is weighed by the crew's health, not by the hulls.
/// </summary>
public sealed record Strength(string Table, int Id, int Family, string Title, int Level,
    Func<OvBattle, OvBattleShip, bool> Has, Func<OvBattle, OvBattleShip, bool> Lacks, RoomType Answers = RoomType.None, bool Heals = false)
{
    public const int UseAbility = 81;

    private const int Plenty = 99, LoadCheapest = 67;

    public static IEnumerable<Strength> All(DesignTables tables) => [.. Rooms(tables), .. Abilities(tables), .. Things(tables)];

    private static IEnumerable<Strength> Rooms(DesignTables tables) =>
        from room in tables.All<RoomDesign>()
        where room.HasFlag(RoomFlags.RequirePower) || room.MaxPowerGenerated > 0 || room.RoomType is RoomType.Wall or RoomType.Hull
        let below = tables.Find<RoomDesign>(room.UpgradeFromRoomDesignId)
        // Without any there is no ship.
        where below != null || room.RoomType != RoomType.Reactor
        let answers = room.RoomType switch
        {
            RoomType.AntiTeleport or RoomType.Trap or RoomType.Debuffer => RoomType.Teleport,
            RoomType.AntiCraft => RoomType.Carrier,
            RoomType.Radar => RoomType.Stealth,
            _ => RoomType.None,
        }
        select new Strength("RoomDesigns", room.RoomDesignId, room.RootRoomDesignId,
            Against(room.RoomName, below?.RoomName) + (answers == RoomType.None ? "" : $", where an enemy has a {answers}")
                + (room.RoomType == RoomType.Medical ? ", in the crew's health" : ""),
            room.MinShipLevel,
            (battle, ship) => Build(battle, ship, room, room), (battle, ship) => Build(battle, ship, room, below), answers,
            Heals: room.RoomType == RoomType.Medical);

    /// <summary>Everybody aboard is that person, but of captains each ship has one. They go where their orders send them.</summary>
    private static IEnumerable<Strength> Abilities(DesignTables tables) =>
        from person in tables.All<CharacterDesign>()
        where person.SpecialAbilityType != SpecialAbilityType.None
        let moments = tables.All<CharacterDesignAction>()
            .Where(line => line.CharacterDesignId == person.CharacterDesignId && line.ActionTypeId == UseAbility)
            .Select(static line => line.ConditionTypeId).DefaultIfEmpty(OrderList.Always).ToArray()
        select new Strength("CharacterDesigns", person.CharacterDesignId, person.RootCharacterDesignId,
            $"{person.SpecialAbilityType} of {(person.IsCaptain ? "a captain" : person.CharacterDesignName)}", Fights.HighestLevel,
            (_, ship) => Hire(ship, person, moments), (_, ship) => Hire(ship, person, []));

    private static IEnumerable<Strength> Things(DesignTables tables) =>
        from item in tables.All<ItemDesign>()
        where item.IsGear || item.ItemType is ItemType.Missile or ItemType.Craft or ItemType.Android || IsUsefulModule(item)
        let below = tables.Find<ItemDesign>(item.ParentItemDesignId)
        select new Strength("ItemDesigns", item.ItemDesignId, item.RootItemDesignId, Against(item.ItemDesignName, below?.ItemDesignName),
            Fights.HighestLevel,
            (_, ship) => Equip(ship, item, item), (_, ship) => Equip(ship, item, below));

    private static string Against(string name, string? below) => below == null ? name : $"{name} against {below}";

    private static bool IsUsefulModule(ItemDesign item) => !item.IsDestroyed
        && item.ModuleType is not (ModuleType.None or ModuleType.Armor or ModuleType.Enhancement or ModuleType.Repair);

    /// <summary>
    /// All rooms of the kind become the other. Without one the first isn't finished yet. A ship that has none gets one in the place of its
    /// like. A starbase's stand behind the ship.
    /// </summary>
    private static bool Build(OvBattle battle, OvBattleShip ship, RoomDesign kind, RoomDesign? design)
    {
        if (kind.RoomType == RoomType.StationMissile)
        {
            battle.StationShipDesignId = design == null ? 0 : ship.ShipDesignId;
            battle.StationRoomDesignIds = $"{design?.RoomDesignId}";
            return true;
        }
        OvBattleRoom[] alike = [.. ship.OvBattleRooms.Where(room => room.RoomDesign is { } old
            && (old.RoomType, old.Rows, old.Columns) == (kind.RoomType, kind.Rows, kind.Columns))];
        OvBattleRoom[] own = [.. alike.Where(room => room.RoomDesign!.RootRoomDesignId == kind.RootRoomDesignId)];
        OvBattleRoom[] rooms = own.Length > 0 ? own : alike[..Math.Min(1, alike.Length)];
        foreach (OvBattleRoom room in rooms)
        {
            room.RoomDesignId = (design ?? kind).RoomDesignId;
            room.CapacityUsed = (design ?? kind).FirstCharges;
            if (design == null && kind.IsSingleGrid) ship.OvBattleRooms.Remove(room);
        }
        if (design == null && !kind.IsSingleGrid && rooms.Length > 0) rooms[0].ServerRoomStatus = RoomStatus.Building;
        return rooms.Length > 0;
    }

    private static bool Hire(OvBattleShip ship, CharacterDesign person, int[] moments)
    {
        OvBattleCharacter[] places = [.. ship.OvBattleCharacters.Where(member => member.CharacterDesign!.IsCaptain == person.IsCaptain)];
        foreach (OvBattleCharacter member in places)
        {
            member.CharacterDesignId = person.CharacterDesignId;
            member.CharacterActions.RemoveAll(static line => line.ActionTypeId == UseAbility);
            foreach (int moment in moments)
                OrderList.Insert(member.CharacterActions, 0,
                    new() { OwnerId = member.CharacterId, ConditionTypeId = moment, ActionTypeId = UseAbility });
        }
        return places.Length > 0;
    }

    /// <summary>As much as there is use for: in all racks, in all rooms or on everybody, and nothing else of its kind.</summary>
    private static bool Equip(OvBattleShip ship, ItemDesign kind, ItemDesign? design)
    {
        int id = -1;
        if (kind.IsGear)
        {
            foreach (OvBattleCharacter member in ship.OvBattleCharacters) member.EquippedItemIds = design == null ? [] : [Add(1)];
            return true;
        }
        if (kind.ModuleType != ModuleType.None)
        {
            foreach (OvBattleRoom room in ship.OvBattleRooms.Where(static room => !room.RoomDesign!.IsSingleGrid))
            {
                room.ModuleItemIds.Clear();
                if (design != null) room.ModuleItemIds.Add(Add(1));
            }
            return true;
        }
        // Orders to load find a kind by its first entry, so no kind has two.
        foreach (OvBattleItem other in ship.OvBattleItems.Where(other => other.ItemDesign?.ItemType == kind.ItemType))
            other.Quantity = other.ItemDesignId == design?.ItemDesignId ? Plenty : 0;
        if (design != null && !ship.OvBattleItems.Any(item => item.ItemDesignId == design.ItemDesignId)) Add(Plenty);
        OvBattleRoom[] users = [.. ship.OvBattleRooms.Where(room => room.RoomDesign!.ManufactureType == kind.ItemType
            && room.RoomDesign.HasFlag(RoomFlags.RequireItem))];
        foreach (OvBattleRoom room in users)
            OrderList.Insert(room.RoomActions, 0,
                new() { OwnerId = room.RoomId, ConditionTypeId = OrderList.Always, ActionTypeId = LoadCheapest });
        return users.Length > 0;

        int Add(int quantity)
        {
            ship.OvBattleItems.Add(new() { ItemId = --id, ItemDesignId = design!.ItemDesignId, Quantity = quantity, ShipId = ship.ShipId });
            return id;
        }
    }
}
