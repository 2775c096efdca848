/*
 * Builds ships and fights for other tests from the design tables the game ships with. Of packs the
 * given rooms around a lift shaft and yields a ReadyShip, Begin sets two copies of one against
 * each other with all orders cleared, and Order then gives a single room or crew member the orders
 * a test is about. The tables, the fight factory and the full ship are static and shared between
 * tests, so a test should change the fight it got from Begin and leave these alone.
 */
using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities;
using Orvane.LocalServer;
using Orvane.Model.Rules;

namespace Orvane.Game.Tests.Battle;

/// <summary>Ships that show what a test needs: any rooms, somebody in each, and all that can be loaded.</summary>
internal static class Exhibition
{
    /// <summary>
    /// Static fields are set in the order they are written. Battles, Kinds and Full read Tables,
    /// directly or through Best and Of, so it has to stay first, and Kinds has to stay above Full.
    /// </summary>
    public static readonly DesignTables Tables = DesignTables.Shipped;
    public static readonly Fights Battles = new(Tables);

    /// <summary>The best of each kind that follows orders.</summary>
    public static readonly RoomDesign[] Kinds =
        [.. Tables.All<RoomDesign>().Where(static design => design.FollowsOrders)
            .GroupBy(static design => (design.RoomType, design.RoomVariantType))
            .Select(static kind => kind.MaxBy(static design => design.Level)!)];

    /// <summary>One of each kind, and what guns and crew want besides.</summary>
    public static readonly ReadyShip Full = Of([.. Kinds, Best(RoomType.Reactor), Best(RoomType.Laser), Best(RoomType.Missile),
        Best(RoomType.Missile), Best(RoomType.Bridge), Best(RoomType.Command)]);

    /// <summary>
    /// Takes the last match in table order without comparing levels, and throws if there is none.
    /// </summary>
    public static RoomDesign Best(RoomType type) => Tables.All<RoomDesign>().Last(design => design.RoomType == type);

    /// <summary>Two of the same ship, on which nobody has an order.</summary>
    public static BattleFrameController Begin(ReadyShip? ship = null)
    {
        ship ??= Full;
        BattleFrameController fight = Battles.Begin(Battles.Between(ship, ship, 1));
        foreach (GameEntity follower in (IEnumerable<GameEntity>)[.. fight.roomObjects, .. fight.characterObjects]) Order(follower);
        return fight;
    }

    /// <summary>On each floor, rooms to the left and to the right of a lift.</summary>
    public static ReadyShip Of(params RoomDesign[] shown)
    {
        // The shaft takes column 11, which leaves columns 3 to 10 on its left and 12 to 20 on its
        // right. The floors 3, 5, 7, 9 and 11 are two rows high each.
        const int Starbase = 84, Softstep = 108, Durk = 152, Lift = 2, Shaft = 11, First = 3, Last = 20, LowestFloor = 11;
        ReadyShip ship = new()
        {
            ShipName = "Exhibition",
            ShipDesignId = Starbase,
            Items = string.Join(',', Tables.All<ItemDesign>()
                .Where(static item => item.ItemType is ItemType.Missile or ItemType.Craft or ItemType.Android)
                .Select(static item => $"{item.ItemDesignId}:9")),
        };
        List<RoomDesign> left = [.. shown];
        for (int floor = 3; floor <= LowestFloor; floor += 2)
        {
            ship.Rooms.Add(new() { RoomDesignId = Lift, Column = Shaft, Row = floor - 1 });
            ship.Rooms.Add(new() { RoomDesignId = Lift, Column = Shaft, Row = floor });
            // Fills outward from the shaft: at first 11 - 3 = 8 columns are free, and a room 3
            // wide lands on column 8 and leaves 5.
            for (int end = Shaft; Take(end - First) is { } room; end -= room.Columns) Place(room, end - room.Columns);
            for (int start = Shaft + 1; Take(Last + 1 - start) is { } room; start += room.Columns) Place(room, start);

            // Rooms share their lowest row: on floor 3, one of two rows starts at row 2 and one of
            // a single row at row 3.
            void Place(RoomDesign room, int column) => ship.Rooms.Add(new()
            {
                RoomDesignId = room.RoomDesignId,
                Column = column,
                Row = floor + 1 - room.Rows,
                AI = string.Join(',', FirstOrders.Of(room).Select(static line => $"{line.Condition}:{line.Action}")),
                Crew = room.Columns switch { 1 => "", 2 => $"{Softstep}:10", _ => $"{Softstep}:10,{Durk}:10" },
            });
        }
        // Rooms that found no place fail here rather than go missing from the ship.
        Assert.Empty(left);
        return ship;

        RoomDesign? Take(int room)
        {
            // First fit, not best fit: a narrow room further down the list may overtake a wide
            // one. Null ends that side of the floor.
            RoomDesign? next = left.Find(design => design.Columns <= room);
            if (next != null) left.Remove(next);
            return next;
        }
    }

    public static void Order(GameEntity follower, params int[] actions) => Order(OrderList.Always, follower, actions);

    /// <summary>Its only orders from now on. The first has the condition, the others always hold.</summary>
    public static void Order(int condition, GameEntity follower, params int[] actions)
    {
        if (follower is CharacterBattleEntity { Character: { } member })
        {
            member.CharacterActions = Lines<OvCharacterAction>();
            member.ArrangeActions();
        }
        else if (follower is RoomBattleEntity { Room: { } room })
        {
            room.RoomActions = Lines<OvRoomAction>();
            room.ArrangeActions();
        }

        // Without actions the list is empty, which is how Begin silences everybody.
        List<TLine> Lines<TLine>() where TLine : OvAIAction, new() => [.. actions.Select((action, index) =>
            new TLine { Index = index, ConditionTypeId = index == 0 ? condition : OrderList.Always, ActionTypeId = action })];
    }
}
