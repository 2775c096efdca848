using Orvane.Model.Designs.Rooms;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules;

/// <summary>Which rooms can follow the orders of a book.</summary>
public static class AiBooks
{
    private static readonly RoomFlags[] needs = [RoomFlags.RequirePower, RoomFlags.RequireTarget, RoomFlags.RequireItem];

    /// <summary>They have nothing to do until somebody comes aboard, or hides. Orders for them would switch off others too early.</summary>
    private static readonly RoomType[] waiting = [RoomType.Medical, RoomType.Radar, RoomType.Debuffer];

    /// <summary>What is written for one room does for all that want the same: power, a target, something to load.</summary>
    public static bool Suits(RoomDesign written, RoomDesign room) =>
        written.RoomType == room.RoomType || (Array.TrueForAll(needs, need => written.HasFlag(need) == room.HasFlag(need))
            && (!waiting.Contains(written.RoomType) || waiting.Contains(room.RoomType)));
}
