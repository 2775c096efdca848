/*
 * Checks where the store layout puts tiles of mixed sizes and how tall the store becomes. Tiles go
 * into blocks of two by two cells, and two blocks stand side by side.
 */
namespace Orvane.Game.Tests.Engine.Media.Layouts;

public sealed class StoreLayoutTests
{
    private readonly Bench bench = Benches.With();

    /// <summary>
    /// A size such as "21" is two cells wide and one high. Four single tiles fill the first block
    /// row by row before the fifth starts the next at 2,0. The height counts two rows for every
    /// block begun, also for neighbours: three blocks give 6.
    /// </summary>
    [Theory]
    [InlineData("11 11 11 11 11 11 11 11", "0,0 1,0 0,1 1,1 2,0 3,0 2,1 3,1", 4)]
    [InlineData("11", "0,0", 2)]
    [InlineData("22 11 11 11 11", "0,0 2,0 3,0 2,1 3,1", 4)]
    [InlineData("22 22 22", "0,0 2,0 0,2", 6)]
    [InlineData("21 21 21 21", "0,0 0,1 2,0 2,1", 4)]
    public void A_store_is_filled_block_by_block(string sizes, string places, int rows)
    {
        const float Cell = 96.25f, Spacing = 4;
        SceneObject store = bench.Stage.Create("store", bench.Stage.Create("canvas").Add<Canvas>().Object);
        store.Box.Extent = new(400, 0);
        SceneObject[] tiles = [.. sizes.Split(' ').Select(size =>
        {
            SceneObject tile = bench.Stage.Create(size, store);
            tile.Add<LayoutElement>().Flexible = new(size[0] - '0', size[1] - '0');
            return tile;
        })];
        DynamicStoreLayoutGroup group = store.Add<DynamicStoreLayoutGroup>();
        group.cellSpacing = (int)Spacing;
        bench.Do(group.ForceUpdateLayout);
        Assert.Equal(places,
            string.Join(' ',
                tiles.Select(tile => tile.Box.Offset / (Cell + Spacing))
                    .Select(cell => $"{(int)MathF.Round(cell.X)},{(int)MathF.Round(-cell.Y)}")));
        Assert.Equal(rows * (Cell + Spacing), store.Box.Size.Y, 0.01f);
    }
}
