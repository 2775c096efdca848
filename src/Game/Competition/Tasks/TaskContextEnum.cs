namespace Orvane.Game.Competition.Tasks;

/// <summary>Where a finished task is listed.</summary>
public enum TaskContextEnum
{
    Objective = 0,
    Season = 1,
}
