namespace Orvane.Game.Startup;

/// <summary>
/// What rooms make goes from their queues into stacks by the clock, and records of both may come late, together or alone. Here each piece
/// counts once, in whatever order they are taken up.
/// </summary>
internal sealed class FactoryCount
{
    /// <summary>The stacks that were told, as they were then, with the rooms whose work since then counts again.</summary>
    private readonly Dictionary<int, HashSet<int>> stacks = [];

    /// <summary>Until when the player has seen the work of each room.</summary>
    private readonly Dictionary<int, DateTime> seen = [];

    public void Hear(OvItem stack) => stacks[stack.ItemId] = [];

    /// <summary>What has left the queue lies in the stores.</summary>
    public void Before(OvMainRoom told, OvMainRoom held)
    {
        held.UpdateManufactureQueue(told.ManufactureStartDate, stack => !stacks.ContainsKey(stack.ItemId));
        if (held.ManufactureStartDate > seen.GetValueOrDefault(held.RoomId)) seen[held.RoomId] = held.ManufactureStartDate;
    }

    /// <summary>A late record is older than what the player has seen finished. That isn't made once more.</summary>
    public void After(OvMainRoom held)
    {
        if (seen.TryGetValue(held.RoomId, out DateTime last) && last > held.ManufactureStartDate)
            held.UpdateManufactureQueue(last, stack => stacks.GetValueOrDefault(stack.ItemId)?.Add(held.RoomId) == true);
    }
}
