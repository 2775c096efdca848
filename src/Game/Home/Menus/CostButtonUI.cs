namespace Orvane.Game.Home.Menus;

/// <summary>One price on a button.</summary>
public sealed class CostButtonUI : Component;
