namespace Orvane.Game.Visuals.Core;

/// <summary>Counts 60 steps a second, however many frames the screen shows.</summary>
public struct EvenSteps
{
    public const int ASecond = 60;

    private float due;

    /// <summary>How many steps the time brings.</summary>
    public int Take(float seconds)
    {
        due += seconds * ASecond;
        int steps = (int)due;
        due -= steps;
        return steps;
    }
}
