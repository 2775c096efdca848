namespace Orvane.Game.Adventure.Story;

/// <summary>One choice of a story, with its price.</summary>
public class StorySelection : Component
{
    /// <summary>The last of the event's costs.</summary>
    public OvResourceGroup? rewardItem;

    public SceneObject? buttonIcon, priceContainer, priceIcon, infoButton;
    public Text? buttonText, priceText;

    /// <summary>What happens when the player chooses it.</summary>
    public OvMissionEvent OvMissionEvent { get; set; } = null!;
}
