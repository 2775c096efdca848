namespace Orvane.Game.Entities.Ship.Home;

/// <summary>The player's own ship at home.</summary>
public sealed class ShipMainEntity : ShipRendererEntity;
