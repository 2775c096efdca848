namespace Orvane.Game.Regional.LiveOps.Tables;

/// <summary>An activity's table. Its rows are found by their ids, and stand in the server's order.</summary>
public abstract class ActivityTable<T> : ActivityProfile
{
    public OrderedDictionary<string, T> Data { get; set; } = [];

    public override IEnumerable<RewardRecord> Offers() => Data.Values.OfType<RewardRecord>();
}
