using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Sky;
using Orvane.Game.Regional.League;
using Orvane.Game.Store.Ads;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Home.Scene;

/// <summary>Who visits the player's ship.</summary>
public partial class MainSceneController
{
    /// <summary>
    /// Visitors: a trader and who comes after them, a blimp with videos or one that
    /// tells of the regional league, something to shoot at, and the fleet's starbase.
    /// </summary>
    public SceneObject? dropShip, cargoShip, adShip, leagueShip, ridudivShooter, starbase;

    /// <summary>Shows the visitors whom the player may meet now.</summary>
    public void InitSpecialShips()
    {
        if (!My.Place.Offers.Neighbours) return;
        Show(dropShip, isThere: true);
        bool hasLeague = ChinaLeagueManager.Instance.ChinaLeagueMainData is { IsOpen: 1 } league
            && My.ShipLevel >= league.LeagueSetting?.MinLevel;
        Show(adShip, hasLeague && AdManager.Instance.AdReady);
        Show(leagueShip, hasLeague && !AdManager.Instance.AdReady);
        Show(ridudivShooter, isThere: true);
        if (starbase != null && My.Fleet is { AllianceShipUserId: not 0 } && My.User.IsMember()) ShowStarbase(starbase);
    }

    public void ShowCargoShip() => Show(cargoShip, isThere: true);

    /// <summary>
    /// A size for what flies beside the ship, at which its pixels are whole ones
    /// where the camera usually stands. 1 is the size of the ship's pixels.
    /// </summary>
    internal float SizeOnShip(float size) => EvenSize(size, shipLayer);

    private void VisitStarbase() => Departures.Instance?.VisitStarbaseClicked();

    private void ShowStarbase(SceneObject station)
    {
        SceneObject plane = backgroundLayers[(int)BackgroundLayer.Close];
        station.SetImageSprite(ShipManager.Instance.GetShipDesignById(ShipManager.StarbaseDesignId)?.MiniShipSprite);
        station.Box.WorldPosition = playerShipEntity!.Object!.Box.WorldPosition + EdgeOf(plane) * new Vector2(0.35f, 0.5f);
        station.Box.Depth += plane.Box.WorldDepth - station.Box.WorldDepth;
        SharedManager.Instance.DoFadeImage(station, 1, 0.5f, zeroAlpha: true);
    }

    private static void Show(SceneObject? visitor, bool isThere)
    {
        visitor?.Active = isThere;
    }
}
