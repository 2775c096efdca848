namespace Orvane.LocalServer;

/// <summary>Ships with all that is aboard.</summary>
internal static class ShipAnswers
{
    /// <summary>Anybody's: opponents and friends are looked at too.</summary>
    [Serves("/ShipService/GetShipByUserId")]
    private static Reply GetShip(World world, int userId) => new(world.Player(userId).Ship);
}
