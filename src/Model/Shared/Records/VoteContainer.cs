namespace Orvane.Model.Shared.Records;

[Wire("Votes")]
public sealed class VoteContainer : RecordContainer<VoteContainer, Vote>
{
    public List<Vote> votes => Records;
}
