namespace Orvane.Game.Regional.LiveOps;

/// <summary>What a button in the column of activities says.</summary>
public readonly record struct ActivityEntrance(ChinaActivityType Type, string Title, string Badge);
