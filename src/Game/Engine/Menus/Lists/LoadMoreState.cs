/*
 * Tells a LoadMoreCellBase line whether more records are coming.
 */
namespace Orvane.Game.Engine.Menus.Lists;

public enum LoadMoreState { None = 0, Loading = 1, NoMoreToLoad = 2 }
