/*
 * Builds a request's address from the server's and its path, empty without one, and replaces the
 * ship list.
 */
namespace Orvane.Game.Regional.League;

public sealed partial class ChinaLeagueManager
{
    public string GetUrlByChinaLeagueType(ChinaLeagueDataType type) =>
        PathOf(type) is { Length: > 0 } path ? Configuration.Instance.ServerUrl + path : "";
    public void UpdateShipList(LeagueShipList? shipList) => leagueShipList = shipList;
}
