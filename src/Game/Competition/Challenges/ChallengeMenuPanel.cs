namespace Orvane.Game.Competition.Challenges;

/// <summary>A series of battles with lives, an entry fee and a prize.</summary>
public sealed class ChallengeMenuPanel : MenuPanel;
