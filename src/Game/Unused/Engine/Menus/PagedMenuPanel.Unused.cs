/*
 * Finds the smallest key, or -1 without items, where Min would throw.
 */
namespace Orvane.Game.Engine.Menus;

public abstract partial class PagedMenuPanel
{
    public static int GetLowestIndex() => infoItemsDictionary.Count == 0 ? -1 : infoItemsDictionary.Keys.Min();
}
