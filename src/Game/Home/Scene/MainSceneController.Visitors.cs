using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.League;
using Orvane.Game.Social;
using Orvane.Game.Store.Visitors;

namespace Orvane.Game.Home.Scene;

/// <summary>Who visits the player's ship.</summary>
public partial class MainSceneController
{
    private const int StarbaseDesignId = 77;

    /// <summary>Visitors: a trader and who comes after them, an advertisement for the regional league, something to shoot at, and the fleet's starbase.</summary>
    public SceneObject? dropShip, cargoShip, adShip, ridudivShooter, starbase;

    /// <summary>Shows the visitors whom the player may meet now. The fleet's own starbase has none.</summary>
    public void InitSpecialShips()
    {
        if (UserManager.stationLogin) return;
        Show(dropShip, true);
        Show(adShip, ChinaLeagueManager.Instance.ChinaLeagueMainData is { IsOpen: 1 } league && PlayerShip.ShipDesign?.ShipLevel >= league.LeagueSetting?.MinLevel);
        Show(ridudivShooter, true);
        if (starbase != null && AllianceManager.Instance.PlayerOvAlliance is { AllianceShipUserId: not 0 }
            && UserManager.Instance.user.AllianceMembership > AllianceMembership.Candidate) ShowStarbase(starbase);
    }

    public void ShowCargoShip() => Show(cargoShip, true);

    /// <summary>Offers the trader's crew anew, after the player's means have changed.</summary>
    public void UpdateDropshipSale()
    {
        if (dropShip is not { Active: true }) return;
        foreach (CharacterSaleController offer in dropShip.GetAllBelow<CharacterSaleController>()) offer.DetermineStartStats();
    }

    /// <summary>Lets the visitors hear of the pointer, or not.</summary>
    public void ToggleDropshipState(bool state)
    {
        foreach (SceneObject? visitor in (ReadOnlySpan<SceneObject?>)[dropShip, cargoShip, adShip, ridudivShooter])
            if (visitor != null) visitor.AcceptsPointer = state;
    }

    private void ShowStarbase(SceneObject station)
    {
        SceneObject plane = backgroundLayers[(int)BackgroundLayer.Close];
        station.SetImageSprite(ShipManager.Instance.GetShipDesignById(StarbaseDesignId)?.MiniShipSprite);
        station.Box.WorldPosition = playerShipEntity!.Object!.Box.WorldPosition + EdgeOf(plane) * new Vector2(0.35f, 0.5f);
        station.Box.Depth += plane.Box.WorldDepth - station.Box.WorldDepth;
        SharedManager.Instance.DoFadeSprite(station, 1, 0.5f, zeroAlpha: true);
    }

    private static void Show(SceneObject? visitor, bool isThere)
    {
        if (visitor != null) visitor.Active = isThere;
    }
}
