using Orvane.Model.Shared.Wire;

namespace Orvane.Game.Home.Rooms.Ships;

/// <summary>Ships as the server sends them.</summary>
public sealed partial class ShipManager
{
    /// <summary>Gives a ship the cells of its hull.</summary>
    public OvShip InitShip(OvShip ship) => Pending.Noted(ship);

    /// <summary>Reads one ship, with the cells of its hull.</summary>
    public T? ParseShip<T>(string xml) where T : OvShip, new() => Pending.Noted(OvObject.Deserialize<T>(xml));

    /// <summary>Reads a ship that only travels, without cells.</summary>
    public T? ParseGalaxyShip<T>(string xml) where T : OvShip, new() => OvObject.Deserialize<T>(xml);

    /// <summary>The last ship of that element name in a text, as far as it can be read.</summary>
    public T? ReadShip<T>(string text, string name) where T : OvShip, new() => Pending.Noted<T?>(null);

    /// <summary>A user's ship, or the one that they have in a game of the regional league.</summary>
    public void DownloadShip(OvsDownloadObjectCompletionHandler<OvShip>? del, int userId, bool isLeagueLogin = false, int leagueType = 0) =>
        Pending.Fail(del);

    /// <summary>Takes over what a pushed message says that the player has.</summary>
    public void UpdateCurrentResources(int ridudiv, int minerals, int gas) => Pending.Note();
}
