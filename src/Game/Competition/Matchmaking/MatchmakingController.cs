namespace Orvane.Game.Competition.Matchmaking;

/// <summary>Finds an opponent and brings their ship to the screen. The inspect scene and the galaxy map both host it.</summary>
public sealed class MatchmakingController : TempSingleton<MatchmakingController>;
