namespace Orvane.Game.Engine.Menus.Lists;

/// <summary>Has the records that a list shows; mostly the list's own panel.</summary>
public interface IScrollPanelDataSource<T>
{
    List<T>? GetData(BaseScrollPanelController<T> panel);
}
