/*
 * Looks up ship designs, reads ships from text, builds ships for battle and keeps the player's
 * resources up to date. ReadShip scans a reply and uses ParseShip for each match. Resources arrive
 * in two ways: GetCurrentResources asks the server and writes the reply to the purse and the ship,
 * while UpdateCurrentResources takes numbers the caller already has.
 */
using System.Xml;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Net.Account;

namespace Orvane.Game.Home.Rooms.Ships;

public sealed partial class ShipManager
{
    /// <summary>
    /// Keeps the answer of HighestLevelForShipDesigns. 0 means not found yet, so a search that
    /// gives 0 is repeated at the next read.
    /// </summary>
    private int highestLevel;
    /// <summary>The table doesn't change while somebody plays.</summary>
    public int HighestLevelForShipDesigns => highestLevel > 0 ? highestLevel : highestLevel = Highest(design => design.ShipLevel);
    /// <summary>
    /// The two grid counts are added for each design before the highest is chosen: designs with 10
    /// + 5 and 3 + 9 give 15, not 19.
    /// </summary>
    public int GetHighestShipDesignGrids() => Highest(design => design.TotalType1Grids + design.TotalType2Grids);
    public void LoadShipDesigns(Action<Outcome>? del) => designs.Load(del);
    public void DownloadShipDesigns(Action<Outcome>? del) => designs.Download(del);
    public void ParseShipDesigns(string xml) => designs.Parse(xml);
    public void ParseShipDesign(string xml) => designs.ParseRow(xml);
    public OvUser? ParseInspectedUser(string xml) => OvObject.Deserialize<OvUser>(xml);

    /// <summary>The last ship of that element name in a text, as far as it can be read.</summary>
    public T? ReadShip<T>(string text, string name) where T : OvShip, new()
    {
        T? ship = null;
        try
        {
            // A later match replaces an earlier one, but a match that parses to null does not wipe
            // out the ship already found.
            new ReplyScanner().On(name, xml => ship = ParseShip<T>(xml) ?? ship).Scan(text);
        }
        catch (Exception fault) when (fault is XmlException or WireException)
        {
            // The error ends here in the log. A ship read before the broken place is still
            // returned, and null otherwise.
            GameRun.Current.Log.Error(fault);
        }
        return ship;
    }

    public void CreateBattleShip(OvShip? ovShip, SceneObject? shipLayer, Action? buttonDel, Action<ShipEntity>? shipDel) =>
        Show(new ShipBattleEntity(), ovShip, shipLayer, buttonDel, shipDel);

    /// <summary>
    /// Returns the entity at once and takes no callbacks, unlike CreateBattleShip, which leaves the
    /// work to Show.
    /// </summary>
    public ShipBattleEntity CreateBattleShipObject(OvShip ovShip, SceneObject shipLayer)
    {
        ShipBattleEntity ship = new();
        // Build gets only the entity and the layer, so the ship's data must be bound to the entity
        // first.
        Bind(ship, ovShip);
        ShipPicture.Build(ship, shipLayer);
        return ship;
    }

    public T? ParseShip<T>(string xml) where T : OvShip, new() => OvObject.Deserialize<T>(xml);

    public void ReadFromContainer(ShipDesignContainer container) => designs.Take(container);

    /// <summary>Asks how much ridudiv, minerals and gas there are. The action runs whatever comes of it.</summary>
    public void GetCurrentResources(Action? endAction) =>
        Send(Request.Get("/ShipService/GetCurrentResources").With("userId", My.User.Id).Authorized(), _ => endAction?.Invoke(), reply =>
        {
            // After a refusal the old amounts stay, though the end action still runs.
            if (reply.IsRefused) return;
            My.Purse.Ridudiv = reply["Credits"].ToNumber();
            My.Purse.Supplies = reply["Supply"].ToNumber();
            PlayerShip.TotalMinerals = reply["Minerals"].ToNumber();
            PlayerShip.TotalGas = reply["Gas"].ToNumber();
        });

    /// <summary>Elsewhere than at home the purse is another.</summary>
    public void UpdateCurrentResources(int ridudiv, int minerals, int gas)
    {
        // The three amounts are set together or not at all: without a ship even the credits stay
        // as they were.
        if (My.Place.Scene != GameSceneName.MainScene || My.ShipIfAny is not { } ship) return;
        (My.User.Credits, ship.TotalMinerals, ship.TotalGas) = (ridudiv, minerals, gas);
    }
}
