namespace Orvane.Game.Engine.Menus.Lists;

public abstract partial class BaseScrollPanelController<T>
{
    public void ClearAllCells() => ReloadCells([]);

    /// <summary>The filter lets this record through.</summary>
    public bool CheckFilter(T element) => ProcessFilters([element]).Count > 0;
}
