namespace Orvane.Game.Home.Crew.Training;

public enum TrainingEndKind
{
    /// <summary>The training is finished.</summary>
    Finished,

    /// <summary>The player pays for the end.</summary>
    Rushed,

    /// <summary>The boost gauge has ended it already.</summary>
    Boosted,

    /// <summary>An item has taught them at once.</summary>
    Taught,

    Canceled,
}
