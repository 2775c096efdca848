namespace Orvane.Game.Adventure.Story;

public enum QuizCause
{
    /// <summary>The player meets the questions while the game starts.</summary>
    Arrival = 0,

    /// <summary>An alarm has brought them to the studio.</summary>
    Alarm = 1,
}
