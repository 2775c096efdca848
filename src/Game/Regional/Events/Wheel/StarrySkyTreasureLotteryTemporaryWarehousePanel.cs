/*
 * Lists the prizes that wait in storage and claims them with a single request.
 */
using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>Prizes for which the ship had no place.</summary>
public sealed class StarrySkyTreasureLotteryTemporaryWarehousePanel : WheelListPanel
{
    private SceneObject oneClickClaim = null!;

    protected override IEnumerable<WheelLine> Lines =>
        (Activities.starrySkyTreasureLotteryTemporaryWarehouse?.Msg?.Data ?? []).Select(static prize => new WheelLine(prize));

    public override void ShowMenu()
    {
        base.ShowMenu();
        // With nothing in storage there is nothing to claim, so the button is hidden.
        oneClickClaim.Active = Lines.Any();
    }

    public void OneClickClaim() =>
        LiveOps.ActivityManager.Take<StarrySkyTreasureLotteryTemporaryWarehouseReward>(
            ActivityService.Instance.RequestStarrySkyTreasureLotteryTemporaryWarehouseReceivePrizeData, _ =>
            {
                // The reply may come when the panel is already gone, so it is closed only if it
                // still exists.
                if (this.Exists()) HandleClose();
            });
}
