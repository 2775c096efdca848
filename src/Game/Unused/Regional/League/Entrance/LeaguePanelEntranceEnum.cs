namespace Orvane.Game.Regional.League.Entrance;

/// <summary>Where at home the player has found the league.</summary>
public enum LeaguePanelEntranceEnum { None = 0, ButtomRightButton = 1, Max = 2 }
