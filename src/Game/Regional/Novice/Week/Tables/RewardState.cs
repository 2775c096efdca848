namespace Orvane.Game.Regional.Novice.Week.Tables;

/// <summary>How the player stands with a reward of the first seven days. The numbers are the server's.</summary>
public enum RewardState
{
    Ready = 1,
    Waits = 2,
    Taken = 3,
}
