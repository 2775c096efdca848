using Orvane.Game.Battle.Simulation;
using Orvane.LocalServer;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Headless;

/// <summary>
/// What ready-made orders are worth: how often the ships of a level win when their crew, or all their rooms of one kind, follow a book, and
/// how often when these have no orders at all.
/// </summary>
public sealed class OrderTrial(Fights fights, DesignTables tables, int level, int rounds)
{
    private readonly ReadyShip[] ships = [.. fights.Opponents(level)];

    /// <summary>The books for each kind of room aboard, and those for crew, who are no room.</summary>
    public IEnumerable<IGrouping<RoomType?, ItemDesign>> Offers =>
        from book in tables.All<ItemDesign>()
        where book.ItemSubType == ItemSubType.AIBook
        from room in book.RoomDesignId == 0 ? [null] : RoomsFor(tables.Find<RoomDesign>(book.RoomDesignId)!)
        group book by room;

    /// <summary>The part of the battles that is won; all crew are meant when no kind of room is.</summary>
    public double Wins(ItemDesign? book, RoomType? room = null)
    {
        (int Condition, int Action)[] orders = book == null ? [] :
        [
            .. tables.All<ItemDesignAction>().Where(order => order.ItemDesignId == book.ItemDesignId)
                .OrderBy(static order => order.ItemDesignActionIndex).Select(static order => (order.ConditionTypeId, order.ActionTypeId)),
        ];
        return (from attacker in ships
                where room == null || RoomsOf(attacker).Any(place => place.RoomType == room)
                from defender in ships
                where defender != attacker
                from seed in Enumerable.Range(1, rounds)
                select (attacker, defender, seed)).ToArray().AsParallel()
            .Average(bout => IsWon(fights.Between(bout.attacker, bout.defender, bout.seed), room, orders) ? 1.0 : 0);
    }

    private IEnumerable<RoomType?> RoomsFor(RoomDesign written) => ships.SelectMany(RoomsOf)
        .Where(room => written.RoomType == room.RoomType).Select(static room => (RoomType?)room.RoomType).Distinct();

    private IEnumerable<RoomDesign> RoomsOf(ReadyShip ship) => ship.Rooms.Select(place => tables.Find<RoomDesign>(place.RoomDesignId)!);

    private bool IsWon(OvBattle battle, RoomType? room, (int Condition, int Action)[] orders)
    {
        battle.AttackingShipXml = Fights.Change(battle.AttackingShipXml, ship =>
        {
            if (room == null)
                foreach (OvBattleCharacter member in ship.OvBattleCharacters)
                    Fights.Instruct(member.CharacterActions, member.CharacterId, orders);
            else
                foreach (OvBattleRoom place in ship.OvBattleRooms.Where(place => place.RoomDesign!.RoomType == room))
                    Fights.Instruct(place.RoomActions, place.RoomId, orders);
        });
        BattleFrameController course = fights.Begin(battle);
        course.RunTo(int.MaxValue);
        return course.Outcome == OutcomeType.AttackerWon;
    }
}
