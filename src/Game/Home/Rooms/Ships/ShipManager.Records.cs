using System.Runtime.CompilerServices;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Home.Rooms.Ships;

/// <summary>Ships as the server sends them.</summary>
public sealed partial class ShipManager
{
    /// <summary>A user's ship with all that is aboard, or the one that they have in a game of the regional league.</summary>
    public void DownloadShip(Action<Outcome<OvShip>>? del, int userId, bool isLeagueLogin = false, int leagueType = 0)
    {
        Request request = Request.Get("/ShipService/GetShipByUserId").With("userId", userId);
        request = isLeagueLogin
            ? request.Authorized().With("PlatformType", (int)BaseChannelSDK.Instance.GetPlatformType())
                .InLeague((ChinaLeagueGameType)leagueType, "/WebApi/ShipService/GetShipByUserId")
            : request.Timed().Authorized();
        Receive(request, del, "GetShipByUserId");
    }

    /// <summary>Reads the ship that is asked for, with all that is aboard. Its research takes the place of what was known.</summary>
    private void Receive(Request request, Action<Outcome<OvShip>>? del, [CallerMemberName] string name = "") =>
        Send(request, del, reply =>
        {
            OvMainShip? ship = reply.Find<OvMainShip>();
            if (ship == null) return null;
            // Stacks can also stand beside the ship.
            foreach (OvMainItem item in reply.All<OvMainItem>()) ship.AddItemToShip(item);
            ResearchManager.Instance.TakeAll(reply);
            return (OvShip)ship;
        }, name);
}
