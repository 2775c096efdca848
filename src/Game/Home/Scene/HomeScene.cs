using Orvane.Game.Net.Account;

namespace Orvane.Game.Home.Scene;

/// <summary>The scene that is home now: the league has one of its own.</summary>
public static class HomeScene
{
    public static string Name => $"{(UserManager.leagueLogin ? GameSceneName.LeagueMainScene : GameSceneName.MainScene)}";
}
