namespace Orvane.Game.SeasonPass.Track;

/// <summary>How far the player is with a reward of the season.</summary>
public enum BPCardStateEnum
{
    Lock = 0,
    Unlock = 1,
    Claim = 2,
}
