namespace Orvane.Game.Competition.Tasks;

/// <summary>What the server says about an achievement: an error, or none.</summary>
public sealed record AchievementSyncAction(int achievementId, OvServerMessage? serverMessage);
