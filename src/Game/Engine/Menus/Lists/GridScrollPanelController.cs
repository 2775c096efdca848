namespace Orvane.Game.Engine.Menus.Lists;

/// <summary>A grid of records: its list has tiles.</summary>
public abstract class GridScrollPanelController<T> : BaseScrollPanelController<T>;
