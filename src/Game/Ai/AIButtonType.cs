namespace Orvane.Game.Ai;

/// <summary>Whose things a button of the editor is about, told by its color.</summary>
public enum AIButtonType { Default = 0, Other = 1, YourShip = 2, EnemyShip = 3 }
