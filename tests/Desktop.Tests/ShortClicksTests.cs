namespace Orvane.Desktop.Tests;

public sealed class ShortClicksTests
{
    /// <summary>The window library tells the last turn only. What it knows nothing of was turned over another window.</summary>
    [Theory]
    [InlineData(1f, 3f, 1f, 1f, 1f)]
    [InlineData(-0.2f, -0.5f, -0.1f, -0.2f, -0.2f)]
    [InlineData(0f, 0f, 1f, 1f)]
    [InlineData(1f, 1f)]
    public void All_turns_of_the_wheel_count_that_the_window_has_heard_of(float last, float all, params float[] turns)
    {
        Wheel wheel = new();
        foreach (float turn in turns) wheel.Turn(turn);
        Assert.Equal(all, wheel.TakeTurns(last), 0.001f);
        Assert.Equal(0, wheel.TakeTurns(0));
    }

    private sealed class Wheel : ShortClicks
    {
        public void Turn(float notches) => NoteTurn(notches);
    }
}
