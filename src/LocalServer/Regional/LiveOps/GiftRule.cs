namespace Orvane.LocalServer;

/// <summary>When offers of the store open by themselves.</summary>
public sealed class GiftRule : OvObject
{
    [Wire] public int GiftRuleId { get; set; }
    [Wire] public GiftOccasion Occasion { get; set; }

    /// <summary>For how many days the player must have been here. Where no level is asked for, it is for those with fewer.</summary>
    [Wire] public int Days { get; set; }

    /// <summary>From this ship level on; for a first defeat below it.</summary>
    [Wire] public int Level { get; set; }

    /// <summary>How many defeats in a row it takes.</summary>
    [Wire] public int Defeats { get; set; }

    [Wire] public List<int> PromotionDesignIds { get; set; } = [];
}
