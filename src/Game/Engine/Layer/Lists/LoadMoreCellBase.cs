namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>The row at the end of a list that tells whether more records are coming.</summary>
public abstract class LoadMoreCellBase<T> : EnhancedScrollCellController<T>
{
    public override void RefreshCellView() { }

    public virtual void SetState(LoadMoreState state) { }
}
