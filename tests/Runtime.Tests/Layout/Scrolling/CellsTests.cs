using System.Numerics;
using Orvane.Headless;

namespace Orvane.Runtime.Tests;

public sealed class CellsTests
{
    private readonly Bench bench = Benches.With(("Price", "<Row name=\"price\"/>"), ("Cost", "<Text font=\"10\" component=\"HitArea\"/>"));

    private string Shown =>
        string.Join(' ', bench.Named("price").Children.Where(static cell => cell.Active).Select(static cell => cell.Get<Text>()?.Value));

    [Fact]
    public void Cells_serve_again_for_other_records()
    {
        bench.Open("Price");
        List<Text> first = Fill("a", "b", "c");
        Fill("d");
        Assert.Equal("d", Shown);
        Assert.Equal(first, Fill("e", "f", "g", "h")[..3]);
        Assert.Equal("e f g h", Shown);
    }

    [Fact]
    public void A_press_never_means_a_record_that_came_later()
    {
        bench.Open("Price");
        Fill("a", "b", "c")[1].Object.Name = "pressed";
        bench.Run(0.02f);
        SceneObject held = bench.Named("pressed");
        Rect area = held.Box.Rect;
        bench.Stage.Pointer.Set(Vector2.Transform(area.Middle, held.Box.ToScreen), isDown: true);
        bench.Run(0.02f);
        Fill("a", "b");
        Assert.True(held.Active);
        Fill("a", "c");
        Assert.Equal("a c", Shown);
        Assert.False(held.Active);
    }

    [Fact]
    public void A_record_that_fails_is_left_out_and_reported_once()
    {
        bench.Open("Price");
        List<string> errors = [];
        bench.Stage.OnError = error => errors.Add(error.Message);
        Fill("a", "", "b");
        Fill("a", "", "b");
        Assert.Equal("a b", Shown);
        Assert.Equal("no words", Assert.Single(errors));
        Fill("a", "b", "c");
        Assert.Equal("a b c", Shown);
    }

    private List<Text> Fill(params string[] words) =>
        bench.Stage.Templates.Get("Cost").Fill(bench.Named("price"), words, static (Text cell, string word) =>
            cell.Value = word.Length > 0 ? word : throw new InvalidOperationException("no words"));
}
