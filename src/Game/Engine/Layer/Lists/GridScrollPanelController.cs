namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>A grid of records: its list has tiles.</summary>
public abstract class GridScrollPanelController<T> : BaseScrollPanelController<T>;
