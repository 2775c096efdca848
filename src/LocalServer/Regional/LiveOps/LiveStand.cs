using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>How far a player is in a regional activity, as long as it lasts.</summary>
public sealed class LiveStand : OvObject, IOfRound
{
    [Wire] public int LiveStandId { get; set; }
    [Wire] public int LiveEventId { get; set; }

    /// <summary>The activity's first day.</summary>
    [Wire] public DateTime Begin { get; set; }

    [Wire] public int Exp { get; set; }
    [Wire] public int Coins { get; set; }

    /// <summary>Offers that they have had, each as often as that.</summary>
    [Wire] public List<int> TakenIds { get; set; } = [];

    /// <summary>When they had each of them, in days since <see cref="Turn.Origin"/>.</summary>
    [Wire] public List<int> TakenDays { get; set; } = [];

    /// <summary>Tasks that they have missed and paid for.</summary>
    [Wire] public List<int> MadeUpIds { get; set; } = [];

    /// <summary>Gifts whose price they have back.</summary>
    [Wire] public List<int> ReturnedIds { get; set; } = [];

    /// <summary>What the player has reached in this round. Of the last one <see cref="LiveEnds"/> sends what was left.</summary>
    /// <param name="moment">In the round of that time.</param>
    public static LiveStand Of(Player player, ActivityID activity, DateTime? moment = null)
    {
        LiveStand stand = LiveRound.Of(player, activity, moment)
            .Continue(player.All<LiveStand>().Where(known => known.LiveEventId == (int)activity));
        stand.LiveEventId = (int)activity;
        return stand;
    }
}
