namespace Orvane.Game.Home.Menus.Repairs;

/// <summary>Throws items out of the airlock or recycles them.</summary>
public sealed class EjectionMenuPanel : MenuPanel;
