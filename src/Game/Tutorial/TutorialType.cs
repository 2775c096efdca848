namespace Orvane.Game.Tutorial;

/// <summary>What the player has to do for a step.</summary>
public enum TutorialType
{
    Tap = 1,

    /// <summary>The player reads, then taps anywhere or lets the game go on.</summary>
    Wait = 2,

    Drag = 3,
}
