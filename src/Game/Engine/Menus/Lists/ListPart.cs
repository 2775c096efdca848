namespace Orvane.Game.Engine.Menus.Lists;

/// <summary>Records of a list below a heading of their own.</summary>
public sealed record ListPart<T>(string Heading, IReadOnlyList<T> Records);
