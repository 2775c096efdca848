namespace Orvane.Game.Home.Scene.Building;

/// <summary>Only so many rooms are built at a time.</summary>
public static class Builders
{
    /// <summary>Begins at once, or after the player has paid for the end of what is nearest to it.</summary>
    public static void WhenFree(Action begin)
    {
        if (ShipManager.Instance.PlayerShip.TotalRoomsUnderConstruction < ResearchManager.Instance.GetMaxConstructionLimit()
            || MainSceneController.Instance?.playerShipEntity?.GetRoomWithShortestConstructionTime() is not { Room: { } record } next)
        {
            begin();
            return;
        }
        OvResourceGroup price = SharedManager.Instance.GetSpeedUpCostWithConstructionTime(record.ConstructionTimeRemaining).ToRidudivObject();
        if (price.quantity < 1) Rush();
        else AlertController.ShowOptionPanel("Construction Limit Reached".Translate(),
            "You have reached the maximum number of concurrent constructions allowed. Do you wish to spend {0} {1} to complete the construction of {2}?"
                .Translate(price.quantity, price.GetRewardName(), record.RoomName), Rush);

        void Rush() => RoomManager.Instance.ConfirmNewBuildRushRoom(next, price, begin);
    }
}
