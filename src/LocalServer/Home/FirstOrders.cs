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
    private const int FullPower = 1, RandomRoom = 11, LoadCheapest = 67;

    private static readonly (RoomFlags Need, int Action)[] all =
        [(RoomFlags.RequirePower, FullPower), (RoomFlags.RequireTarget, RandomRoom), (RoomFlags.RequireItem, LoadCheapest)];

    public static int Most => all.Length;

    public static bool Include(int condition, int action) => condition == OrderList.Always && all.Any(order => order.Action == action);

    public static IEnumerable<(int Condition, int Action)> Of(RoomDesign design) =>
        all.Where(order => design.HasFlag(order.Need)).Select(static order => (OrderList.Always, order.Action));
}
