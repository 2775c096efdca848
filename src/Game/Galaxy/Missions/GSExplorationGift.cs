namespace Orvane.Game.Galaxy.Missions;

/// <summary>Something that explorers have found, and that can be tapped.</summary>
public sealed class GSExplorationGift : Component
{
    public Action<GSExplorationGift>? clickCallback;
    public MissionDesign? currentMissionDesign;

    /// <summary>Called when the gift can be used for another find.</summary>
    public Action<GSExplorationGift>? returned;

    public void GiftClicked()
    {
        OvShip ship = My.Ship;
        if (ship.DestinationStarSystemId == currentMissionDesign?.StarSystemId && !ship.IsTraveling) clickCallback?.Invoke(this);
        else AlertController.ShowAlert("You are too far away".Translate(),
            "You must travel to this star system before you can collect this reward.".Translate(), isError: true);
    }

    /// <summary>The server has answered.</summary>
    public void Return()
    {
        Object.Active = false;
        returned?.Invoke(this);
    }

    protected override void OnDestroy() => clickCallback = returned = null;
}
