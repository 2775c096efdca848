/*
 * Fills a report with what is known when a battle begins, and adds entries for what appears later.
 * PrePopulateReport builds one ShipReport for each side, whose constructor copies the hull's
 * values and then enters rooms with their modules, crew and items. Crafts and missiles have no
 * entry at first: AddNewCraftReport and AddNewMissileReport take a blank report from the ship's
 * own spares and file it under its id. Entries go in by key, so a second one with the same id
 * replaces the first.
 */
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Shared.BattleReports;

public sealed partial class BattleReport
{
    /// <summary>
    /// Gives an empty report, for SeenByDefender to fill and for JSON, whose serializer picks the
    /// constructor without parameters when there are several.
    /// </summary>
    public BattleReport() { }

    public BattleReport(OvBattle battle) => PrePopulateReport(battle);

    /// <summary>Begins anew, with an entry for everything that both ships bring.</summary>
    public void PrePopulateReport(OvBattle battle)
    {
        // Both ship reports are replaced, not cleared, so a reference taken before this call still
        // shows the earlier counts.
        attackingShipReport = new(battle.AttackingShipId, battle.AttackingShipName, battle.AttackingOvShip);
        defendingShipReport = new(battle.DefendingShipId, battle.DefendingShipName, battle.DefendingOvShip);
        // The inherited results are reset too, since the object may already have counted another
        // battle.
        winItems = [];
        loseItems = [];
        battleOutcome = default;
        lastFrame = 0;
    }

    public sealed partial class ShipReport
    {
        /// <summary>Few ships fire and launch more in a battle.</summary>
        private const int UsualShots = 320, UsualCrafts = 16;

        /// <summary>
        /// These two begin with a count of 0; only a constructor call with an actual ship replaces
        /// them with the usual counts.
        /// </summary>
        private readonly Spares<MissileReport> blankShots = new(0);
        private readonly Spares<CraftReport> blankCrafts = new(0);

        public ShipReport() { }

        public ShipReport(int shipId, string name, OvBattleShip? ship)
        {
            this.shipId = shipId;
            shipName = name;
            // Without a ship only id and name are known. The maps stay empty and maxShipHp stays
            // 0, for which ShipHPPercentage answers 0.
            if (ship == null) return;
            shipDesignId = ship.ShipDesignId;
            currentShipHp = ship.InitialHP;
            maxShipHp = ship.MaxHp;
            foreach (OvBattleRoom room in ship.OvBattleRooms) Add(room);
            foreach (OvBattleCharacter member in ship.OvBattleCharacters) AddNewCharacterReport(member, isAndroid: false);
            foreach (OvBattleItem item in ship.OvBattleItems) AddNewItemReport(item);
            // Includes members in reserve. It is taken once, so androids entered later through
            // AddNewCharacterReport don't raise it.
            totalStartingCrews = ship.OvBattleCharacters.Count;
            // Making space up front spares the maps from growing during the battle. It is no
            // limit: a 321st shot still fits.
            missileReports.EnsureCapacity(UsualShots);
            craftReports.EnsureCapacity(UsualCrafts);
            blankShots = new(UsualShots);
            blankCrafts = new(UsualCrafts);
        }

        /// <summary>
        /// Makes a new entry under the member's id, with its counters at 0. A member without a
        /// design gets collection 0 and the ability type's default, and one whose RoomId is 0 is
        /// marked as in reserve.
        /// </summary>
        public void AddNewCharacterReport(OvBattleCharacter member, bool isAndroid) => characterReports[member.CharacterId] = new()
        {
            characterName = $"{member.CharacterName}({member.CharacterId})",
            characterId = member.CharacterId,
            characterDesignId = member.CharacterDesignId,
            specialAbilityType = member.CharacterDesign?.SpecialAbilityType ?? default,
            collectionDesignId = member.CharacterDesign?.CollectionDesignId ?? 0,
            isAndroid = isAndroid,
            isInReserve = member.RoomId == 0,
        };

        /// <summary>
        /// Notes the item's quantity at this moment as the original one; an item without a design
        /// gets the default types.
        /// </summary>
        public void AddNewItemReport(OvBattleItem item) => itemReports[item.ItemId] = new()
        {
            itemId = item.ItemId,
            itemDesignId = item.ItemDesignId,
            originalQuantity = item.Quantity,
            itemType = item.ItemDesign?.ItemType ?? default,
            itemSubType = item.ItemDesign?.ItemSubType ?? default,
        };

        public void AddNewCraftReport(int craftId, string name, int firingRoomId)
        {
            // Only name and room are written here, so the report that is taken must not carry
            // counts from earlier use.
            CraftReport craft = blankCrafts.Take();
            craft.craftName = name;
            craft.originalRoomId = firingRoomId;
            craftReports[craftId] = craft;
        }

        /// <summary>Either the room or the craft is 0.</summary>
        public void AddNewMissileReport(int missileId, int firingRoomId, int firingCraftId)
        {
            MissileReport shot = blankShots.Take();
            shot.originalRoomId = firingRoomId;
            shot.originalCraftId = firingCraftId;
            missileReports[missileId] = shot;
        }

        private void Add(OvBattleRoom room)
        {
            // A module counts as whole unless its design says it is destroyed, so one without a
            // design is whole. Of three modules, one with a destroyed design and one with none,
            // two are whole.
            int whole = room.ModuleItems.Count(module => module.ItemDesign is not { IsDestroyed: true });
            roomReports[room.RoomId] = new()
            {
                roomName = $"{room.RoomName}({room.RoomId})",
                roomId = room.RoomId,
                roomDesignId = room.RoomDesignId,
                roomType = (int)room.RoomType,
                roomCategory = (int)room.CategoryType,
                originalCharges = room.CapacityUsed,
                isStored = room.RoomStatus == RoomStatus.Inventory,
                startingModules = whole,
                remainingModules = whole,
            };
            // Index numbers the modules from 0, so room 12 with three of them gives "12-0", "12-1"
            // and "12-2". Destroyed ones get an entry too, which keeps the number equal to the
            // place in ModuleItems.
            foreach ((int place, OvItem module) in room.ModuleItems.Index())
                moduleReports[$"{room.RoomId}-{place}"] = new()
                {
                    itemId = module.ItemId,
                    itemDesignId = module.ItemDesignId,
                    roomId = room.RoomId,
                };
        }
    }
}
