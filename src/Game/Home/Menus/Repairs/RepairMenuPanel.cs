namespace Orvane.Game.Home.Menus.Repairs;

/// <summary>Repairs broken items.</summary>
public sealed class RepairMenuPanel : MenuPanel;
