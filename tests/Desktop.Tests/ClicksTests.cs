using Orvane.Runtime;

namespace Orvane.Desktop.Tests;

public sealed class ClicksTests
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

    /// <summary>
    /// The button goes Down and Up, each time one pixel further on, the game Looks. What it then hears: button and place.
    /// The window library sees the button only where it is told to.
    /// </summary>
    [Theory]
    [InlineData("DULLL", "D1 U2 U")]
    [InlineData("DLULL", "D1 U2 U")]
    [InlineData("DUDULLLLL", "D1 U2 D3 U4 U")]
    [InlineData("DUDUDUDULLLLL", "D1 U2 D3 U4 U")]
    [InlineData("DLUDLL", "D1 U2 D3")]
    public void Whatever_was_pressed_between_two_frames_is_heard_where_it_was(string moments, string heard)
    {
        Mouse mouse = new();
        Assert.Equal(heard, string.Join(' ', moments.Select(mouse.Do).Where(static said => said != null)));
    }

    /// <summary>What only the window library has seen counts at once where the system tells nothing, and soon where it does.</summary>
    [Theory]
    [InlineData("L", "D")]
    [InlineData("DULLLLLLLL", "D1 U2 U U U U D D")]
    public void A_press_that_the_system_did_not_tell_counts_as_well(string moments, string heard)
    {
        Mouse mouse = new() { Sees = true };
        Assert.Equal(heard, string.Join(' ', moments.Select(mouse.Do).Where(static said => said != null)));
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void A_short_click_while_the_player_is_elsewhere_was_another_windows(bool isElsewhere, bool hasFocus)
    {
        Mouse mouse = new() { IsElsewhere = isElsewhere, HasFocus = hasFocus };
        Assert.Equal("UUUUUU", string.Join("", "DULLLLLL".Select(mouse.Do)));
        mouse.Sees = true;
        Assert.Equal("D3", string.Join("", "DL".Select(mouse.Do)));
    }

    [Fact]
    public void A_short_click_that_brings_the_player_to_the_window_counts_there()
    {
        Mouse mouse = new() { HasFocus = false };
        Assert.Equal("U", string.Join("", "DUL".Select(mouse.Do)));
        mouse.HasFocus = true;
        Assert.Equal("D1U2", string.Join("", "LL".Select(mouse.Do)));
    }

    private sealed class Mouse : Clicks
    {
        private int place;

        public bool Sees { get; set; }
        public bool IsElsewhere { get; init; }
        public bool HasFocus { get; set; } = true;

        public void Turn(float notches) => NoteTurn(notches);

        public string? Do(char moment)
        {
            if (moment != 'L')
            {
                Note(PointerButton.Left, moment == 'D', new(++place, 0));
                return null;
            }
            string at = $"{Step(button => Sees && button == PointerButton.Left, IsElsewhere, HasFocus)?.X}";
            return (IsDown(PointerButton.Left) ? "D" : "U") + at;
        }
    }
}
