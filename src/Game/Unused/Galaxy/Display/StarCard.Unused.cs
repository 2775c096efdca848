namespace Orvane.Game.Galaxy.Display;

public sealed partial class StarCard
{
    /// <summary>Tells how far the player's journey is, in place of how well its goal is known.</summary>
    public void UpdateTravelProgress()
    {
        float percent = Map.playerShipEntity?.StarSystemTotalTravelPercentage ?? 0;
        galaxyMapInfoExploredText.Value = $"{"Progress".Translate()}: {((int)Math.Ceiling(percent)).Percent()}";
        galaxyExploreBar.FillAmount = Ratio.Of(percent, 100);
        galaxyMapRushExplorationButton.Object.Active = false;
    }
}
