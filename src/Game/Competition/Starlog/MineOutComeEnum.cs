namespace Orvane.Game.Competition.Starlog;

/// <summary>How a battle of the regional league went for the player.</summary>
public enum MineOutComeEnum
{
    None = 0,
    Win = 1,
    Lose = 2,
    Draw = 3,
    Max = 4,
}
