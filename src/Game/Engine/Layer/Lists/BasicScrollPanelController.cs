namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>A list of records.</summary>
public abstract class BasicScrollPanelController<T> : BaseScrollPanelController<T>;
