using Orvane.Model.Records.Rewards;

namespace Orvane.Model.Records.Galaxy;

/// <summary>A ship without a captain that sells what it carries.</summary>
public sealed class OvNPCShip : OvObject
{
    [Wire] public DateTime AvailabilityStartDate { get; set; }
    [Wire] public DateTime AvailabilityEndDate { get; set; }
    [Wire] public int Hp { get; set; }
    [Wire] public int FleetId { get; set; }

    /// <summary>An empty text leaves the stock as it is.</summary>
    [Wire]
    public string StockString
    {
        get;
        set
        {
            field = value;
            if (value.Length > 0) Stock = [.. OvResourceGroup.ParseRewardStrings(value)];
        }
    } = "";

    public List<OvResourceGroup> Stock { get; private set; } = [];
}
