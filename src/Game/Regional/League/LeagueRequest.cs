using Orvane.Game.Net.Account;

namespace Orvane.Game.Regional.League;

internal static class LeagueRequest
{
    /// <summary>In the league's games the player is aboard another ship, for which the server has requests of its own.</summary>
    public static Request ForThisShip(this Request request) =>
        UserManager.leagueLogin ? request.InLeague(ChinaLeagueManager.Instance.currChinaLeagueGameType) : request;
}
