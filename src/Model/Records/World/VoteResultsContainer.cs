namespace Orvane.Model.Records.World;

[Wire("VoteResults")]
public sealed class VoteResultsContainer : RecordContainer<VoteResultsContainer, VoteResult>
{
    public List<VoteResult> voteResults => Records;
}
