/*
 * Runs the three kinds of scroll list through reloading, scrolling, paging and sections. The first
 * tests open the small lists of numbers from the templates below, and the last two use the panels
 * of EngineGallery. A cell's object is named after its number, so Cells can read from the scene
 * which records are on show and a click can find its cell by name.
 */
using System.Numerics;
using Orvane.Headless;

namespace Orvane.Game.Tests.Engine.Layer;

public sealed class ListTests
{
    private readonly Bench bench = Benches.ShippedWith(
        ("PlainNumbers", """
            <Box component="PlainNumbers" cellTemplate="NumberCell" size="200 300">
              <Column id="contentContainer" at="fill"/>
              <Box id="emptyUi" active="false"/>
            </Box>
            """),
        ("GridNumbers", """
            <Box component="GridNumbers" defaultCellTemplate="NumberCell" at="top" size="450 500">
              <ScrollArea id="scrollRect" at="fill"><Tiles id="gridLayoutGroup" at="top-fill" tile="100 100" gap="10 10"/></ScrollArea>
            </Box>
            """),
        ("LongNumbers", """<Box component="LongNumbers" cellTemplate="NumberRow" size="200 300"><ScrollList id="enhancedScroller" at="fill"/></Box>"""),
        ("NumberCell", """<Button component="NumberCell" click="CellClicked" size="100 25"/>"""),
        ("NumberRow", """<Button component="NumberRow" click="CellClicked" size="0 25"/>"""));

    [Theory]
    [InlineData("PlainNumbers")]
    [InlineData("GridNumbers")]
    [InlineData("LongNumbers")]
    public void A_cell_that_serves_again_stands_for_its_new_record(string kind)
    {
        INumberList list = bench.Open(kind).Get<INumberList>()!;
        // Shrinking and growing again forces cells to be reused. The numbers start at 100 times
        // the count, so a cell that kept its old record would be caught: the fourth cell is 1003,
        // then 403, then 1003.
        foreach (int count in (int[])[10, 4, 10])
        {
            list.Numbers = [.. Enumerable.Range(100 * count, count)];
            Assert.True(list.SafeReloadData());
            bench.Run(0.2f);
            bench.Click($"cell {100 * count + 3}");
            Assert.Equal(100 * count + 3, list.Clicked[^1]);
            Assert.Equal(count, Cells().Count());
        }
    }

    /// <summary>
    /// A row takes 110 with its gap. Halfway down, the view starts at 0.5 * (1420 - 500) = 460,
    /// within row 4; cells exist from row 2 on, and padding of 2 * 110 = 220 stands in for the rows
    /// above. At the end, three rows are left out: 12 cells and 330 of padding.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 40, 0, 330)]
    [InlineData(0.5f, 8, 40, 220, 110)]
    [InlineData(1, 12, 38, 330, 0)]
    public void Of_a_grid_only_the_rows_near_the_view_exist(float share, int first, int count, float before, float after)
    {
        GridNumbers grid = bench.Open("GridNumbers").Get<GridNumbers>()!;
        Tiles tiles = grid.Object.GetBelow<Tiles>()!;
        ScrollArea area = grid.Object.GetBelow<ScrollArea>()!;
        grid.Numbers = [.. Enumerable.Range(0, 50)];
        grid.SafeReloadData();
        bench.Run(0.05f);
        // Four tiles need 430 of the 450 in width, five would need 540. Fifty numbers make 13
        // rows, and 13 * 110 - 10 = 1420.
        Assert.Equal((4, 1420), (grid.NumberOfCellsInARow, tiles.Box.Size.Y));
        area.Share = new(0, share);
        bench.Run(0.05f);
        Assert.Equal(Enumerable.Range(first, count), Cells());
        Assert.Equal((before, after), (tiles.Padding.Top, tiles.Padding.Bottom));
        grid.Numbers = [];
        grid.SafeReloadData();
        bench.Run(0.05f);
        Assert.Empty(Cells());
        // Padding left over from the last scroll place would keep an empty grid tall.
        Assert.True(tiles.Padding.IsNone);
    }

    [Fact]
    public void A_list_without_records_shows_that_it_is_empty()
    {
        PlainNumbers list = bench.Stage.Create("list").Add<PlainNumbers>();
        // Added without its template, the list has no container to fill, and the reload answers
        // false instead of throwing.
        Assert.False(list.SafeReloadData());
        list = bench.Open("PlainNumbers").Get<PlainNumbers>()!;
        list.SafeReloadData();
        Assert.True(bench.IsShown("emptyUi"));
        list.Numbers = [7];
        list.SafeReloadData();
        Assert.False(bench.IsShown("emptyUi"));
        // AddCell puts a cell behind the others without a reload.
        Assert.NotNull(list.AddCell(8, false, true));
        Assert.Equal([7, 8], Cells());
    }

    [Fact]
    public void The_list_asks_for_more_at_its_end_until_there_is_no_more()
    {
        bench.Open("EngineGallery");
        bench.Click("Letters");
        bench.Run(0.6f);
        ScrollList list = bench.Named("enhancedScroller").Get<ScrollList>()!;
        // Letters come six at a time. Rows count from 0, so row 6 is the one below the first six
        // letters, and it holds the wait sign.
        foreach (int letters in (int[])[6, 12, 18])
        {
            Assert.NotNull(ScrollToEnd(list, letters));
            Assert.True(bench.IsShown("waitSign"));
            Vector2 place = list.Scroll;
            bench.Run(1.2f);
            // New letters are added below, and the view must not jump when they arrive.
            Assert.Equal(place, list.Scroll);
        }
        // The last request brought nothing, so the count stays 18 and the same row now shows the
        // end text.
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
        // Headings and records share one container, so a heading comes right before its own
        // records.
        Assert.Equal(["Bridge", "Look busy", "Answer the letters", "Engine room"],
            bench.Named("contentContainer").GetAllBelow<Text>().Select(text => text.Value).Take(4));
        // Each click takes one duty away. The short run lets the clicked row go before the next
        // click looks for a row.
        for (int left = 7; left > 0; left--)
        {
            bench.Click("contentContainer/DutyRow(Clone)");
            bench.Run(0.05f);
        }
        Assert.True(bench.IsShown("emptyUi"));
    }

    /// <summary>The row below the last letter.</summary>
    private SceneObject? ScrollToEnd(ScrollList list, int letters)
    {
        list.Share = Vector2.One;
        bench.Run(0.05f);
        // Null means that no such row exists at present, so the position must be set and the bench
        // run first.
        return list.RowOf(letters);
    }

    /// <summary>
    /// Hidden cells are left out, since a list may keep them for later use. The number is what
    /// follows the five characters of "cell ".
    /// </summary>
    private IEnumerable<int> Cells() => bench.Stage.Scenes.Active.GetAllBelow<Button>()
        .Where(cell => cell.Object.IsShown && cell.Object.Name.StartsWith("cell ", StringComparison.Ordinal))
        .Select(cell => int.Parse(cell.Object.Name[5..]));
}
