namespace Orvane.Model.Records.World;

[Wire("Votes")]
public sealed class VoteContainer : RecordContainer<VoteContainer, Vote>
{
    public List<Vote> votes => Records;
}
