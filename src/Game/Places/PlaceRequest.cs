namespace Orvane.Game.Places;

internal static class PlaceRequest
{
    /// <summary>The ship that the player is aboard is meant.</summary>
    /// <param name="inLeague">The path under which the server is asked about the ship that they have there.</param>
    public static Request ForThisShip(this Request request, string inLeague) => My.Place.Address(request, inLeague);
}
