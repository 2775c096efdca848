/*
 * Gathers Vote records under the wire name Votes; votes is the base's Records list.
 */
namespace Orvane.Model.Records.Missions;

[Wire("Votes")]
public sealed class VoteContainer : RecordContainer<VoteContainer, Vote>
{
    public List<Vote> votes => Records;
}
