namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>Fills up the ammunition of the whole ship.</summary>
public sealed class RearmMenuPanel : MenuPanel;
