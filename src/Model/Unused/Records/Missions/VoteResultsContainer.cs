/*
 * Collects VoteResult records under the wire name "VoteResults"; voteResults returns Records
 * itself.
 */
namespace Orvane.Model.Records.Missions;

[Wire("VoteResults")]
public sealed class VoteResultsContainer : RecordContainer<VoteResultsContainer, VoteResult>
{
    public List<VoteResult> voteResults => Records;
}
