using System.Collections.Concurrent;
using Orvane.Game.Battle.Simulation;
using Orvane.LocalServer;
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;

namespace Orvane.Headless;

/// <summary>Battles between the ready-made ships of the tables, without a server and without anybody to see them.</summary>
public sealed class Fights(DesignTables tables)
{
    /// <summary>Players and their opponents have ships of the levels from 1 to this.</summary>
    public const int HighestLevel = 10;

    /// <summary>The day of all drawn battles. Older ones can be watched again only while the rules are the same.</summary>
    private static readonly DateTime day = new(2026, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    private readonly TableLookups lookups = new(tables, day);

    /// <summary>Ships as battles have them, by their numbers there: most are drawn many times.</summary>
    private readonly ConcurrentDictionary<(ReadyShip Plan, int Number), string> texts = new();

    /// <summary>What is looked up before a battle begins.</summary>
    public Lookups Lookups => lookups;

    /// <summary>Two different opponents of the same level, by the seed: of that one, if it is given.</summary>
    public OvBattle Draw(int seed, int? level = null)
    {
        Random chance = new(seed);
        Lookups.Current = lookups;
        ReadyShip[] ships = [.. Opponents(level)];
        ReadyShip attacker = ships[chance.Next(ships.Length)];
        ReadyShip[] equals = [.. ships.Where(ship => ship != attacker && LevelOf(ship) == LevelOf(attacker))];
        return Between(attacker, equals[chance.Next(equals.Length)], chance.Next(1, 30_000));
    }

    /// <summary>The captains that players meet: of that level, if it is given.</summary>
    public IEnumerable<ReadyShip> Opponents(int? level = null) =>
        tables.All<ReadyShip>().Where(ship => ship.ShipUse == "Opponent" && (level == null || LevelOf(ship) == level));

    public OvBattle Between(ReadyShip attacker, ReadyShip defender, int seed)
    {
        Lookups.Current = lookups;
        return new()
        {
            BattleId = seed,
            BattleType = BattleType.PVP,
            BattleDate = day,
            RandomSeed = seed,
            AttackingUserId = 1,
            AttackingShipId = 1,
            AttackingShipName = attacker.ShipName,
            AttackingShipXml = TextOf(attacker, 1),
            DefendingUserId = 2,
            DefendingShipId = 2,
            DefendingShipName = defender.ShipName,
            DefendingShipXml = TextOf(defender, 2),
        };
    }

    /// <summary>The ship as a battle's record has it, with something changed.</summary>
    public static string Change(string shipXml, Action<OvBattleShip> change)
    {
        OvBattleShip ship = OvObject.Deserialize<OvBattleShip>(shipXml)!;
        change(ship);
        return ship.Serialize();
    }

    /// <summary>Somebody follows these orders alone.</summary>
    public static void Instruct<TOrder>(List<TOrder> orders, int owner, IEnumerable<(int Condition, int Action)> wanted)
        where TOrder : OvAIAction, new()
    {
        orders.Clear();
        foreach ((int condition, int action) in wanted)
            OrderList.Insert(orders, orders.Count, new() { OwnerId = owner, ConditionTypeId = condition, ActionTypeId = action });
    }

    /// <summary>The battle's clock is at the first frame.</summary>
    public BattleFrameController Begin(OvBattle battle)
    {
        BattleLookups own = new(lookups, battle);
        Lookups.Current = own;
        BattleFrameController frames = BattleSetup.Prepare(battle, BattleRules.Of(battle), own.BeginReport);
        frames.StartBattle();
        return frames;
    }

    public int LevelOf(ReadyShip ship) => tables.Find<ShipDesign>(ship.ShipDesignId)!.ShipLevel;

    /// <summary>Every ship has none.</summary>
    public bool Has(ReadyShip ship, RoomType type) =>
        type == RoomType.None || ship.Rooms.Any(place => tables.Find<RoomDesign>(place.RoomDesignId)!.RoomType == type);

    private string TextOf(ReadyShip plan, int number) =>
        texts.GetOrAdd((plan, number), static (ship, fights) => fights.Build(ship.Plan, ship.Number).Serialize(), this);

    private OvBattleShip Build(ReadyShip plan, int number)
    {
        ShipDesign hull = tables.Find<ShipDesign>(plan.ShipDesignId)!;
        OvBattleShip ship = new()
            { ShipId = number, UserId = number, ShipDesignId = plan.ShipDesignId, ShipName = plan.ShipName, OriginalRaceId = hull.RaceId };
        // All that is aboard is numbered in its order.
        int id = number * 100_000;
        foreach ((int design, int quantity) in ReadyShip.Pairs(plan.Items)) AddItem(design, quantity);
        foreach (ReadyRoom place in plan.Rooms)
        {
            OvBattleRoom room = Room(place, number, ++id);
            room.ModuleItemIds.AddRange(place.Modules.Select(module => AddItem(module, 1)));
            ship.OvBattleRooms.Add(room);
            foreach ((int design, int level) in ReadyShip.Pairs(place.Crew))
            {
                OvBattleCharacter member = Hire(room, design, level, ++id);
                ship.OvBattleCharacters.Add(member);
                member.EquippedItemIds.AddRange(place.PetsOf(design).Select(pet => AddItem(pet, 1)));
            }
            if (plan.CaptainDesignId != 0 && room.RoomDesign!.RoomType == RoomType.Bridge)
                ship.OvBattleCharacters.Add(Hire(room, plan.CaptainDesignId, 4 * hull.ShipLevel, ++id));
        }
        ship.Hp = ship.MaxHp / 100;
        return ship;

        int AddItem(int design, int quantity)
        {
            ship.OvBattleItems.Add(new() { ItemId = ++id, ItemDesignId = design, Quantity = quantity, ShipId = number });
            return id;
        }
    }

    private static OvBattleRoom Room(ReadyRoom place, int shipId, int id)
    {
        OvBattleRoom room = new()
        {
            RoomId = id,
            RoomDesignId = place.RoomDesignId,
            ShipId = shipId,
            Row = place.Row,
            Column = place.Column,
            ServerRoomStatus = RoomStatus.Normal,
        };
        room.CapacityUsed = room.RoomDesign!.FirstCharges;
        Instruct(room.RoomActions, id, ReadyShip.Pairs(place.AI));
        return room;
    }

    /// <summary>They come with the orders of the tables.</summary>
    public OvBattleCharacter Hire(OvBattleRoom room, int designId, int level, int id)
    {
        CharacterDesign design = tables.Find<CharacterDesign>(designId)!;
        OvBattleCharacter member = new()
        {
            CharacterId = id,
            CharacterDesignId = designId,
            CharacterName = design.CharacterDesignName,
            Level = level,
            ShipId = room.ShipId,
            OwnerShipId = room.ShipId,
            RoomId = room.RoomId,
        };
        Instruct(member.CharacterActions, id, tables.All<CharacterDesignAction>().Where(order => order.CharacterDesignId == designId)
            .OrderBy(static order => order.CharacterDesignActionIndex).Select(static order => (order.ConditionTypeId, order.ActionTypeId)));
        return member;
    }
}
