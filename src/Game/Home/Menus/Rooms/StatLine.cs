namespace Orvane.Game.Home.Menus.Rooms;

/// <summary>A value in a list of them. The share fills its bar; a kind has none.</summary>
public readonly record struct StatLine(string Title, string Words, float? Share);
