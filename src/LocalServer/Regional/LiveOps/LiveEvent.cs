using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>One of the regional activities. It begins anew after its days, and every player with it.</summary>
public sealed class LiveEvent : OvObject
{
    /// <summary>The number of its <see cref="ActivityID"/>.</summary>
    [Wire] public int LiveEventId { get; set; }

    [Wire] public ChinaActivityType Kind { get; set; }
    [Wire] public string Title { get; set; } = "";

    /// <summary>The title on the button of all activities of its kind.</summary>
    [Wire] public string ButtonTitle { get; set; } = "";

    [Wire] public int OrderIndex { get; set; } = 1;
    [Wire] public int IconSpriteId { get; set; }
    [Wire] public int Days { get; set; } = 7;

    public static LiveEvent Of(World world, ActivityID activity) => world.Get<LiveEvent>((int)activity);
}
