namespace Orvane.Model.Shared.Records;

[Wire("VoteResults")]
public sealed class VoteResultsContainer : RecordContainer<VoteResultsContainer, VoteResult>
{
    public List<VoteResult> voteResults => Records;
}
