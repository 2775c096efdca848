/*
 * Stores the progress, then fills the row from the template with one cell per step and colors the
 * cells by index, both when progress is set and on enable.
 */
namespace Orvane.Game.Visuals.Widgets.Bars;

/// <summary>A row of cells, one for each step; those that are done are colored.</summary>
public class MissionProgressBar : Component
{
    /// <summary>A picture for one step.</summary>
    public Template cell = null!;

    public Color completeStateColor = Color.White, normalStateColor = Color.Black;
    public float cellWidth, cellHeigh;

    private int maxProgress;

    protected int CurProgress { get; private set; }
    protected List<Image> Cells { get; private set; } = [];

    public void SetProgress(int maxProgress, int curProgress)
    {
        this.maxProgress = maxProgress;
        CurProgress = curProgress;
        Refresh();
    }

    public virtual void ResetColor()
    {
        // With five cells and a progress of 2, cells 0 and 1 get the complete color and cells 2 to
        // 4 the normal one.
        for (int i = 0; i < Cells.Count; i++) Cells[i].Color = i < CurProgress ? completeStateColor : normalStateColor;
    }

    protected override void OnEnable() => Refresh();

    private void Refresh()
    {
        // The maximum must not be negative, or Range throws; until progress is set it is 0 and
        // asks for no cells.
        Cells = cell.Fill(Object, Enumerable.Range(0, maxProgress), (Image picture, int place) =>
        {
            picture.Object.Name = $"{cell.Name}-{place}";
            picture.Box.Size = new(cellWidth, cellHeigh);
        });
        // Must come after Cells is assigned, since the coloring, overrides included, works on the
        // new list.
        ResetColor();
    }
}
