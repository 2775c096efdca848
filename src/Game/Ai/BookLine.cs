using Orvane.Game.Ai.Owners;
using Orvane.Game.Home.Items;

namespace Orvane.Game.Ai;

/// <summary>An order that waits to be taken over, as whoever is to follow it would call it.</summary>
public sealed record BookLine(ItemDesignAction Order, AiOwner? Follower)
{
    public static BookLine[] Of(int itemDesignId, AiOwner? follower) =>
        [.. ItemManager.Instance.GetItemDesignActionsByItemDesignId(itemDesignId).Select(order => new BookLine(order, follower))];
}
