using System.Numerics;
using Orvane.Headless;

namespace Orvane.Runtime.Tests;

public sealed class ScrollTests
{
    private readonly Bench bench = Benches.With(
        ("Area", """
            <Box name="area" component="ScrollArea" size="50 100">
              <Column><Box name="top" size="50 150"/><Box size="50 150"/></Column>
            </Box>
            """),
        ("List", """<Box name="list" component="ScrollList" size="100" row="Row" rowHeight="20" gap="5"/>"""),
        ("Dense", """<Box name="list" component="ScrollList" size="100" row="Row" rowHeight="20"/>"""),
        ("Free", """<Box name="list" component="ScrollList" size="100" row="Row" rowHeight="0"/>"""),
        ("Wide", """<Box name="list" component="ScrollList" size="100" row="Row" rowHeight="20" vertical="false" horizontal="true"/>"""),
        ("Row", """<Button><Text font="10" at="fill" wraps="true"/></Button>"""),
        ("Tall", """<Button size="0 20"><Text font="10" at="fill"/></Button>"""),
        ("Note", """<Column stretches="true"><Text font="10" wraps="true"/></Column>"""),
        ("Header", """<Box size="0 12"><Text font="10" at="fill"/></Box>"""));

    private ScrollList List => bench.Named("list").Get<ScrollList>()!;

    private string Shown => string.Join(' ', List.Content.Children.Where(row => row.Active)
        .OrderByDescending(row => row.Box.Position.Y).ThenBy(row => row.Box.Position.X).Select(row => row.GetBelow<Text>()!.Value));

    [Fact]
    public void The_content_follows_drags_the_wheel_code_and_whoever_moves_it()
    {
        ScrollArea area = bench.Open("Area").Get<ScrollArea>()!;
        List<Vector2> shares = [];
        area.Changed = shares.Add;
        Turn(-2);
        Assert.Equal((2 * area.WheelStep, new Vector2(0, 0.32f)), (area.Scroll.Y, shares[^1]));
        area.Share = Vector2.One;
        bench.Run(0.02f);
        Assert.Equal(new(0, 200), area.Scroll);
        area.Content.Box.Offset -= new Vector2(0, 50);
        bench.Run(0.02f);
        Assert.Equal(new(0, 150), area.Scroll);
        bench.Drag("area", new(0, 60));
        Assert.InRange(area.Scroll.Y, 100, 125);
        area.Locked = true;
        float before = area.Scroll.Y;
        area.Stop();
        Turn(1);
        Assert.Equal(before, area.Scroll.Y);
    }

    [Fact]
    public void Content_pulled_beyond_its_edge_springs_back()
    {
        ScrollArea area = bench.Open("Area").Get<ScrollArea>()!;
        Vector2 middle = Vector2.Transform(default, area.Box.ToScreen);
        foreach (float down in new[] { 0f, 40, 80 })
        {
            bench.Stage.Pointer.Set(middle + new Vector2(0, down), isDown: true);
            bench.Run(0.02f);
        }
        Assert.Equal(-20, area.Scroll.Y);
        bench.Stage.Pointer.Set(middle + new Vector2(0, 80), isDown: false);
        bench.Run(1);
        Assert.Equal(0, area.Scroll.Y);
    }

    [Theory]
    [InlineData(0, "b")]
    [InlineData(40, "")]
    public void Entries_that_come_during_a_press_wait_for_its_end_or_for_a_drag(float moved, string expected)
    {
        bench.Open("List");
        string clicked = "";
        Show("a", "b", "c");
        bench.Run(0.02f);
        Vector2 second = Vector2.Transform(default, List.Content.Children[1].Box.ToScreen);
        Point(second, isDown: true);
        Show("d", "e", "f");
        Point(second, isDown: true);
        Assert.Equal("a b c", Shown);
        Point(second + new Vector2(0, moved), isDown: true);
        Assert.Equal(moved == 0 ? "a b c" : "d e f", Shown);
        Point(second + new Vector2(0, moved), isDown: false);
        Assert.Equal(("d e f", expected), (Shown, clicked));

        void Show(params string[] entries) => List.Show(entries.Length, (row, index) =>
        {
            row.GetBelow<Text>()!.Value = entries[index];
            row.Get<Button>()!.Click = () => clicked += entries[index];
        });
    }

    [Fact]
    public void A_list_glides_after_a_swing_only_until_a_press_which_means_the_row_beneath_if_it_could_be_read()
    {
        bench.Open("Dense");
        int clicks = 0;
        List.Show(1000, (row, _) =>
        {
            row.Get<Button>()!.Click = () => clicks++;
            // Like a card with an area of its own.
            row.GetOrAdd<ScrollArea>().Vertical = false;
        });
        List.Object.Add<Ear>();
        bench.Run(0.02f);
        Vector2 middle = Vector2.Transform(default, List.Box.ToScreen);
        Assert.Equal(0, Glide(15));
        Assert.NotEqual(0, Glide(15, 30, 45));
        Press();
        Assert.Equal(0, clicks);
        Assert.DoesNotContain("list Hold", Ear.Heard);
        Assert.NotEqual(0, Glide(15, 30, 45));
        bench.Run(1);
        Press();
        Assert.Equal(1, clicks);

        void Press()
        {
            Point(middle, isDown: true);
            float place = List.Scroll.Y;
            bench.Run(0.4f);
            Point(middle, isDown: false);
            Assert.Equal(place, List.Scroll.Y);
        }

        float Glide(params float[] steps)
        {
            Point(middle, isDown: true);
            foreach (float step in steps) Point(middle - new Vector2(0, step), isDown: true);
            float before = List.Scroll.Y;
            Point(middle - new Vector2(0, steps[^1]), isDown: false);
            bench.Run(0.1f);
            return List.Scroll.Y - before;
        }
    }

    /// <summary>The list hears of it by itself, or from a card that passes on what it hears.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_drag_that_begins_aslant_moves_the_list_all_the_same(bool isPassedOn)
    {
        bench.Open("List");
        int clicks = 0;
        List.Show(1000, (row, _) =>
        {
            row.Get<Button>()!.Click = () => clicks++;
            if (isPassedOn && row.Get<EventTrigger>() == null)
                foreach (PointerMoment moment in new[] { PointerMoment.DragStart, PointerMoment.Drag, PointerMoment.DragEnd })
                    row.Add<EventTrigger>().On(moment, List.OnPointer);
        });
        bench.Run(0.02f);
        Vector2 middle = Vector2.Transform(default, List.Box.ToScreen);
        Vector2[] way = [default, new(12, 0), new(12, -20), new(12, -40)];
        foreach (Vector2 step in way) Point(middle + step, isDown: true);
        Assert.True(List.Scroll.Y > 0);
        Point(middle + way[^1], isDown: false);
        if (!isPassedOn) Assert.Equal(0, clicks);
    }

    [Fact]
    public void A_row_that_glides_away_from_under_the_pointer_is_not_clicked()
    {
        bench.Open("List");
        int clicks = 0;
        List.Show(9, (row, _) => row.Get<Button>()!.Click = () => clicks++);
        bench.Run(0.02f);
        Vector2 row = Vector2.Transform(default, List.Content.Children[2].Box.ToScreen);
        foreach (float glide in new[] { 0f, 25 })
        {
            bench.Stage.Pointer.Set(row, isDown: true);
            bench.Run(0.02f);
            List.Scroll += new Vector2(0, glide);
            bench.Run(0.02f);
            bench.Stage.Pointer.Set(row, isDown: false);
            bench.Run(0.02f);
            Assert.Equal(1, clicks);
        }
    }

    [Fact]
    public void A_list_has_only_rows_in_view_and_uses_them_again()
    {
        bench.Open("List");
        List<int> clicked = [];
        List.Show(1000, (row, index) =>
        {
            row.GetBelow<Text>()!.Value = $"{index}";
            row.Get<Button>()!.Click = () => clicked.Add(index);
        });
        bench.Run(0.02f);
        Assert.Equal("0 1 2 3 4", Shown);
        SceneObject third = List.Content.Children.Single(row => row.GetBelow<Text>()!.Value == "3");
        List.Scroll = new(0, 60);
        bench.Run(0.02f);
        Assert.Equal("2 3 4 5 6", Shown);
        Assert.Equal("3", third.GetBelow<Text>()!.Value);
        List.Refresh();
        bench.Run(0.02f);
        Assert.Equal("3", third.GetBelow<Text>()!.Value);
        List.JumpTo(999);
        bench.Run(0.02f);
        Assert.Equal("995 996 997 998 999", Shown);
        third.Name = "any";
        bench.Click("any");
        Assert.Equal(third.GetBelow<Text>()!.Value, $"{Assert.Single(clicked)}");
        Assert.InRange(List.Content.Children.Count, 5, 6);
        foreach ((int index, string first, string last) in new[] { (997, "995", "999"), (10, "10", "14"), (20, "16", "20") })
        {
            List.Reveal(index);
            bench.Run(0.02f);
            Assert.Equal((first, last), (Shown.Split(' ')[0], Shown.Split(' ')[^1]));
        }
        List.Show(2, (row, index) => row.GetBelow<Text>()!.Value = $"{index}");
        bench.Run(0.02f);
        Assert.Equal("0 1", Shown);
        List.Show(0, (_, _) => { });
        bench.Run(0.02f);
        Assert.Equal("", Shown);
    }

    [Fact]
    public void Rows_can_be_as_high_as_their_content()
    {
        bench.Open("Free");
        List.Row = bench.Stage.Templates.Get("Note");
        string[] lines = ["a", "a\nb", "a\nb\nc"];
        List.Show(30, (row, index) => row.GetBelow<Text>()!.Value = lines[index % 3]);
        bench.Run(0.02f);
        Assert.Equal([0, 10, 32, 66, 76], Enumerable.Range(0, 5).Select(List.StartOf));
        Assert.Equal(660, List.Content.Box.Size.Y);
        // What stands at the beginning of the view stays there, whatever becomes of those above.
        List.Scroll = new(0, 76 + 11);
        lines[0] = "a\nb";
        List.MeasureAll();
        bench.Run(0.02f);
        Assert.Equal((780, 100 + 11), (List.Content.Box.Size.Y, List.Scroll.Y));
        foreach ((string line, float scroll) in new[] { ("a", 88 + 5f), ("a\nb\nc", 112 + 5) })
        {
            lines[1] = line;
            List.MeasureAll();
            bench.Run(0.02f);
            Assert.Equal(scroll, List.Scroll.Y);
        }
    }

    [Fact]
    public void Sections_have_headers()
    {
        bench.Open("List");
        Template header = bench.Stage.Templates.Get("Header");
        Template note = bench.Stage.Templates.Get("Note");
        List.Show(new Sections(header, note, ["A", "A1", "A2", "B", "C", .. Enumerable.Range(1, 9).Select(number => $"C{number}")]));
        bench.Run(0.02f);
        Assert.Equal("A A1 A2 B C C1 C2", Shown);
        List.Share = Vector2.One;
        bench.Run(0.5f);
        Assert.EndsWith("C9", Shown);
    }

    [Fact]
    public void A_list_can_lie_and_its_bar_moves_it()
    {
        bench.Open("Wide");
        SceneObject bar = bench.Stage.Create("bar", bench.Named("list").Parent);
        bar.Box.Size = new(100, 10);
        bar.Add<ScrollBar>().Vertical = false;
        List.Show(20, (row, index) => row.GetBelow<Text>()!.Value = $"{index}");
        bench.Run(0.02f);
        Assert.Equal("0 1 2 3 4 5", Shown);
        Vector2 middle = Vector2.Transform(default, bar.Box.ToScreen);
        bench.Stage.Pointer.Add(new(middle, Wheel: -1));
        bench.Stage.Pointer.Add(new(middle, Aside: 1));
        bench.Run(0.02f);
        Assert.Equal(2 * List.WheelStep, List.Scroll.X);
        bench.Click("bar");
        Assert.Equal(0.5f, List.Share.X, 0.01f);
        bench.Drag("bar", new(1000, 0));
        Assert.Equal("15 16 17 18 19", Shown);
    }

    /// <summary>Of a grid, whole lines are in view.</summary>
    [Fact]
    public void Entries_with_a_breadth_stand_side_by_side()
    {
        bench.Open("List");
        List.Tile = new(30, 20);
        List.Show(20, (row, index) => row.GetBelow<Text>()!.Value = $"{index}");
        bench.Run(0.02f);
        Assert.Equal(string.Join(' ', Enumerable.Range(0, 15)), Shown);
        Assert.Equal(170, List.Content.Box.Size.Y);
        List.Share = Vector2.One;
        bench.Run(0.02f);
        Assert.Equal(string.Join(' ', Enumerable.Range(6, 14)), Shown);
    }

    [Fact]
    public void Entries_side_by_side_are_as_long_as_the_longest_of_them()
    {
        Vector2[] sizes = [new(20, 10), new(25, 30), new(20, 5), new(0, 8)];
        RowPlaces places = new();
        places.Set(sizes.Length, 50, new(5, 2), index => sizes[index]);
        Assert.Equal([(0, 30, 0), (0, 30, 25), (32, 5, 0), (39, 8, 0)],
            Enumerable.Range(0, sizes.Length).Select(index => (places[index].Start, places[index].Length, places[index].Aside)));
        Assert.Equal(47, places.Total);
    }

    [Fact]
    public void A_record_keeps_its_row_over_a_reload_also_while_it_is_dragged()
    {
        bench.Open("List");
        Template row = bench.Stage.Templates.Get("Tall");
        List.Show(new Sections(row, row, ["a", "b", "c", "d"]));
        bench.Run(0.02f);
        SceneObject held = List.RowOf(2)!;
        held.Name = "held";
        Vector2 middle = Vector2.Transform(held.Box.Rect.Middle, held.Box.ToScreen);
        foreach (float way in new[] { 0f, 20 })
        {
            bench.Stage.Pointer.Set(middle + new Vector2(0, way), isDown: true);
            bench.Run(0.02f);
        }
        List.Show(new Sections(row, row, ["x", "c", "y", "z", "a"]));
        bench.Run(0.02f);
        Assert.Same(held, List.RowOf(1));
        List.Show(new Sections(row, row, ["x", "y", "z", "a", "b", "d"]));
        bench.Run(0.02f);
        Assert.Equal(("c", false), (held.GetBelow<Text>()!.Value, held.Active));
    }

    [Fact]
    public void An_entry_that_fails_leaves_a_gap_and_is_reported_once()
    {
        bench.Open("List");
        List<string> errors = [];
        bench.Stage.OnError = error => errors.Add(error.Message);
        List.Show(4, (row, index) =>
            row.GetBelow<Text>()!.Value = index == 1 ? throw new InvalidOperationException("no such thing") : $"{index}");
        bench.Run(0.1f);
        int rows = List.Content.Children.Count;
        for (int i = 0; i < 5; i++)
        {
            List.Refresh();
            bench.Run(0.02f);
        }
        Assert.Equal(["0", null, "2", "3"], Enumerable.Range(0, 4).Select(index => List.RowOf(index)!.GetBelow<Text>()?.Value));
        Assert.Equal(25, List.StartOf(2) - List.StartOf(1));
        Assert.Equal(rows, List.Content.Children.Count);
        Assert.Equal(["no such thing"], errors);
    }

    /// <summary>A word in each row; a single letter is a heading.</summary>
    private sealed class Sections(Template header, Template row, string[] words) : IListSource
    {
        public int Count => words.Length;
        public float LengthOf(ScrollList list, int index) => header == row ? 20 : 0;
        public object RecordOf(int index) => words[index];

        public SceneObject RowFor(ScrollList list, int index)
        {
            SceneObject item = list.Take(words[index].Length == 1 ? header : row);
            item.GetBelow<Text>()!.Value = words[index];
            return item;
        }
    }

    private void Point(Vector2 pixel, bool isDown)
    {
        bench.Stage.Pointer.Set(pixel, isDown);
        bench.Run(0.02f);
    }

    private void Turn(float notches)
    {
        bench.Stage.Pointer.Set(new(bench.Stage.Screen.Width / 2f, bench.Stage.Screen.Height / 2f), isDown: false, notches);
        bench.Run(0.02f);
    }
}
