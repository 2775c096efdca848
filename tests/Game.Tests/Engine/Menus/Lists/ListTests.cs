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

    [Fact]
    public void Records_stand_below_their_headings_and_none_has_nothing_below_it()
    {
        ScrollList list = bench.Open("NumberList").GetBelow<ScrollList>()!;
        int picked = 0;
        list.Show([new ListPart<int>("Bridge", [1, 2]), new("Pub", []), new("Engine room", [3])], number => picked = number);
        bench.Run(0.2f);
        Assert.Equal(["Bridge", "Engine room"], list.Object.GetAllBelow<Text>().Select(text => text.Value));
        Assert.Equal([1, 2, 3], Cells());
        bench.Click("cell 3");
        Assert.Equal(3, picked);
    }

    private IEnumerable<int> Cells() => bench.Stage.Scenes.Active.GetAllBelow<Button>()
        .Where(cell => cell.Object.IsShown && cell.Object.Name.StartsWith("cell ", StringComparison.Ordinal))
        .Select(cell => int.Parse(cell.Object.Name[5..]));
}
