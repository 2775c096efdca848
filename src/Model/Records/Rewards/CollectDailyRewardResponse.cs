using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Server;

namespace Orvane.Model.Records.Rewards;

/// <summary>What a daily reward brought. The message only counts with <see cref="hasError"/>.</summary>
public sealed class CollectDailyRewardResponse : OvServerMessage
{
    public CollectDailyRewardResponse() : base("An error has occurred.") { }

    public CollectDailyRewardResponse(string errorMessage) : base(errorMessage) => hasError = true;

    public OvMainCharacter? Character { get; set; }
    public List<OvItem> Items { get; } = [];
    public bool hasError { get; set; }
}
