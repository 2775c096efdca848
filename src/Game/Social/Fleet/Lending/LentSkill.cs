namespace Orvane.Game.Social.Fleet.Lending;

/// <summary>How good somebody is at something.</summary>
public sealed record LentSkill(string Icon, string Name, string Value);
