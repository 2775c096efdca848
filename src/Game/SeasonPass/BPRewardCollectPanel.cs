using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Profile;

namespace Orvane.Game.SeasonPass;

/// <summary>What the player has just received, large and alone. Crew stand there in person, with their rarity.</summary>
public sealed class BPRewardCollectPanel : Component
{
    public SceneObject crewInfoPanel = null!, crewRarityContainer = null!;
    public Image itemImage = null!;
    public Text rewardNameText = null!;
    public Template characterBadgeTemplate = null!;

    public void UpdateUI(RewardDesign reward)
    {
        OvResourceGroup? gain = OvResourceGroup.ParseRewardStrings(reward.ArgumentString).FirstOrDefault();
        CharacterDesign? member = gain?.resourceType == CurrencyType.Character
            ? CharacterManager.Instance.GetCharacterDesignByID(gain.resourceId) : null;
        crewInfoPanel.Active = crewRarityContainer.Active = member != null;
        itemImage.Object.Active = member == null;
        rewardNameText.Value = gain == null ? reward.RewardName
            : gain.quantity > 1 ? gain.GetCountedName() : gain.GetRewardName();
        rewardNameText.Color = gain?.GetRarityColor() ?? Color.White;
        if (member == null)
        {
            itemImage.SetPicture(gain?.GetProfileSpriteForReward() ?? SpriteManager.Instance.GetSpriteById(reward.SpriteId));
            return;
        }
        CrewCards.CreateFigure(crewInfoPanel, CrewCards.Beginner(member));
        CrewCards.ShowRarity(crewRarityContainer, characterBadgeTemplate, member.Rarity);
    }
}
