using Orvane.Model.Shared.Enums;
using static Orvane.Model.Shared.Wire.DateForm;

namespace Orvane.Model.Designs.Galaxy;

/// <summary>How markers appear on the galaxy map: where, how often, how many, and how the ships behind them move.</summary>
public sealed class StarSystemMarkerGenerator : OvObject
{
    [Wire] public int StarSystemMarkerGeneratorId { get; set; }
    [Wire] public string Name { get; set; } = "";
    [Wire] public string Title { get; set; } = "";
    [Wire] public string Description { get; set; } = "";
    [Wire] public int? SpriteId { get; set; }
    [Wire] public string Tags { get; set; } = "";
    [Wire] public string Metadata { get; set; } = "";
    [Wire] public string RequirementString { get; set; } = "";
    [Wire] public int GenerationFlags { get; set; }
    [Wire] public int BehaviorFlags { get; set; }
    public MissionDesignStatus ApprovalFlags { get; set; } = MissionDesignStatus.Draft;

    [Wire(Date = Sortable)] public DateTime StartDate { get; set; } = new(2000, 1, 1);
    [Wire(Date = Sortable)] public DateTime EndDate { get; set; } = new(2000, 1, 1);

    /// <summary>Seconds from one generation to the next.</summary>
    [Wire] public int GenerationInterval { get; set; }

    [Wire] public int NumberOfMarkers { get; set; }
    [Wire] public int MaxActiveMarkers { get; set; }

    [Wire] public int MarkerDesignId { get; set; }
    [Wire] public MarkerType MarkerType { get; set; }

    /// <summary>Bits of <see cref="MarkerFlag"/>.</summary>
    [Wire] public int MarkerFlags { get; set; }

    [Wire] public int MarkerDuration { get; set; }
    [Wire] public string MarkerRequirementString { get; set; } = "";
    [Wire(Strict = true)] public CostType CostType { get; set; } = CostType.Random;

    /// <summary>Cost entries.</summary>
    [Wire] public string CostString { get; set; } = "";

    /// <summary>Reward entries.</summary>
    [Wire] public string RewardString { get; set; } = "";

    /// <summary>What is counted until a marker is done, starting from <see cref="CompletionOriginalValue"/>.</summary>
    [Wire] public CompletionValueType CompletionValueType { get; set; } = CompletionValueType.Wins;

    [Wire] public int CompletionOriginalValue { get; set; } = 1;

    [Wire] public string ShipIds { get; set; } = "";
    [Wire] public string ShipTags { get; set; } = "";
    [Wire] public string Slots { get; set; } = "";
    [Wire] public int NumberOfShips { get; set; } = 1;

    [Wire] public MovementType MovementType { get; set; }
    [Wire] public int? StarSystemId { get; set; }
    [Wire] public int? FromStarSystemId { get; set; }
    [Wire] public int? NextStarSystemId { get; set; }
    [Wire] public int? OriginStarSystemId { get; set; }
    [Wire] public int? OriginNextStarSystemId { get; set; }
    [Wire(Date = Sortable)] public DateTime TravelStartDate { get; set; } = new(2000, 1, 1);
    [Wire] public int TravelDuration { get; set; }
    [Wire] public int TravelCoolDownTime { get; set; }
    [Wire] public int TravelTimeMultiplier { get; set; } = 1;

    /// <summary>The last generation as this side knows it.</summary>
    public DateTime LastUpdateTime { get; set => field = GameDate.Stored(value); }

    /// <summary>When the interval of that generation began. Intervals count from the generator's start.</summary>
    public DateTime LastUpdateIntervalDate
    {
        get
        {
            if (GenerationInterval < 1) return LastUpdateTime;
            double seconds = (LastUpdateTime - StartDate).TotalSeconds;
            return StartDate.AddSeconds(seconds - seconds % GenerationInterval);
        }
    }

    /// <summary>When new markers are due; never without an interval.</summary>
    public DateTime NextUpdateIntervalDate =>
        GenerationInterval < 1 ? DateTime.MaxValue : GameDate.After(LastUpdateIntervalDate, GenerationInterval);
}
