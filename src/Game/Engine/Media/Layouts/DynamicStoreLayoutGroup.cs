namespace Orvane.Game.Engine.Media.Layouts;

/// <summary>
/// A store's tiles, four cells across: in blocks of two by two cells, large tiles first, by turns on the left and on the right.
/// How many cells a tile takes is the weight of its layout element.
/// </summary>
public sealed class DynamicStoreLayoutGroup : Component, IResizeListener
{
    private const int columnCount = 4;

    public int cellSpacing;

    /// <summary>Told after each layout.</summary>
    public Action? layoutRecalculatedDelegate;

    private readonly List<SceneObject> childSceneObjects = [];

    /// <summary>The side of the last large tile; null before the first.</summary>
    private int? lastFeaturePos;

    private int stepXCell, stepYCell;
    private bool hasDrawnFeatureThisRow;

    void IResizeListener.OnResize() => ForceUpdateLayout();

    public void ForceUpdateLayout()
    {
        childSceneObjects.AddRange(Object.Children.Where(static child => child.Active));
        hasDrawnFeatureThisRow = false;
        lastFeaturePos = null;
        stepXCell = stepYCell = 0;
        float cell = (Box.Size.X - (columnCount * cellSpacing - 1)) / columnCount;
        StepLayout(cell);
        Box.Size = new(Box.Size.X, (cell + cellSpacing) * (stepYCell + 1));
        layoutRecalculatedDelegate?.Invoke();
    }

    private void StepLayout(float cell)
    {
        while (childSceneObjects.Count > 0)
        {
            if (FindNext() is not { } tile)
            {
                childSceneObjects.Clear();
                return;
            }
            childSceneObjects.Remove(tile);
            (int width, int height) = SizeOf(tile);
            while (stepXCell + width > columnCount || height >= 2 && (stepYCell + height) % 2 != 0) SkipCell();
            Vector2 cells = new(width, height);
            tile.Box.AnchorMin = tile.Box.AnchorMax = tile.Box.Pivot = new(0, 1);
            tile.Box.Offset = new Vector2(stepXCell, -stepYCell) * (cell + cellSpacing);
            tile.Box.Extent = cells * cell + (cells - Vector2.One) * cellSpacing;
            Step(width, height);
        }
        // The height covers both rows of a block.
        if (stepYCell % 2 == 0) stepYCell++;
    }

    private SceneObject? FindNext()
    {
        bool beginsBlock = stepYCell % 2 == 0 && stepXCell is 0 or 2;
        if (beginsBlock && lastFeaturePos != stepXCell && !(stepXCell == 2 && hasDrawnFeatureThisRow))
        {
            SceneObject? feature = Find(2, 2);
            lastFeaturePos = feature != null ? stepXCell : null;
            hasDrawnFeatureThisRow |= feature != null;
            if (feature != null) return feature;
        }
        return (beginsBlock ? Find(2, 1) : null) ?? Find(1, 1) ?? Find(2, 1) ?? Find(2, 2);
    }

    private SceneObject? Find(int width, int height) => childSceneObjects.Find(tile => SizeOf(tile) == (width, height));

    private void SkipCell()
    {
        if (++stepXCell < columnCount) return;
        if (stepYCell % 2 != 0) hasDrawnFeatureThisRow = false;
        stepXCell = stepYCell % 2 == 0 ? 2 : 0;
        stepYCell++;
    }

    /// <summary>Along the upper row of a block, then the lower one, then on to the next block.</summary>
    private void Step(int width, int height)
    {
        int next = stepXCell + width;
        bool isUpper = stepYCell % 2 == 0;
        if (next < columnCount && next != 2) stepXCell = next;
        else if (next == 2 && isUpper && height == 1) GoTo(0, stepYCell + 1, hasDrawnFeatureThisRow);
        else if (next == 2 && isUpper) GoTo(2, childSceneObjects.Count == 0 ? stepYCell + height : stepYCell, hasDrawnFeatureThisRow);
        else if (next == 2) GoTo(2, stepYCell - 1, hasFeature: false);
        else if (height >= 2) GoTo(0, stepYCell + height, hasFeature: false);
        else if (isUpper) GoTo(2, stepYCell + 1, hasDrawnFeatureThisRow);
        else GoTo(0, stepYCell + 1, hasFeature: false);
    }

    private void GoTo(int column, int row, bool hasFeature)
    {
        stepXCell = column;
        stepYCell = row;
        hasDrawnFeatureThisRow = hasFeature;
    }

    private static (int Width, int Height) SizeOf(SceneObject tile) =>
        tile.Get<LayoutElement>()?.Flexible is { } cells ? ((int)cells.X, (int)cells.Y) : default;
}
