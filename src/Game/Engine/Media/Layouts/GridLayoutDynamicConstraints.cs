/*
 * Recounts the grid's columns or rows when enabled, when its own object is resized, or when
 * UpdateRowCount is called.
 */
namespace Orvane.Game.Engine.Media.Layouts;

/// <summary>Gives the grid on its object as many columns, or rows, as fit.</summary>
public sealed class GridLayoutDynamicConstraints : Component, IResizeListener
{
    public int minConstraint = 1;

    void IResizeListener.OnResize() => UpdateRowCount();

    public void UpdateRowCount()
    {
        if (Object.Get<Tiles>() is not { } grid) return;
        int axis = grid.Rule == TileRule.Columns ? 0 : 1;
        float room = Box.Size[axis] - grid.Padding.Along(axis);
        float step = grid.Tile[axis] + grid.Gap[axis];
        // Each cell counts with its gap: room 350 and step 110 give 3. A step of zero or less
        // cannot divide the room, so the minimum holds.
        grid.Count = Math.Max(minConstraint, step > 0 ? (int)MathF.Floor(room / step) : 0);
    }

    protected override void OnEnable() => UpdateRowCount();
}
