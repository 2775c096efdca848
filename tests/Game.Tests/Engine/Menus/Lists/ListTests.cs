using System.Numerics;
using Orvane.Game.Engine.Menus.Lists;
using Orvane.Headless;

namespace Orvane.Game.Tests.Engine.Menus.Lists;

public sealed class ListTests
{
    private readonly Bench bench = Benches.ShippedWith(
        ("NumberList", """
            <Box component="NumberList" size="200 300">
              <ScrollList id="list" row="NumberRow" rowHeight="25" at="fill"/>
              <Box id="emptyUi" active="false"/>
            </Box>
            """),
        ("NumberRow", """<Button component="NumberRow" click="Pick"/>"""));

    [Fact]
    public void A_list_shows_what_its_owner_has_or_that_there_is_nothing()
    {
        NumberList list = bench.Stage.Create("list").Add<NumberList>();
        Assert.False(list.SafeReloadData());
        list = bench.Open("NumberList").Get<NumberList>()!;
        foreach (int count in new[] { 10, 0, 4 })
        {
            list.Numbers = [.. Enumerable.Range(100 * count, count)];
            Assert.True(list.SafeReloadData());
            bench.Run(0.2f);
            Assert.Equal(count == 0, bench.IsShown("emptyUi"));
            Assert.Equal(list.Numbers, Cells());
            if (count == 0) continue;
            bench.Click($"cell {100 * count + 3}");
            Assert.Equal(100 * count + 3, list.Clicked[^1]);
        }
    }

    [Fact]
    public void The_list_asks_for_more_at_its_end_until_there_is_no_more()
    {
        bench.Open("EngineGallery");
        bench.Click("Letters");
        bench.Run(0.6f);
        ScrollList list = bench.Named("list").Get<ScrollList>()!;
        foreach (int letters in new[] { 6, 12, 18 })
        {
            Assert.NotNull(ScrollToEnd(list, letters));
            Assert.True(bench.IsShown("waitSign"));
            Vector2 place = list.Scroll;
            bench.Run(1.2f);
            Assert.Equal(place, list.Scroll);
        }
        Assert.NotNull(ScrollToEnd(list, 18));
        Assert.True(bench.IsShown("endText"));
        Assert.DoesNotContain(bench.Log, line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void Records_stand_in_their_sections()
    {
        bench.Open("EngineGallery");
        bench.Click("Duties");
        bench.Run(0.6f);
        Assert.Equal(["Bridge", "Look busy", "Answer the letters", "Engine room"],
            bench.Named("list").GetAllBelow<Text>().Select(text => text.Value).Take(4));
        for (int left = 7; left > 0; left--)
        {
            bench.Click("list/DutyRow(Clone)");
            bench.Run(0.05f);
        }
        Assert.True(bench.IsShown("emptyUi"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whichever_way_a_list_leads_its_records_have_their_own_sizes(bool isVertical)
    {
        ScrollList list = bench.Open("NumberList").GetBelow<ScrollList>()!;
        list.Vertical = isVertical;
        list.Horizontal = !isVertical;
        list.Show([30, 50, 40], sizeOf: size => isVertical ? new Vector2(0, size) : new Vector2(size, 0));
        bench.Run(0.2f);
        Assert.Equal([0, 30, 80], Enumerable.Range(0, 3).Select(list.StartOf));
        Assert.Equal(isVertical ? new Vector2(200, 40) : new Vector2(40, 300), list.RowOf(2)!.Box.Size);
    }

    /// <summary>The row below the last letter.</summary>
    private SceneObject? ScrollToEnd(ScrollList list, int letters)
    {
        list.Share = Vector2.One;
        bench.Run(0.05f);
        return list.RowOf(letters);
    }

    private IEnumerable<int> Cells() => bench.Stage.Scenes.Active.GetAllBelow<Button>()
        .Where(cell => cell.Object.IsShown && cell.Object.Name.StartsWith("cell ", StringComparison.Ordinal))
        .Select(cell => int.Parse(cell.Object.Name[5..]));
}
