/*
 * Checks the helpers that size and pad grids, columns and scroll areas. The constructor makes a
 * grid with tiles of 100 and gaps of 10, on which the expected numbers of the grid tests rest.
 * Adjust ties a helper to that grid and to a second object of a given size, then runs the bench so
 * that the helper does its work. The other tests build their own objects and change a size to see
 * the layout follow.
 */
using System.Numerics;
using Orvane.Game.Engine.Media.Layouts;
using Orvane.Headless;
using Fitted = Orvane.Game.Engine.Media.Layouts.LayoutElementExtended;

namespace Orvane.Game.Tests.Engine.Media.Layouts;

public sealed class LayoutTests
{
    private readonly Bench bench = Benches.With();
    private readonly Tiles grid;

    public LayoutTests()
    {
        grid = bench.Stage.Create("grid").Add<Tiles>();
        grid.Tile = new(100);
        grid.Gap = new(10);
    }

    /// <summary>
    /// In 500 there is room for four columns: 4 * 100 + 3 * 10 = 430, which leaves 35 on either
    /// side. Held to three columns they take 320 and leave 90. Where not even one fits, the padding
    /// is 0.
    /// </summary>
    [Theory]
    [InlineData(500, 10, 35)]
    [InlineData(500, 3, 90)]
    [InlineData(60, 10, 0)]
    public void Columns_stand_in_the_middle(float width, int most, float side)
    {
        Insets told = default;
        Adjust(new GridLayoutAligner { maxColumnCount = most, paddingUpdated = padding => told = padding }, width, 10);
        Assert.Equal(new Insets(side, 0, side, 0), grid.Padding);
        Assert.Equal(grid.Padding, told);
    }

    [Fact]
    public void Cells_take_their_size_from_another_object()
    {
        Adjust(new GridCellResizer { resizeGridCellWidth = true, shouldClampWidth = true, sizeClamp = new(250, 0), padding = new(5, 5) },
            300, 40);
        // The width comes from the other object and is held to 250. The height is not taken over:
        // it stays the grid's own 100, less 10 for padding.
        Assert.Equal(new Vector2(250, 90), grid.Tile);
        grid.Rule = TileRule.Columns;
        grid.Count = 3;
        Adjust(new GridColResize(), 300, 40);
        // Three columns share the width of 300, and the gaps are not taken off: 300 / 3 = 100. The
        // height is taken over whole.
        Assert.Equal(new Vector2(100, 40), grid.Tile);
    }

    /// <summary>
    /// By width a side is (320 - 20) / 5 = 60, by height (100 - 10) / 2 = 45. Mixed takes the
    /// smaller, so that the cells fit both ways.
    /// </summary>
    [Theory]
    [InlineData(AdaptiveType.Width, 60)]
    [InlineData(AdaptiveType.Height, 45)]
    [InlineData(AdaptiveType.Mixed, 45)]
    public void Square_cells_share_another_object(AdaptiveType by, float side)
    {
        ChinaGridLayoutGroup shared = new()
            { parentAdaptive = true, aType = by, offsetW = 20, offsetH = 10, childCountW = 5, childCountH = 2 };
        Adjust(shared, 320, 100);
        Assert.Equal(new Vector2(side), grid.Tile);
        shared.ResizeGrid(new(100, 50));
        // The gap changes along with the tile and comes to a tenth of it: 10 and 5.
        Assert.Equal((new Vector2(100, 50), new Vector2(10, 5)), (grid.Tile, grid.Gap));
        shared.parentAdaptive = false;
        // No longer adaptive, a refresh leaves the size that was set by hand and does not return
        // to the shared one.
        shared.Refresh();
        Assert.Equal(100, grid.Tile.X);
    }

    /// <summary>
    /// Four columns fit into 450, as five would need 540. A least count of 5 wins over what fits.
    /// </summary>
    [Theory]
    [InlineData(1, 4)]
    [InlineData(5, 5)]
    public void A_grid_has_as_many_columns_as_fit(int least, int columns)
    {
        grid.Rule = TileRule.Columns;
        grid.Box.Size = new(450, 100);
        grid.Object.Add(new GridLayoutDynamicConstraints { minConstraint = least });
        Assert.Equal(columns, grid.Count);
    }

    [Fact]
    public void A_thing_can_ask_for_half_of_its_parent()
    {
        SceneObject parent = bench.Stage.Create("parent");
        SceneObject half = bench.Stage.Create("half", parent);
        parent.Box.Size = new(80, 300);
        LayoutElement element = half.Add<LayoutElement>();
        half.Add(new Fitted { usePercentageHeight = true, PercentageHeight = 0.5f });
        // Half of 300 is 150. The width stays at -1, as only the height was asked for.
        Assert.Equal((new Vector2(-1, 150), new Vector2(-1, 150)), (element.Min, element.Preferred));
        parent.Box.Size = new(80, 100);
        bench.Run(0.05f);
        Assert.Equal(50, element.Min.Y);
    }

    /// <summary>
    /// Children of 250 leave 150 of the target's 400 free, and the centred column beside it gets
    /// half of that, 75, at top and bottom. Children of 450 are 50 too tall, so the target's own
    /// column gets 25 at each end instead.
    /// </summary>
    [Theory]
    [InlineData(250, 75, 0)]
    [InlineData(450, 0, 25)]
    public void Two_layouts_fill_an_object_together(float children, float filled, float given)
    {
        SceneObject target = bench.Stage.Create("target");
        target.Box.Size = new(100, 400);
        Column taken = target.Add<Column>();
        Column beside = bench.Stage.Create("beside").Add<Column>();
        bench.Stage.Create("child", target).Box.Size = new(10, children);
        beside.Align = new(0.5f);
        LayoutFillUpSizeHelper helper = new()
        {
            targetFillUpRect = target, targetFillUpRectLayoutGroup = taken, TargetLayoutGroup = beside,
            direction = LayoutFillUpSizeDirection.Bot,
        };
        bench.Stage.Create("helper").Add(helper);
        helper.Refresh();
        bench.Run(0.05f);
        Assert.Equal((new Insets(0, filled, 0, filled), new Insets(0, given, 0, given)), (beside.Padding, taken.Padding));
    }

    [Fact]
    public void A_scroll_area_grows_when_its_content_no_longer_fits()
    {
        ScrollArea area = bench.Stage.Create("area").Add<ScrollArea>();
        SceneObject content = bench.Stage.Create("content", area.Object);
        area.Object.Add(new ScrollRectDynamicResizer { minSize = new(0, 200), maxSize = new(0, 600), scrollRect = area });
        // Content of 150 fits into the least height of 200. At 250 it no longer does, and the area
        // goes straight to its greatest height of 600, not to the content's.
        foreach ((float height, float expected) in new[] { (150, 200), (250, 600) })
        {
            content.Box.Size = new(50, height);
            bench.Run(0.02f);
            Assert.Equal(new Vector2(-1, expected), area.Object.Get<LayoutElement>()!.Min);
        }
    }

    /// <summary>
    /// The helper sits on the reference object, not on the grid. Its fields are set before it is
    /// added, so it never runs without them.
    /// </summary>
    private void Adjust(GridAdjuster adjuster, float width, float height)
    {
        SceneObject reference = bench.Stage.Create("reference");
        reference.Box.Size = new(width, height);
        adjuster.gridLayoutGroup = grid;
        adjuster.referenceRectTransform = reference;
        reference.Add(adjuster);
        bench.Run(0.02f);
    }
}
