/*
 * Builds the requests about ships and hands them to Send, which reports to the caller's action.
 * Plain orders give only an outcome, and the player's own ship isn't changed here, so callers such
 * as RepairShipConfirmed do that themselves. InspectShip and ScanShip share Look, which puts
 * together a ship and its captain. UseSaveIndex and ClearShip share OfLayout and read the answer
 * with Receive, as DownloadShip does.
 */
using System.Runtime.CompilerServices;
using Orvane.Game.Places;
using Orvane.Game.Regional.League;
using Orvane.Game.Social;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Rooms.Ships;

/// <summary>What the player asks of the server for their ship, and of the ships of others.</summary>
public sealed partial class ShipManager
{
    /// <summary>
    /// Read anew for each request, so a layout request goes to the league game that is current when
    /// it is made.
    /// </summary>
    private static ChinaLeagueGameType League => ChinaLeagueManager.Instance.currChinaLeagueGameType;

    /// <summary>A new player's first ship.</summary>
    public void ChooseShip(int shipDesignId, int genderType, int raceType, Action<Outcome>? del) =>
        Send(Request.Post("/ShipService/ChooseShip2").With("genderType", genderType).With("raceType", raceType)
            .With("shipDesignId", shipDesignId).Authorized(), del);

    /// <summary>Changes to a hull of a higher level.</summary>
    public void UpgradeShip(int shipDesignId, Action<Outcome>? endAction) =>
        Send(Request.Post("/ShipService/UpgradeShip").With("shipDesignId", shipDesignId)
            .Authorized().ForThisShip("/WebApi/ShipService/UpgradeShip"), endAction);

    /// <summary>Changes to a hull of the same level.</summary>
    public void TransformShip(int shipDesignId, Action<Outcome>? endAction) =>
        Send(Request.Post("/ShipService/TransformShip").With("shipDesignId", shipDesignId)
            .Authorized().ForThisShip("/WebApi/ShipService/TransformShip"), endAction);

    /// <summary>
    /// Names the ship by its id and, unlike UpgradeShip, doesn't go through ForThisShip.
    /// </summary>
    public void RushShipUpgrade(int shipId, Action<Outcome>? endAction) =>
        Send(Request.Post("/ShipService/SpeedUpShipUpgradeUsingCredits2").With("shipId", shipId).Authorized(), endAction);

    /// <summary>The flag tells that the game is to be loaded again: the upgrade is done, or nobody knows.</summary>
    public void RushShipBoostGaugeUpgrade(int shipId, Action<Outcome<bool>>? endAction) =>
        Send(Request.Post("/ShipService/SpeedUpShipConstructionUsingBoostGauge").With("shipId", shipId).Timed().Authorized(),
            endAction, reply =>
            {
                // Without a ship in the reply nobody can tell how far the upgrade is, so the game
                // is to be loaded again.
                if (reply.Find<OvMainShip>() is not { } ship) return true;
                // With 0 left the upgrade is done and the flag is true; with time still left it is
                // false, and the game goes on as it is.
                return HullWorks.TimeLeft(My.User, ship) <= 0;
            });

    /// <param name="isPaid">Free repairs are left for another time.</param>
    public void RushShipRepair(Action<Outcome>? endAction, bool isPaid = false)
    {
        // The isPaid field is added only when true; a free repair goes out without it. What With
        // returns is the request to send.
        Request repair = Request.Post("/ShipService/SpeedUpShipHp").Authorized().ForThisShip("/WebApi/ShipService/SpeedUpShipHp");
        Send(isPaid ? repair.With("isPaid", true) : repair, endAction);
    }

    /// <summary>
    /// Four floats in a row: swapped arguments would still compile, so mind the order of
    /// brightness, saturation, hue and opacity. They are sent as given, without a check of their
    /// range.
    /// </summary>
    public void UpdateShipPaint(int shipId, float brightnessValue, float saturationValue, float hueValue, float skinOpacityValue,
        Action<Outcome>? endAction) =>
        Send(Request.Post("/ShipService/CustomiseShip3").With("shipId", shipId).With("brightnessValue", brightnessValue)
            .With("saturationValue", saturationValue)
            .With("hueValue", hueValue).With("skinOpacityValue", skinOpacityValue)
            .Authorized().ForThisShip("/WebApi/ShipService/CustomiseShip3"), endAction);

    /// <summary>A skin of 0 takes the skin off.</summary>
    public void UpdateShipSkin(int shipId, int skinItemDesignId, Action<Outcome>? endAction) =>
        Send(Request.Post("/ShipService/UpdateShipSkin").With("shipId", shipId).With("skinItemDesignId", skinItemDesignId)
            .Authorized().ForThisShip("/WebApi/ShipService/UpdateShipSkin"), endAction);

    /// <summary>
    /// The string is sent as it stands; nothing here reads or checks it.
    /// </summary>
    public void UpdateShipStickers(int shipId, string stickerString, Action<Outcome>? endAction) =>
        Send(Request.Post("/ShipService/UpdateShipStickers").With("shipId", shipId).With("stickerString", stickerString)
            .Authorized().ForThisShip("/WebApi/ShipService/UpdateShipStickers"), endAction);

    /// <summary>
    /// Either way a user's id is sent and an OvMainShip is read from the reply; the flag only
    /// chooses the service.
    /// </summary>
    public void InspectShip(int userId, bool isAllianceStarbase, Action<Outcome<InspectData>>? del) =>
        Look<OvMainShip>(Request.Get(isAllianceStarbase ? "/ShipService/InspectStarbase" : "/ShipService/InspectShip2")
            .With("userId", userId).Authorized(), del);

    /// <summary>Looks into an opponent's ship before a battle, for a price.</summary>
    public void ScanShip<T>(int inspectedUserId, int battleId, bool isTournament, Action<Outcome<InspectData>>? del)
        where T : OvShip, new() =>
        Look<T>(Request.Post("/ShipService/ScanShip4").With("inspectedUserId", inspectedUserId).With("battleId", battleId)
            .With("isTournament", isTournament)
            .Authorized().Within(30), del);

    /// <summary>Makes a saved layout of the league's ship the one in use.</summary>
    public void UseSaveIndex(Action<Outcome<OvShip>>? del, int userId, int saveIndex) =>
        Receive(OfLayout("/WebApi/ShipService/UseSaveIndex", userId, saveIndex), del);

    /// <summary>Empties a saved layout of the league's ship.</summary>
    public void ClearShip(Action<Outcome<OvShip>>? del, int userId, int saveIndex) =>
        Receive(OfLayout("/WebApi/ShipService/ClearShip", userId, saveIndex), del);

    /// <summary>
    /// A layout is told by its user and its index together. Both callers pass the result to
    /// Receive, so the reply must hold a ship, or they get no record.
    /// </summary>
    private static Request OfLayout(string path, int userId, int saveIndex) =>
        Request.Get(path).With("userId", userId).Authorized().With("SaveIndex", saveIndex).Timed().InLeague(League);

    /// <summary>
    /// The name is that of the calling method, InspectShip or ScanShip, filled in by the compiler
    /// and handed on to Send. T is the kind of ship record to look for in the reply.
    /// </summary>
    private void Look<T>(Request request, Action<Outcome<InspectData>>? del, [CallerMemberName] string name = "")
        where T : OvShip, new()
    {
        Send(request, del, reply =>
        {
            // Either of the two can be missing from the reply and is then null.
            InspectData data = new() { ship = reply.Find<T>(), user = reply.Find<OvUser>() };
            // Fleets are handed on even when the ship or the user is missing.
            reply.All<UserFleetCollection>().ForEach(AllianceManager.Instance.Take);
            // An incomplete answer is returned as it is, with its ship not initialised, so callers
            // must check both fields for null.
            if (data is not { ship: { } ship, user: { } captain }) return data;
            // The ship gets its captain's fleet before it is initialised; keep this order.
            ship.TakeFleetOf(captain);
            ship.InitializeShip();
            return data;
        }, name);
    }
}
