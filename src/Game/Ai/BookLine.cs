using Orvane.Game.Ai.Owners;
using Orvane.Game.Home.Items;

namespace Orvane.Game.Ai;

/// <summary>An order that waits to be taken over, as whoever is to follow it would call it.</summary>
public sealed record BookLine(ItemDesignAction Order, AiOwner? Follower)
{
    public static BookLine[] Of(int itemDesignId, AiOwner? follower) =>
        [.. ItemManager.Instance.GetItemDesignActionsByItemDesignId(itemDesignId).Select(order => new BookLine(order, follower))];

    /// <summary>How many of so many orders the ship remembers; null when it is all of them.</summary>
    public static string? TellLimit(int count) => My.Ship.MaximumAICommands is > 0 and var most && most < count
        ? "Your Command Center remembers {0:the first order|the first # orders} of these {1}.".Translate(most, count) : null;
}
