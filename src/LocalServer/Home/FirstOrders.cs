using Orvane.Model.Designs.Rooms;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// A new room does by itself what its kind is for, and no more: its weapons shoot at whatever works over there. Captains who
/// aim, or write better orders, win more.
/// </summary>
public static class FirstOrders
{
    private const int FullPower = 1, NoPower = 2, MorePower = 6, RandomRoom = 11, RandomWeapon = 12, LoadCheapest = 67;

    private const int Intruders = 15, EnemyHasNoTeleporter = 65, EnemyHasCloak = 66, EnemyCrafts = 131;

    /// <summary>
    /// These answer something that the enemy may never do. Until then shields and guns can use their power: ships with little of it lose
    /// most battles otherwise.
    /// </summary>
    private static readonly Dictionary<RoomType, (int Condition, int Action, int Otherwise)> waiting = new()
    {
        [RoomType.Trap] = (Intruders, FullPower, NoPower),
        [RoomType.Debuffer] = (Intruders, FullPower, NoPower),
        [RoomType.AntiCraft] = (EnemyCrafts, FullPower, NoPower),
        [RoomType.Radar] = (EnemyHasCloak, FullPower, NoPower),
        [RoomType.AntiTeleport] = (EnemyHasNoTeleporter, NoPower, MorePower),
    };

    /// <summary>
    /// Rooms take power in the order in which they were built. A new weapon finds some, since all others begin with one unit.
    /// </summary>
    private static readonly (Func<RoomDesign, bool> IsFor, int Action)[] all =
    [
        (static room => room.HasFlag(RoomFlags.RequirePower) && room.HasFlag(RoomFlags.RequireTarget), FullPower),
        (static room => room.HasFlag(RoomFlags.RequirePower) && !room.HasFlag(RoomFlags.RequireTarget), MorePower),
        // Who turns guns round needs a gun.
        (static room => room.HasFlag(RoomFlags.RequireTarget) && room.RoomType == RoomType.Hacker, RandomWeapon),
        (static room => room.HasFlag(RoomFlags.RequireTarget) && room.RoomType != RoomType.Hacker, RandomRoom),
        (static room => room.HasFlag(RoomFlags.RequireItem), LoadCheapest),
    ];

    /// <summary>The most orders that a new room gets: it has one of those about power, and one target.</summary>
    public static int Most => all.Length - 2;

    public static bool Include(int condition, int action) => condition == OrderList.Always && all.Any(order => order.Action == action);

    public static IEnumerable<(int Condition, int Action)> Of(RoomDesign design) =>
        waiting.TryGetValue(design.RoomType, out (int Condition, int Action, int Otherwise) order)
            ? [(order.Condition, order.Action), (OrderList.Always, order.Otherwise)]
            : all.Where(order => order.IsFor(design)).Select(static order => (OrderList.Always, order.Action));
}
