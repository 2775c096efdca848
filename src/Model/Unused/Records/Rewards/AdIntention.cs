using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Rewards;

/// <summary>What a video is watched for.</summary>
public sealed record AdIntention(RewardVideoIntention Intention, int Argument);
