namespace Orvane.Model.Records.Missions;

public sealed partial class Vote
{
    /// <summary>Takes over a newer vote of the same player.</summary>
    public void MapFrom(Vote? other)
    {
        if (other != null) CopyFrom(other, nameof(VoteId));
    }
}
