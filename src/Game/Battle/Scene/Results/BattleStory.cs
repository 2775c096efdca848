namespace Orvane.Game.Battle.Scene.Results;

/// <summary>What is told after a won mission, and where the player goes then.</summary>
public sealed record BattleStory(IReadOnlyList<string> Texts, Action? Home);
