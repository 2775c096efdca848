/*
 * Answers questions about a ship's ammunition, storage, crew, items and rooms, and copies travel
 * data from another ship. Most answers are worked out anew from the ship's collections on each
 * call, so they follow changes at once. The item searches share AmmunitionByPreference, the room
 * counts share CountRooms, and UpdateTravelData builds on MapChallengeDataFromShip.
 */
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Ship;

public partial class OvShip
{
    /// <summary>
    /// The last argument asks for the highest first, hence !cheapest. Find then takes the first
    /// stack in that order that isn't empty, or null when all are.
    /// </summary>
    public OvItem? FindItemByValue(bool cheapest, ItemType itemType, int itemRank) =>
        AmmunitionByPreference(itemType, itemRank, ConditionTypeParameter.Cost, 0, !cheapest).Find(item => item.Quantity > 0);

    /// <summary>
    /// Ranks missiles by the given key and skips empty stacks, so the second best comes back when
    /// the best has run out.
    /// </summary>
    public OvItem? FindMissileItemByConditionTypeParameter(ConditionTypeParameter key, bool highest, int itemRank, int parameterArgument) =>
        AmmunitionByPreference(ItemType.Missile, itemRank, key, parameterArgument, highest).Find(item => item.Quantity > 0);

    public OvItem? FindCraftItemByConditionTypeParameter(ConditionTypeParameter key, bool highest, int itemRank, int parameterArgument) =>
        AmmunitionByPreference(ItemType.Craft, itemRank, key, parameterArgument, highest).Find(item => item.Quantity > 0);

    public OvItem? FindAndroidItemByConditionTypeParameter(ConditionTypeParameter key, bool highest, int itemRank, int parameterArgument) =>
        AmmunitionByPreference(ItemType.Android, itemRank, key, parameterArgument, highest).Find(item => item.Quantity > 0);
    /// <summary>
    /// Adds up the working rooms that make this type and rank. Gas and minerals also get the hull's
    /// own capacity, whatever the rank.
    /// </summary>
    public int GetCapacityOfItem(ItemType itemType, int itemRank) =>
        CapacityOf((room, design) => design.Makes(itemType, itemRank) && room.IsWorking)
        + itemType switch { ItemType.Gas => ShipDesign?.GasCapacity ?? 0, ItemType.Mineral => ShipDesign?.MineralCapacity ?? 0, _ => 0 };

    /// <summary>
    /// Only gas and minerals can be full here; any other type gives false.
    /// </summary>
    public bool HasFullResources(ItemType resourceType) => resourceType switch
    {
        ItemType.Gas => TotalGas >= GasCapacity,
        ItemType.Mineral => TotalMinerals >= MineralCapacity,
        _ => false,
    };
    /// <summary>
    /// A RoomId of 0 means that the member is in no room.
    /// </summary>
    public List<OvCharacter> CharactersOnShip => [.. Characters.Where(member => member.RoomId != 0)];
    public int TotalCrewOnShip => Characters.Count(member => member.RoomId != 0);

    /// <summary>Crew who aren't lent away; on a starbase, those who are lent to it.</summary>
    public List<OvCharacter> OwnedCharactersOnShip => [.. Characters.Where(IsOwnedAboard)];
    public bool HasCharacter(int characterId) => GetCharacterbyCharacterId(characterId) != null;

    /// <summary>
    /// Counts by root design, so members whose own designs differ but share a root count together.
    /// </summary>
    public int CountCharactersByRootCharacterDesign(int rootCharacterDesignId) =>
        Characters.Count(member => member.CharacterDesign?.RootCharacterDesignId == rootCharacterDesignId);
    /// <summary>
    /// Finds a stack even when its quantity is 0, unlike HasItem.
    /// </summary>
    public OvItem? GetItemByKey(string itemDesignKey) => ItemsBelongingToShip.Find(item => item.ItemDesign?.ItemDesignKey == itemDesignKey);

    public OvItem? GetMissileItemByMissileDesignId(int missileDesignId) =>
        ItemsBelongingToShip.Find(item => item.ItemDesign?.MissileDesignId == missileDesignId);
    public bool HasItem(int itemDesignId) => ItemsBelongingToShip.Exists(item => item.ItemDesignId == itemDesignId && item.Quantity > 0);
    /// <summary>
    /// The list is typed as OvItem, so battle items are judged by the plain QuantityAvailable, not
    /// by the one that OvBattleItem declares with new and that subtracts those in use.
    /// </summary>
    public List<OvItem> GetAllAvailableItemsByType(ItemType type) => GetAllItemsByType(type).FindAll(item => item.QuantityAvailable > 0);
    public int TotalRoomsBuilding => CountRooms(room => room.RoomStatus == RoomStatus.Building);

    /// <summary>The same count: a room that gets better is no new building site.</summary>
    public int TotalRoomsUpgrading => TotalRoomsBuilding;

    public int TotalRoomsNormalOrUpgrading => CountRooms(room => room.IsWorking);

    public int CountRoomsByRoomDesign(int roomDesignId) => CountRooms(room => room.RoomDesignId == roomDesignId);

    public int GetTotalRoomsOfRoomTypeAndStatus(RoomType type, RoomStatus status) =>
        CountRooms(room => room.RoomType == type && room.RoomStatus == status);
    /// <summary>
    /// Total time less the time that the current hop still takes; 0 when the ship isn't travelling.
    /// </summary>
    public double StarSystemTravelElapsedTime => IsTraveling ? TotalTravelTime - NextStarSystemTravelTimeRemaining : 0;

    /// <summary>Takes over only where the ship is heading.</summary>
    public virtual void MapChallengeDataFromShip(OvShip ship)
    {
        DestinationStarSystemId = ship.DestinationStarSystemId;
        OriginalStarSystemArrivalDate = ship.OriginalStarSystemArrivalDate;
        OriginStarSystemId = ship.OriginStarSystemId;
        OriginNextStarSystemId = ship.OriginNextStarSystemId;
    }

    /// <summary>Takes over the journey and the hop that the ship flies now.</summary>
    public void UpdateTravelData(OvShip ship)
    {
        // This call is virtual, so a subclass that overrides it also changes what is taken over
        // here.
        MapChallengeDataFromShip(ship);
        FromStarSystemId = ship.FromStarSystemId;
        NextStarSystemId = ship.NextStarSystemId;
    }

    /// <summary>How many seconds the next hull still takes, for whoever has never had it.</summary>
    public double UpgradeTimeRemaining
    {
        get
        {
            int duration = UpgradeShipDesign?.UpgradeTime ?? 0;
            // A hull of the same level takes a tenth of the time. The division drops the
            // remainder: 95 seconds become 9.
            if (UpgradeShipDesign?.ShipLevel == ShipDesign?.ShipLevel) duration /= 10;
            // Falls below 0 once the time is up. Example: 3600 seconds at the same level become
            // 360, and 60 seconds after the start 300 remain.
            return duration - (Lookups.Current.CurrentTime - UpgradeStartDate).TotalSeconds;
        }
    }

    public List<OvRoom> GetRoomsByType(RoomType type) => [.. Rooms.Where(room => room.RoomType == type)];
}
