using Orvane.Runtime;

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
        Mouse wheel = new();
        foreach (float turn in turns) wheel.Turn(turn);
        Assert.Equal(all, wheel.TakeTurns(last), 0.001f);
        Assert.Equal(0, wheel.TakeTurns(0));
    }

    /// <summary>The button goes Down and Up, the pointer Moves, the game Looks and the window library has seen nothing.</summary>
    [Theory]
    [InlineData("DUL", true)]
    [InlineData("DLUL", true)]
    [InlineData("DLLUL", false)]
    [InlineData("MDUL", true)]
    [InlineData("DUML", false)]
    [InlineData("DUML", true, true)]
    public void A_click_that_nobody_saw_counts_unless_it_was_long_or_elsewhere(string moments, bool counts, bool isStill = false)
    {
        Mouse mouse = new();
        bool isClick = false;
        foreach (char moment in moments)
        {
            if (moment == 'L') isClick = mouse.Take(PointerButton.Left, isDown: false, isStill);
            else if (moment == 'M') mouse.Move();
            else mouse.Press(moment == 'D');
        }
        Assert.Equal(counts, isClick);
    }

    private sealed class Mouse : ShortClicks
    {
        public void Turn(float notches) => NoteTurn(notches);
        public void Move() => NoteMove();
        public void Press(bool isDown) => Note(PointerButton.Left, isDown);
    }
}
