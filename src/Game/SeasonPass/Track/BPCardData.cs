namespace Orvane.Game.SeasonPass.Track;

/// <summary>A reward and its place on the track, counted from 0.</summary>
public sealed record BPCardData(RewardDesign RewardDesign, int Place);
