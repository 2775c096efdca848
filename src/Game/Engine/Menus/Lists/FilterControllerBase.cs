namespace Orvane.Game.Engine.Menus.Lists;

/// <summary>Chooses what a list shows, and tells it when the choice has changed.</summary>
public abstract class FilterControllerBase : Component
{
    /// <summary>The list that was shown last sets it.</summary>
    public Action? FiltersChangedDelegate { get; set; }

    /// <summary>Null keeps all items.</summary>
    public virtual List<T>? RunFilter<T>(List<T> items) => null;
}
