namespace Orvane.Game.Regional.LiveOps.Entrances;

/// <summary>What a button in the column of activities says.</summary>
public readonly record struct ActivityEntrance(ChinaActivityType Type, string Title, string Badge);
