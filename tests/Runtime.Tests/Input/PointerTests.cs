using System.Numerics;
using Orvane.Headless;

namespace Orvane.Runtime.Tests;

/// <summary>Writes down what the pointer does, and uses the moments it is told to.</summary>
public sealed class Ear : Component, IPointerListener
{
    private static readonly PerRun<List<string>> allHeard = new(() => []);

    public static List<string> Heard => allHeard.Value;
    public string Uses { get; set; } = "";

    public void OnPointer(PointerEvent e)
    {
        Heard.Add($"{Object.Name} {e.Moment}{(e.Button == PointerButton.Left ? "" : $" {e.Button}")}{(e.Clicks > 1 ? $" {e.Clicks}" : "")}");
        if (Uses.Contains(e.Moment.ToString())) e.IsHandled = true;
    }
}

public sealed class PointerTests
{
    private readonly Bench bench = Benches.With(("T", """
        <HitArea name="outer" component="Ear" size="200 100">
          <HitArea name="left" component="Ear" at="left" size="50"/><HitArea name="right" component="Ear" at="right" size="50"/>
        </HitArea>
        """));

    private static string Heard
    {
        get
        {
            string heard = string.Join(", ", Ear.Heard);
            Ear.Heard.Clear();
            return heard;
        }
    }

    [Fact]
    public void Events_climb_from_the_object_under_the_pointer_until_one_uses_them()
    {
        bench.Open("T");
        bench.Click("left");
        Assert.Equal("left Enter, outer Enter, left Down, outer Down, left Up, outer Up, left Click, outer Click", Heard);
        EarOf("left").Uses = "Down Click";
        bench.Run(1);
        bench.Click("left");
        Assert.Equal("left Down, left Up, outer Up, left Click", Heard);
        bench.Click("right");
        Assert.StartsWith("left Exit, right Enter, right Down", Heard);
    }

    [Fact]
    public void The_pointer_leaves_an_object_whose_part_under_it_has_gone()
    {
        bench.Open("T");
        Point("left", isDown: false);
        bench.Named("left").Destroy();
        bench.Run(0.02f);
        bench.Stage.Pointer.Set(-Vector2.One, isDown: false);
        bench.Run(0.02f);
        Assert.Equal("left Enter, outer Enter, outer Exit", Heard);
    }

    [Fact]
    public void A_press_on_a_part_and_a_release_beside_it_clicks_what_holds_both()
    {
        bench.Open("T");
        Point("left", isDown: true);
        Point("left", isDown: true, new(6, 0));
        Ear.Heard.Clear();
        bench.Named("left").AcceptsPointer = false;
        Point("left", isDown: true, new(6, 0));
        Point("left", isDown: false, new(6, 0));
        Assert.Equal("left Exit, left Up, outer Up, outer Click", Heard);
    }

    [Theory]
    [InlineData(false, "left Click, outer Click")]
    [InlineData(true, "outer Click")]
    public void What_slips_away_from_under_the_pointer_is_clicked_and_what_is_covered_is_not(bool isCovered, string clicked)
    {
        bench.Open("T");
        Point("left", isDown: true);
        Vector2 pixel = bench.Stage.Pointer.Pixel;
        Box left = bench.Named("left").Box;
        (isCovered ? bench.Named("right").Box : left).WorldPosition = left.WorldPosition + new Vector2(left.Size.X, 0);
        bench.Run(0.02f);
        Ear.Heard.Clear();
        bench.Stage.Pointer.Set(pixel, isDown: false);
        bench.Run(0.02f);
        Assert.EndsWith($"outer Up, {clicked}", Heard);
    }

    [Theory]
    [InlineData(false, "pressed Click")]
    [InlineData(true, "pressed Up")]
    public void Who_walks_past_in_the_world_takes_no_click_but_what_is_taken_away_above_it_gets_none(bool isAbove, string last)
    {
        Camera camera = bench.Stage.Create("camera").Add<Camera>();
        SceneObject walker = bench.Stage.Create("walker"),
            pressed = bench.Stage.Create("pressed", isAbove ? bench.Stage.Create("canvas").Add<Canvas>().Object : null);
        foreach (SceneObject item in new[] { pressed, walker })
        {
            item.Box.Size = new(20);
            item.Add<HitArea>();
            item.Add<Ear>();
        }
        foreach (bool isDown in new[] { false, true, false })
        {
            walker.Box.Position = new(isDown ? 0 : 100, 0);
            pressed.AcceptsPointer = !isAbove || !isDown;
            bench.Stage.Pointer.Set(camera.ToScreen(default), isDown);
            bench.Run(0.02f);
        }
        Assert.EndsWith(last, Heard);
    }

    [Fact]
    public void A_drag_belongs_to_whom_it_began_with_and_takes_the_click_from_others()
    {
        bench.Open("T");
        EarOf("outer").Uses = "DragStart";
        EarOf("left").Uses = "Down";
        bench.Drag("left", new(300, 0));
        Assert.Equal("left Down, left DragStart, outer DragStart, left Up, outer Up, outer Drag",
            string.Join(", ", Ear.Heard.Where(line => !line.Contains("Enter")).Take(6)));
        Assert.EndsWith("outer Drag, outer DragEnd", Heard);
    }

    /// <summary>Fingers slip on buttons. Elsewhere the player meant to move what they see, whether it moved or not.</summary>
    [Theory]
    [InlineData("<HitArea name='thing' component='Ear'/>", 4, true)]
    [InlineData("<HitArea name='thing' component='Ear'/>", 20, false)]
    [InlineData("<Button name='thing' component='Ear'/>", 20, true)]
    [InlineData("<Button name='thing' component='Ear' isArea='true'/>", 20, false)]
    public void A_drag_is_no_click_but_on_a_button(string thing, float moved, bool isClick)
    {
        Bench game = Benches.With(("U", thing.Replace("/>", " size='100 100'/>")));
        game.Open("U");
        game.Drag("thing", new(moved, 0));
        Assert.Equal(isClick, Heard.Contains("thing Click"));
    }

    /// <summary>The same tremble is more pixels on a larger screen. What follows the pointer itself does so at once.</summary>
    [Theory]
    [InlineData("<HitArea name='thing' component='Ear'/>", 720, 9, false)]
    [InlineData("<HitArea name='thing' component='Ear'/>", 720, 11, true)]
    [InlineData("<HitArea name='thing' component='Ear'/>", 1440, 19, false)]
    [InlineData("<TextField name='thing' component='Ear'/>", 1440, 9, true)]
    public void A_press_may_stray_by_a_share_of_the_screen(string thing, int height, float moved, bool isDrag)
    {
        Bench game = Benches.With(("U", thing.Replace("/>", " size='100 100'/>")));
        game.Stage.Screen = new(height * 16 / 9, height);
        game.Open("U");
        game.Drag("thing", new(moved, 0));
        Assert.Equal(isDrag, Heard.Contains("thing DragStart"));
    }

    [Fact]
    public void Whoever_slides_off_a_button_takes_the_press_back_and_means_nothing_around_it()
    {
        Bench game = Benches.With(("U", "<Button name='card' size='200 100'><Button name='help' at='left' size='20'/></Button>"));
        game.Open("U");
        string clicked = "";
        foreach (string name in new[] { "card", "help" }) game.Named(name).Get<Button>()!.Click = () => clicked += name;
        game.Drag("help", new(100, 0));
        Assert.Equal("", clicked);
        game.Click("help");
        game.Drag("card", new(20, 0));
        Assert.Equal("helpcard", clicked);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_press_is_no_click_once_the_player_looks_at_something_else(bool isOtherWindow)
    {
        bench.Open("T");
        Point("left", isDown: true);
        if (isOtherWindow) bench.Stage.SetFocus(false);
        else bench.Stage.IgnoreInput(0.5f);
        Point("left", isDown: false);
        Assert.DoesNotContain("Click", Heard);
        bench.Run(1);
        bench.Click("left");
        Assert.Contains("left Click", Heard);
    }

    [Fact]
    public void What_appears_in_a_long_frame_is_out_of_reach_for_as_long_as_anything_else()
    {
        bench.Stage.IgnoreInput(0.4f);
        bench.Game.Tick(0.25f);
        bench.Run(0.3f);
        Assert.True(bench.Stage.IgnoresInput);
        bench.Run(0.2f);
        Assert.False(bench.Stage.IgnoresInput);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_drag_that_another_window_takes_away_ends_at_once_and_is_no_drop(bool isStillDown)
    {
        bench.Open("T");
        List<bool> ends = [];
        EventTrigger trigger = bench.Named("left").Add<EventTrigger>();
        trigger.On(PointerMoment.DragEnd, e => ends.Add(e.IsCanceled));
        bench.Drag("left", new(100, 0), isCanceled: true);
        Point("left", isDown: true);
        Point("right", isDown: true);
        bench.Stage.SetFocus(false);
        Point("left", isStillDown);
        Point("right", isStillDown);
        bench.Drag("left", new(100, 0));
        Assert.Equal(isStillDown ? [true, true] : [true, true, false], ends);
    }

    [Fact]
    public void Double_clicks_holds_and_the_other_buttons_are_told_apart()
    {
        bench.Open("T");
        bench.Click("left");
        bench.Click("left");
        Assert.EndsWith("left Click 2, outer Click 2", Heard);
        bench.Stage.Pointer.SetButton(PointerButton.Right, isDown: true);
        bench.Run(0.02f);
        Assert.True(bench.Stage.Pointer.IsDown(PointerButton.Right));
        bench.Stage.Pointer.SetButton(PointerButton.Right, isDown: false);
        bench.Run(0.02f);
        Assert.Contains("left Click Right", Heard);
        EarOf("left").Uses = "Hold";
        Point("left", isDown: true);
        bench.Run(1);
        Point("left", isDown: false);
        Assert.Contains("left Hold", Ear.Heard);
        Assert.DoesNotContain("Click", Heard);
    }

    [Theory]
    [InlineData("Button", true)]
    [InlineData("TextField", false)]
    public void The_second_press_of_a_double_click_may_slip_but_not_drag(string thing, bool isDouble)
    {
        Bench game = Benches.With(("U", $"<{thing} name='thing' component='Ear' size='100 100'/>"));
        game.Open("U");
        game.Click("thing");
        game.Drag("thing", new(20, 0));
        Assert.Equal(isDouble, Heard.Contains("thing Click 2"));
    }

    [Fact]
    public void Whoever_takes_their_time_clicks_all_the_same()
    {
        bench.Open("T");
        bool isClicked = false;
        bench.Named("left").Add<EventTrigger>().On(PointerMoment.Click, _ => isClicked = true);
        Point("left", isDown: true);
        bench.Run(1);
        Point("left", isDown: false);
        Assert.True(isClicked);
    }

    [Fact]
    public void A_double_click_that_closes_something_is_no_click_on_what_lay_beneath()
    {
        bench.Open("T");
        SceneObject cover = bench.Named("right");
        cover.Box.WorldPosition = bench.Named("left").Box.WorldPosition + new Vector2(cover.Box.Size.X, 0);
        bench.Run(0.02f);
        cover.Add<EventTrigger>().On(PointerMoment.Click, _ => cover.Active = false);
        bench.Click("right");
        bench.Click("left");
        Assert.DoesNotContain("left Click", Heard);
        bench.Run(1);
        bench.Click("left");
        Assert.Contains("left Click", Heard);
    }

    [Fact]
    public void A_double_click_that_opens_something_is_no_click_on_what_has_opened()
    {
        bench.Open("T");
        SceneObject cover = bench.Named("right");
        bench.Named("left").Add<EventTrigger>().On(PointerMoment.Click, e =>
        {
            cover.Box.WorldPosition = bench.Named("left").Box.WorldPosition + new Vector2(cover.Box.Size.X, 0);
            e.IsHandled = true;
        });
        bench.Click("left");
        bench.Click("right");
        Assert.DoesNotContain("right Click", Heard);
        bench.Run(1);
        bench.Click("right");
        Assert.Contains("right Click", Heard);
    }

    /// <summary>It may also be spent by what comes by itself: then there is no second half.</summary>
    [Theory]
    [InlineData(0.1f, "left", 0.1f, false)]
    [InlineData(0.1f, "left", 0.1f, false, 20)]
    [InlineData(0.1f, "left", 0.5f, true)]
    [InlineData(0.1f, "right", 0.1f, true)]
    [InlineData(0.6f, "left", 0.1f, true)]
    public void A_click_that_is_spent_takes_the_second_half_of_its_double_click_and_no_other(
        float spentAfter, string next, float pause, bool isHeard, float slip = 0)
    {
        bench.Open("T");
        bench.Click("left");
        bench.Run(spentAfter);
        bench.Stage.Pointer.SpendClick();
        // The thing moves in place of the hand.
        bench.Named("left").Box.Position += new Vector2(slip, 0);
        bench.Run(pause);
        Ear.Heard.Clear();
        bench.Click(next);
        Assert.Equal(isHeard, Heard.Contains($"{next} Click"));
        bench.Click(next);
        Assert.Equal(isHeard, Heard.Contains($"{next} Click 2"));
    }

    [Fact]
    public void A_click_that_is_spent_on_a_picture_is_so_for_the_button_around_it()
    {
        Bench game = Benches.With(("B",
            "<Button name='button' component='Ear' size='100 100'><HitArea name='picture' at='left' size='20'/></Button>"));
        game.Open("B");
        game.Click("picture");
        game.Stage.Pointer.SpendClick();
        Ear.Heard.Clear();
        game.Click("button");
        Assert.DoesNotContain("Click", Heard);
    }

    /// <summary>The game makes three frames a second, and hears of each click in two of them.</summary>
    [Theory]
    [InlineData(0.4, 2, 2)]
    [InlineData(3, 0, 2)]
    [InlineData(3, 2, 1)]
    public void A_double_click_counts_as_one_however_slow_the_game_is(double second, int framesBetween, int clicks)
    {
        bench.Open("T");
        Vector2 at = Vector2.Transform(bench.Named("left").Box.Rect.Middle, bench.Named("left").Box.ToScreen);
        Click(0.1);
        for (int i = 0; i < framesBetween; i++) bench.Run(0.3f);
        Ear.Heard.Clear();
        Click(second);
        Assert.Contains(clicks == 2 ? "left Click 2" : "left Click,", Heard);

        void Click(double second)
        {
            bench.Stage.Pointer.Add(new(at, PointerButton.Left, IsDown: true, Second: second - 0.1));
            bench.Stage.Pointer.Add(new(at, PointerButton.Left, Second: second));
            bench.StepUntil(() => !bench.Stage.Pointer.IsBehind, 0.3f);
        }
    }

    [Fact]
    public void Two_fingers_zoom_like_the_wheel()
    {
        bench.Open("T");
        List<float> turns = [];
        bench.Named("outer").Add<EventTrigger>().On(PointerMoment.Wheel, e => turns.Add(e.Wheel));
        Pointer pointer = bench.Stage.Pointer;
        Vector2 middle = new(bench.Stage.Screen.Width / 2f, bench.Stage.Screen.Height / 2f);
        pointer.Set(middle, isDown: false, 2);
        bench.Run(0.02f);
        foreach (float apart in new[] { 40f, 60, 50 })
        {
            pointer.SetTouch(0, middle - new Vector2(apart, 0));
            pointer.SetTouch(1, middle + new Vector2(apart, 0));
            bench.Run(0.02f);
        }
        Assert.Equal([2, 1, -0.5f], turns);
        Assert.Equal(2, pointer.Fingers);
    }

    [Fact]
    public void An_event_trigger_stops_every_kind_of_event()
    {
        bench.Open("T");
        int clicks = 0;
        bench.Named("left").Add<EventTrigger>().On(PointerMoment.Click, _ => clicks++);
        bench.Click("left");
        bench.Drag("left", new(30, 0));
        Assert.Equal(1, clicks);
        Assert.DoesNotContain(Ear.Heard, line => line.StartsWith("outer") && line != "outer Enter" && line != "outer Exit");
    }

    private Ear EarOf(string name) => bench.Named(name).Get<Ear>()!;

    private void Point(string name, bool isDown, Vector2 beside = default)
    {
        bench.Stage.Pointer.Set(Vector2.Transform(default, bench.Named(name).Box.ToScreen) + beside, isDown);
        bench.Run(0.02f);
    }
}
