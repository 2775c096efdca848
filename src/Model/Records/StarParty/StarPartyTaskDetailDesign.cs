using System.Text.Json.Serialization;
using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.StarParty;

public sealed class StarPartyTaskDetailDesign : RewardRecord, IRegionalReply
{
    /// <summary>States: the reward waits, or the player has it.</summary>
    public const int Ready = 1, Taken = 2;

    public int StarPartyTaskDesignID { get; set; }

    /// <summary>The id by which replies name it.</summary>
    public int TaskDesignID { get; set; }

    public int State { get; set; }
    public int ProgressValue { get; set; }
    public int ObjectiveAmount { get; set; }
    public string? Title { get; set; }
    public string? Description { get; set; }
    public string? IconSpriteID { get; set; }

    /// <summary>What it costs in ridudiv to make up for a missed task.</summary>
    public int GetbackNeedRidudiv { get; set; }

    public string? AvailableFrom { get; set; }
    public string? AvailableTo { get; set; }
    public int errorCode { get; set; }
    public string? errorMessage { get; set; }

    [JsonIgnore] public bool HasStarted => ActivityDate.Parse(AvailableFrom) < Lookups.Current.CurrentTime;
    [JsonIgnore] public bool HasExpired => ActivityDate.Parse(AvailableTo) < Lookups.Current.CurrentTime;
}
