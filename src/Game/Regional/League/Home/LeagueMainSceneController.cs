using Orvane.Game.Home.Scene;

namespace Orvane.Game.Regional.League.Home;

/// <summary>The league's home: a ship of its own, and the way to the league's battles.</summary>
public sealed partial class LeagueMainSceneController : MainSceneController
{
    /// <summary>None outside the league's home.</summary>
    public static new LeagueMainSceneController? Instance => MainSceneController.Instance as LeagueMainSceneController;

    /// <summary>Fights for a place in the ranks. The texts are what the server wants to know of the battle, with bars between them.</summary>
    public void AcceptLeagueBattle(int targetuserid, string leagueStrs, int clientHp) => Pending.Note();
}
