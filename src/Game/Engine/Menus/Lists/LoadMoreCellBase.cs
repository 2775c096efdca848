namespace Orvane.Game.Engine.Menus.Lists;

/// <summary>The line at the end of a list that tells whether more records are coming.</summary>
public abstract class LoadMoreCellBase : Component
{
    public abstract void SetState(LoadMoreState state);
}
