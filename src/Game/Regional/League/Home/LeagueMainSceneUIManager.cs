using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Regional.League.Home;

/// <summary>The display over the league's ship.</summary>
public sealed class LeagueMainSceneUIManager : MainSceneUIManager
{
    /// <summary>None outside the league's home.</summary>
    public static new LeagueMainSceneUIManager? Instance => MainSceneUIManager.Instance as LeagueMainSceneUIManager;
}
