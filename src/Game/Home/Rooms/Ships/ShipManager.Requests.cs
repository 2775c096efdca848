namespace Orvane.Game.Home.Rooms.Ships;

/// <summary>What the player asks of the server for their ship, and of the ships of others.</summary>
public sealed partial class ShipManager
{
    /// <summary>A new player's first ship.</summary>
    public void ChooseShip(int shipDesignId, int genderType, int raceType, DownloadDelegate? del) => Pending.Fail(del);

    /// <summary>Changes to a hull of a higher level.</summary>
    public void UpgradeShip(int shipDesignId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    /// <summary>Changes to a hull of the same level.</summary>
    public void TransformShip(int shipDesignId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    public void RushShipUpgrade(int shipId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    /// <summary>The flag tells that the game is to be loaded again: the upgrade is done, or nobody knows.</summary>
    public void RushShipBoostGaugeUpgrade(int shipId, Action<OvServerMessage?, bool>? endAction) => Pending.Fail(endAction);

    public void RushShipRepair(Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    public void UpdateShipPaint(int shipId, float brightnessValue, float saturationValue, float hueValue, float skinOpacityValue,
        Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    /// <summary>A skin of 0 takes the skin off.</summary>
    public void UpdateShipSkin(int shipId, int skinItemDesignId, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    public void UpdateShipStickers(int shipId, string stickerString, Action<OvServerMessage?>? endAction) => Pending.Fail(endAction);

    /// <summary>Asks how much ridudiv, minerals and gas there are. The action runs whatever comes of it.</summary>
    public void GetCurrentResources(Action? endAction)
    {
        Pending.Note();
        endAction?.Invoke();
    }

    public void InspectShip(int userId, bool isAllianceStarbase, OvsDownloadObjectCompletionHandler<InspectData>? del) => Pending.Fail(del);

    /// <summary>Looks into an opponent's ship before a battle, for a price.</summary>
    public void ScanShip<T>(int inspectedUserId, int battleId, bool isTournament, OvsDownloadObjectCompletionHandler<InspectData>? del)
        where T : OvShip, new() => Pending.Fail(del);

    /// <summary>Makes a saved layout of the league's ship the one in use.</summary>
    public void UseSaveIndex(OvsDownloadObjectCompletionHandler<OvShip>? del, int userId, int saveIndex) => Pending.Fail(del);

    /// <summary>Empties a saved layout of the league's ship.</summary>
    public void ClearShip(OvsDownloadObjectCompletionHandler<OvShip>? del, int userId, int saveIndex) => Pending.Fail(del);
}
