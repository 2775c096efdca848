using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.StarParty;

public sealed class StarPartyReceiveWeeklyCardResult : RegionalReply
{
    public int TodayState { get; set; }
}
