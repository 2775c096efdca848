/*
 * Plays a motion described in XML on a small object and checks its poses and events over time. The
 * bench builds the object from a template, the test sets a flag on the animator, and the frames
 * that run move the object and call methods on its component.
 */
using Orvane.Headless;

namespace Orvane.Runtime.Tests;

public sealed class Lamp : Component
{
    public List<string> Calls { get; } = [];
    /// <summary>
    /// The motion's events call this and the next method by name, so renaming either breaks the XML
    /// below.
    /// </summary>
    private void Lit() => Calls.Add("lit");
    private void Dark() => Calls.Add("dark");
}

public sealed class AnimatorTests
{
    /// <summary>
    /// A key's place is a share of the motion, so 0.5 is reached after 0.2 of the 0.4 seconds; an
    /// event's is in seconds.
    /// </summary>
    private const string Motions = """
        <Motions>
          <Set name="lamp">
            <Motion flag="on" off="alpha 0 scale 1" on="alpha 1 scale 1" seconds="0.4" ease="Linear">
              <Key at="0.5" pose="alpha 1 scale 2"/>
              <Event at="0.4" call="Lit"/>
              <Event at="0.4" call="Dark" when="off"/>
            </Motion>
          </Set>
        </Motions>
        """;

    [Fact]
    public void A_flag_moves_the_object_by_its_keys_and_calls_its_events()
    {
        Bench bench = Benches.With(("motions", Motions), ("L", "<Box component=\"Lamp Animator\" motions=\"lamp\"/>"));
        Lamp lamp = bench.Open("L").Get<Lamp>()!;
        Animator animator = lamp.Object.Get<Animator>()!;
        animator["on"] = true;
        // Setting the flag moves nothing until a frame runs.
        Assert.Equal(0, lamp.Object.Alpha);
        bench.Run(0.2f);
        Assert.Equal(2, lamp.Object.Box.Scale.X, 0.01);
        Assert.Empty(lamp.Calls);
        // That makes 0.45 seconds, past the end at 0.4.
        bench.Run(0.25f);
        Assert.Equal((1f, 1f), (lamp.Object.Alpha, lamp.Object.Box.Scale.X));
        animator["on"] = false;
        bench.Run(0.5f);
        Assert.Equal(0, lamp.Object.Alpha);
        // Turning off calls only the event marked for it, so "lit" isn't repeated.
        Assert.Equal(["lit", "dark"], lamp.Calls);
    }
}
