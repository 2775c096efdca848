using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Orders for rooms and crew that new captains can have at once. They are those of the books that others have to find.</summary>
internal static class BeginnerAnswers
{
    private static readonly RoomFlags[] needs = [RoomFlags.RequirePower, RoomFlags.RequireTarget, RoomFlags.RequireItem];

    /// <summary>They have nothing to do until somebody comes aboard, or hides. Orders for them would switch off others too early.</summary>
    private static readonly RoomType[] waiting = [RoomType.Medical, RoomType.Radar, RoomType.Debuffer];

    [Serves("/WebApi/CreateUserAndAI/GetBeginnerAI")]
    private static object List(Player player) => new
    {
        BeginnerAIList =
            from book in Books(player.World)
            from room in RoomsFor(player.World, book)
            select new
            {
                BeginnerAIId = book.ItemDesignId,
                RootRoomDesignId = room,
                book.ItemDesignId,
                Name = player.Say(book.ItemDesignName),
                SortIndex = book.ItemDesignId,
                TargetType = TargetOf(book),
                Lv = LevelOf(book),
                AIType = Math.Clamp(book.Rarity - Rarity.Elite, 0, 2),
                Description = player.Say(book.ItemDesignDescription),
            },
        Records = player.All<BeginnerOrders>().Where(orders => IsInUse(player, orders)),
        errorCode = 0,
        errorMessage = "",
    };

    /// <summary>
    /// The argument is the id of the room or the crew member, whose last orders are gone then. Outside the regional edition nobody is
    /// offered any.
    /// </summary>
    [Serves("/WebApi/CreateUserAndAI/UseBeginnerAI", Root = "ActivateItem", Aboard = "argument")]
    private static Reply Use(Player player, int argument, int beginnerAIId)
    {
        ItemDesign book = Books(player.World).FirstOrDefault(book => book.ItemDesignId == beginnerAIId) ?? throw new Refusal(World.Missing);
        if (!player.World.IsRegional) throw new Refusal(World.NotHere);
        if (LevelOf(book) > 1 && !player.All<OvResearch>().Fulfill(ItemUsage.OrdersResearch)) throw new Refusal("This isn't for you yet.");
        Reply written = Write(player, book, argument, isGift: true);
        int target = TargetOf(book);
        BeginnerOrders orders = player.All<BeginnerOrders>().FirstOrDefault(old => old.TargetType == target && old.TargetId == argument)
            ?? new() { TargetType = target, TargetId = argument };
        orders.BeginnerAIId = beginnerAIId;
        orders.UpdateDate = player.Now;
        player.Save(orders);
        return written.With("success", true);
    }

    /// <summary>Somebody may have written other orders since, or none.</summary>
    private static bool IsInUse(Player player, BeginnerOrders orders) =>
        player.World.Find<ItemDesign>(orders.BeginnerAIId) is { } book && (book.RoomDesignId == 0
            ? player.All<OvMainCharacter>().Exists(member => member.CharacterId == orders.TargetId)
                && OrderAnswers.OfCrew(player, orders.TargetId).Are(OrdersOf(player, book))
            : player.All<OvMainRoom>().Exists(room => room.RoomId == orders.TargetId)
                && OrderAnswers.OfRoom(player, orders.TargetId).Are(OrdersOf(player, book)));

    private static IEnumerable<(int, int)> OrdersOf(Player player, ItemDesign book) => player.World.Tables.All<ItemDesignAction>()
        .Where(order => order.ItemDesignId == book.ItemDesignId)
        .OrderBy(static order => order.ItemDesignActionIndex).Select(static order => (order.ConditionTypeId, order.ActionTypeId));

    /// <summary>The book's orders take the place of those of a room or a crew member.</summary>
    public static Reply Write(Player player, ItemDesign book, int argument, bool isGift = false)
    {
        IEnumerable<(int, int)> orders = OrdersOf(player, book);
        if (book.RoomDesignId == 0)
            return new Reply().With("CharacterActions", OrderAnswers.OfCrew(player, argument).Replace(orders, isGift));
        if (isGift && !Suits(player.World.Get<RoomDesign>(book.RoomDesignId), player.Get<OvMainRoom>(argument).RoomDesign!))
            throw new Refusal("These orders are for another room.");
        return new Reply().With("RoomActions", OrderAnswers.OfRoom(player, argument).Replace(orders, isGift));
    }

    /// <summary>The first designs of all rooms that can follow the book; 0 alone for one that is written for crew.</summary>
    private static IEnumerable<int> RoomsFor(World world, ItemDesign book) => book.RoomDesignId == 0 ? [0]
        : world.Tables.All<RoomDesign>().Where(room => room.RoomDesignId == room.RootRoomDesignId
            && Suits(world.Get<RoomDesign>(book.RoomDesignId), room)).Select(static room => room.RoomDesignId);

    /// <summary>What is written for one room does for all that want the same: power, a target, something to load.</summary>
    private static bool Suits(RoomDesign written, RoomDesign room) =>
        written.RoomType == room.RoomType || (Array.TrueForAll(needs, need => written.HasFlag(need) == room.HasFlag(need))
            && (!waiting.Contains(written.RoomType) || waiting.Contains(room.RoomType)));

    private static int LevelOf(ItemDesign book) => book.Rarity < Rarity.Unique ? 1 : 2;

    /// <summary>0 for rooms, 1 for crew.</summary>
    private static int TargetOf(ItemDesign book) => book.RoomDesignId == 0 ? 1 : 0;

    private static IEnumerable<ItemDesign> Books(World world) =>
        world.Tables.All<ItemDesign>().Where(design => design.ItemSubType == ItemSubType.AIBook);
}
