using System.Text.Json.Serialization;

namespace Orvane.Game.Regional.LiveOps.Tables;

/// <summary>The head of an activity's table: what the activity is called, and when it runs.</summary>
public abstract class ActivityProfile : OvJsonObject
{
    /// <summary>When the table was fetched; another day has another one.</summary>
    [JsonIgnore] public DateTime _lastRequestTime { get; set; }

    public string? Title { get; set; }

    /// <summary>1 while the activity is live.</summary>
    public int Code { get; set; }

    /// <summary>The number of its <see cref="ChinaActivityType"/>.</summary>
    public int enumType { get; set; }

    /// <summary>The number of its <see cref="ActivityID"/>.</summary>
    public int activityId { get; set; }

    public string? IconSpriteId { get; set; }

    /// <summary>The place of its tab.</summary>
    public int orderIndex { get; set; } = 1;

    public string? FromDate { get; set; }
    public string? ToDate { get; set; }

    [JsonIgnore] public DateTime _fromDate => ActivityDate.Parse(FromDate);
    [JsonIgnore] public DateTime _toDate => ActivityDate.Parse(ToDate);

    /// <summary>The rows that give something to the player.</summary>
    public virtual IEnumerable<RewardRecord> Offers() => [];
}
