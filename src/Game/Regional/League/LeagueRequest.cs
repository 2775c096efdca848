
namespace Orvane.Game.Regional.League;

internal static class LeagueRequest
{
    /// <summary>Where the player is aboard another ship, the server may have requests of its own for it.</summary>
    public static Request ForThisShip(this Request request) => My.Place.Address(request);
}
