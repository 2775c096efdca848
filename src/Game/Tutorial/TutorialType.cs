namespace Orvane.Game.Tutorial;

/// <summary>What the player has to do for a step.</summary>
public enum TutorialType
{
    Tap = 1,

    /// <summary>To read, then to tap anywhere or to let the game go on.</summary>
    Wait = 2,

    Drag = 3,
}
