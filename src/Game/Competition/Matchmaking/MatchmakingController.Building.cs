using System.Collections;
using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Service;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Competition.Matchmaking;

/// <summary>From the ship's record to the ship on the screen.</summary>
public sealed partial class MatchmakingController
{
    /// <summary>The player is the attacker, so that the other ship looks at theirs.</summary>
    public static bool IsTargetMirrored => Battles.currentBattle is { IsOwnAttack: true };

    /// <summary>Fetches all pictures that the inspected ship needs.</summary>
    public void StartDownloadInspectAssets()
    {
        if (TargetOvShip is { } ship) AlertController.StartAssetDownload(BattleFiles.Of(ship), endAction: OnRoad<bool>(AssetsLoaded));
    }

    public void ShipCreated(ShipEntity shipEntity)
    {
        oldShipEntity = targetShipEntity;
        targetShipEntity = shipEntity;
        if (!isScanning) shipEntity.Figure?.SetShipSkinParticleOpacity(1);
        shipEntity.CreateGridsNew(ship => pause = Run(CreateRooms(ship)), IsTargetMirrored, createGridObjects: false);
    }

    public void RoomsCreated(ShipEntity shipEntity)
    {
        shipEntity.InitializeShip();
        Host.ShipViewer.CreateCrews(shipEntity);
        shipEntity.Figure?.CreateOrRefreshThrusters();
    }

    public void CrewInitialized()
    {
        if (!shipScanned) targetShipEntity?.Figure?.SetRoomLayersOpacity(0);
        Host.ShipViewer.ShowShip();
    }

    public void RemoveAllShipEntities()
    {
        foreach (SceneObject? shown in new SceneObject?[] { oldShipEntity?.Object, targetShipEntity?.Object })
            if (shown.Exists()) shown.Destroy();
        oldShipEntity = targetShipEntity = null;
    }

    private void AssetsLoaded(bool success)
    {
        if (!success)
            AlertController.ShowAlert("Error".Translate(), "An error has occurred.".Translate(), isError: true,
                () => GameHooks.Current.StartAfresh());
        else if (TargetOvShip is { } ship)
        {
            Host.InspectUI.ShowTarget();
            Host.ShipViewer.CreateShip(ship);
        }
    }

    /// <summary>Shows the hull a frame before what stands in it.</summary>
    private IEnumerator CreateRooms(ShipEntity ship)
    {
        yield return Yielders.EndOfFrame;
        Host.ShipViewer.CreateRooms(ship);
    }
}
