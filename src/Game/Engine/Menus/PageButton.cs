namespace Orvane.Game.Engine.Menus;

/// <summary>The dot of one page.</summary>
public sealed class PageButton : Component
{
    public int pageIndex = -1;
    public Action<int, bool>? clickAction;

    public void PageClicked() => clickAction?.Invoke(pageIndex, true);
}
