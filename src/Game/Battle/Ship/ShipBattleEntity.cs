namespace Orvane.Game.Battle.Ship;

/// <summary>A ship in a battle.</summary>
public partial class ShipBattleEntity : ShipRendererEntity;
