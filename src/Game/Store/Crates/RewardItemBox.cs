namespace Orvane.Game.Store.Crates;

/// <summary>A closed box with a reward.</summary>
public sealed class RewardItemBox : Component
{
    public Image realBox = null!, prizeImage = null!;

    /// <summary>The layers of light. The first one glows around the box.</summary>
    public SceneObject[] layers = [];

    public OvResourceGroup? itemReward;
    public Button button = null!;
    public Text quantityText = null!;
}
