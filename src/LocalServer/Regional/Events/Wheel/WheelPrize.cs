namespace Orvane.LocalServer;

/// <summary>Something that the prize wheel may hold.</summary>
public sealed class WheelPrize : OvObject
{
    [Wire] public int WheelPrizeId { get; set; }
    [Wire] public string RewardString { get; set; } = "";

    /// <summary>The larger, the more often it is won.</summary>
    [Wire] public int Weight { get; set; }

    /// <summary>How often one wheel has it.</summary>
    [Wire] public int Limit { get; set; }

    /// <summary>1 and 2 for great prizes.</summary>
    [Wire] public int Grade { get; set; }
}
