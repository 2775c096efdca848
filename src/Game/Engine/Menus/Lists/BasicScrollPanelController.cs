namespace Orvane.Game.Engine.Menus.Lists;

/// <summary>A list of records.</summary>
public abstract class BasicScrollPanelController<T> : BaseScrollPanelController<T>;
