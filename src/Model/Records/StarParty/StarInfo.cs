/*
 * Adds a star count to what a regional reply already carries.
 */
using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.StarParty;

public sealed class StarInfo : RegionalReply
{
    public int StarCount { get; set; }
}
