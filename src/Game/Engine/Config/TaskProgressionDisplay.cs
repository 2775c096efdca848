namespace Orvane.Game.Engine.Config;

/// <summary>When the player is told of progress on a task.</summary>
public enum TaskProgressionDisplay
{
    Always = 0,
    Completion = 1,
    Never = 2,
}
