namespace Orvane.Game.Engine.Menus.Lists;

/// <summary>The end of a list at which the player asks for more.</summary>
public enum LoadMoreDirection { Bottom = 0, Top = 1 }
