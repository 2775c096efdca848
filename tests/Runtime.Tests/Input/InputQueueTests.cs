using System.Numerics;
using Orvane.Headless;

namespace Orvane.Runtime.Tests;

/// <summary>Writes down what each frame hears: the left button Down and Up, the Right one, the Wheel, Moves, keys and letters.</summary>
public sealed class Witness : Component
{
    private static readonly Key[] keys = Enum.GetValues<Key>();

    public List<string> Frames { get; } = [];

    protected override void Update()
    {
        Pointer pointer = Stage.Pointer;
        List<string> heard = [];
        if (pointer.Wheel != 0) heard.Add($"W{pointer.Pixel.X}*{pointer.Wheel}");
        if (pointer.WasPressed()) heard.Add($"D{pointer.Pixel.X}");
        if (pointer.WasReleased()) heard.Add($"U{pointer.Pixel.X}");
        if (pointer.WasPressed(PointerButton.Right)) heard.Add($"R{pointer.Pixel.X}");
        if (heard.Count == 0 && pointer.Delta.X != 0) heard.Add($"M{pointer.Pixel.X}");
        heard.AddRange(keys.Where(Stage.Keyboard.WasReleased).Select(key => $"-{key}"));
        heard.AddRange(keys.Where(Stage.Keyboard.WasPressed).Select(key => $"+{key}"));
        if (Stage.Keyboard.Typed.Length > 0) heard.Add(Stage.Keyboard.Typed);
        if (heard.Count > 0) Frames.Add(string.Join(' ', heard));
    }
}

/// <summary>Goes to the field "one" by a letter, as the chat is opened.</summary>
public sealed class Opener : Component
{
    protected override void Update()
    {
        if (Stage.Keyboard.WasPressed(Key.T)) Object.Find("one")!.Get<TextField>()!.Select();
    }
}

public sealed class InputQueueTests
{
    /// <summary>What the player does, with a stroke where a frame ends, and what each frame hears of it.</summary>
    [Theory]
    [InlineData("D1 U2", "D1 | U2")]
    [InlineData("D1 | U2", "D1 | U2")]
    [InlineData("M1 M2 D3 M4 U5 M6 M7", "D3 | U5 | M7")]
    [InlineData("D1 U1 D200 U200 R300 D1 | | U3", "D1 | U1 | D200 | U200 | R300 | D1 | U3")]
    [InlineData("W1 M4 W5 M90 W90 D90", "W5*2 | W90*1 D90")]
    [InlineData("+A a -A +B b -B", "+A a | -A +B b | -B")]
    [InlineData("+Control +C -C -Control +Shift +C C -Shift -C", "+Control | +C | -C -Control +Shift | +C C | -C -Shift")]
    [InlineData("+A a a a M5 -A", "+A aaa | M5 -A")]
    [InlineData("a D1 U1 +B b -B +Enter D2", "a | D1 | U1 | +B b | -B +Enter | D2")]
    [InlineData("你好 M5 M6 你", "M6 你好你")]
    public void Whatever_comes_within_a_frame_is_heard_once_in_its_order_and_where_it_was(string done, string heard)
    {
        Bench bench = Benches.With(("T", "<HitArea name='all' component='Witness' size='10 10'/>"));
        bench.Open("T");
        Witness witness = bench.Named("all").Get<Witness>()!;
        witness.Frames.Clear();
        foreach (string deed in done.Split(' '))
        {
            if (deed == "|") bench.Run(0.02f);
            else Do(bench.Stage, deed);
        }
        HearAll(bench);
        Assert.Equal(heard, string.Join(" | ", witness.Frames));
    }

    /// <summary>A click that was over before counts, one that was still held does not.</summary>
    [Theory]
    [InlineData("D U !", true)]
    [InlineData("D | U !", true)]
    [InlineData("D | ! U", false)]
    public void Whoever_turns_to_another_window_has_clicked_what_they_clicked_before(string done, bool isClicked)
    {
        Bench bench = Benches.With(("T", "<Button name='all' size='200 100'/>"));
        bench.Open("T");
        bool wasClicked = false;
        bench.Named("all").Get<Button>()!.Click = () => wasClicked = true;
        Vector2 middle = new(bench.Stage.Screen.Width / 2f, bench.Stage.Screen.Height / 2f);
        foreach (string deed in done.Split(' '))
        {
            if (deed == "|") bench.Run(0.02f);
            else if (deed == "!") bench.Stage.SetFocus(false);
            else bench.Stage.Pointer.Add(new(middle, PointerButton.Left, IsDown: deed == "D"));
        }
        HearAll(bench);
        Assert.Equal(isClicked, wasClicked);
    }

    [Fact]
    public void Letters_go_to_the_field_that_was_clicked_before_and_not_to_the_one_that_their_key_opens()
    {
        Bench bench = Benches.With(("T", """
            <Column component="Opener" size="100 40"><TextField name="one" size="100 20"/><TextField name="two" size="100 20"/></Column>
            """));
        bench.Open("T");
        Stage stage = bench.Stage;
        foreach (string name in new[] { "one", "two" })
        {
            Vector2 at = Vector2.Transform(default, bench.Named(name).Box.ToScreen);
            stage.Pointer.Add(new(at, PointerButton.Left, IsDown: true));
            stage.Pointer.Add(new(at, PointerButton.Left));
            foreach (string letter in new[] { "a", name }) stage.Keyboard.Add(letter);
        }
        foreach (string deed in new[] { "+Enter", "-Enter", "+T", "t", "-T", "+B", "b", "-B" }) Do(stage, deed);
        HearAll(bench);
        Assert.Equal(("b", "atwo"), (bench.Named("one").Get<TextField>()!.Value, bench.Named("two").Get<TextField>()!.Value));
    }

    private static void HearAll(Bench bench)
    {
        while (bench.Stage.Pointer.IsBehind) bench.Run(0.02f);
        bench.Run(0.02f);
    }

    private static void Do(Stage stage, string deed)
    {
        if (deed[0] is '+' or '-') stage.Keyboard.Add(Enum.Parse<Key>(deed[1..]), deed[0] == '+');
        else if (!char.IsAsciiLetterUpper(deed[0]) || deed.Length == 1) stage.Keyboard.Add(deed);
        else
        {
            PointerButton? button = deed[0] switch { 'D' or 'U' => PointerButton.Left, 'R' => PointerButton.Right, _ => null };
            stage.Pointer.Add(new(new(int.Parse(deed[1..]), 0), button, deed[0] is 'D' or 'R', deed[0] == 'W' ? 1 : 0));
        }
    }
}
