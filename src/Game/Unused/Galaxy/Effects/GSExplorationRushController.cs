/*
 * Decides on being enabled whether the exploration at the player's destination can be hurried, and
 * shows one of two containers accordingly. The choice isn't renewed as time runs down, only when
 * the component is enabled again.
 */
using Orvane.Game.Store;

namespace Orvane.Game.Galaxy.Effects;

/// <summary>The buttons that hurry an exploration; the last minutes need none.</summary>
public sealed class GSExplorationRushController : Component
{
    public Button gsRushButton = null!, gsTopLeftRushButton = null!;
    public SceneObject gsRushContainer = null!, gsNonRushContainer = null!, gsTopLeftRushButtonIcon = null!;
    public Text txtExploring = null!;

    protected override void Awake() => txtExploring.Value = "Exploring".Translate();

    protected override void OnEnable()
    {
        double left = GalaxyManager.Instance.GetStarSystemExplorationTimeRemaining(My.Ship.DestinationStarSystemId);
        // With the free rush on, no price is asked for; otherwise a cost of 0 means there is
        // nothing to hurry.
        bool canRush = FeatureManager.galaxyFreeRush || Prices.GetSpeedUpCostWithConstructionTime(left) > 0;
        gsRushContainer.Active = canRush;
        gsNonRushContainer.Active = !canRush;
        gsRushButton.Interactable = gsTopLeftRushButton.Interactable = gsTopLeftRushButtonIcon.Active = canRush;
    }
}
