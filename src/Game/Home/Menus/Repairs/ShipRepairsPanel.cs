namespace Orvane.Game.Home.Menus.Repairs;

/// <summary>Repairs the hull at once.</summary>
public sealed class ShipRepairsPanel : Component;
