/*
 * Copies the cell's height to the container at the start and whenever its own object is resized,
 * leaving the width alone.
 */
namespace Orvane.Game.Engine.Media.Layouts;

/// <summary>Makes a container as high as one of its cells.</summary>
public sealed class GridColHeightExpand : Component, IResizeListener
{
    public SceneObject? RefContainer, RefCell;

    void IResizeListener.OnResize() => Refresh();

    protected override void Start() => Refresh();

    private void Refresh()
    {
        // Equal heights write nothing, so a resize caused by the write below ends here.
        if (!RefContainer.Exists() || !RefCell.Exists() || RefCell.Box.Size.Y == RefContainer.Box.Size.Y) return;
        RefContainer.Box.Size = RefContainer.Box.Size with { Y = RefCell.Box.Size.Y };
    }
}
