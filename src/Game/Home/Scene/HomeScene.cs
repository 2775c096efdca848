using Orvane.Game.Net.Account;

namespace Orvane.Game.Home.Scene;

/// <summary>The scene that is home now: the league has one of its own.</summary>
public static class HomeScene
{
    public static string Name => $"{(UserManager.leagueLogin ? GameSceneName.LeagueMainScene : GameSceneName.MainScene)}";

    /// <summary>From a scene that belongs to home: the ship hasn't been anywhere.</summary>
    public static void Return(string message = "") =>
        GameController.LeaveFor(Name, message, static scene => scene.GetBelow<MainSceneController>()!.Take(Homecoming.AtRest));
}
