/*
 * What the loading row shows; GetLoadMoreCell picks NoMoreToLoad at the data limit, otherwise
 * Loading.
 */
namespace Orvane.Game.Engine.Layer.Lists;

public enum LoadMoreState { None = 0, Loading = 1, NoMoreToLoad = 2 }
