namespace Orvane.Game.Engine.Media.Layouts;

/// <summary>The base of what fits a grid to the room that another object has, anew whenever its own object changes its size.</summary>
public abstract class GridAdjuster : Component, IResizeListener
{
    public Tiles? gridLayoutGroup;
    public SceneObject? referenceRectTransform;

    void IResizeListener.OnResize() => Refresh();

    public void Refresh()
    {
        if (gridLayoutGroup.Exists() && referenceRectTransform.Exists()) Fit(gridLayoutGroup, referenceRectTransform.Box.Size);
    }

    protected abstract void Fit(Tiles grid, Vector2 room);

    protected override void Start() => Refresh();
}
