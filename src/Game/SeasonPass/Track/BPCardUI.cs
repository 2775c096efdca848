namespace Orvane.Game.SeasonPass.Track;

/// <summary>A reward of the season as a card: what it is, how much of it there is, and in which lane.</summary>
public sealed class BPCardUI : Component
{
    private const float Faded = 0.55f, Tinge = 41 / 255f;

    private static readonly Color outOfReach = new(0.72f, 0.72f, 0.78f), behindTheLock = new(0.6f, 0.6f, 0.6f),
        countOfPremium = new(1, 0.82f, 0.25f);

    public SceneObject premiumFrame = null!, freeTag = null!, premiumTag = null!, lockIcon = null!, CollectedUI = null!,
        rewardImageContainer = null!;
    public Image glowImage = null!, rewardBackgroundImage = null!, rewardBackgroundMaskFrame = null!, rewardImage = null!,
        rewardForegroundImage = null!, quantityCustomImage = null!;
    public Text taskTitle = null!, quantityText = null!;

    public void UpdateUI(RewardDesign reward)
    {
        OvResourceGroup? gain = OvResourceGroup.ParseRewardStrings(reward.ArgumentString).FirstOrDefault();
        taskTitle.Value = gain == null ? "????" : reward.RewardName;
        taskTitle.Color = (gain?.GetRarity() ?? Rarity.Common).RarityColor();
        SpriteDesign? background = SpriteManager.Instance.GetSpriteById(reward.BackgroundSpriteId);
        rewardBackgroundImage.SetPicture(background);
        rewardBackgroundMaskFrame.Object.Active = background != null;
        rewardBackgroundMaskFrame.Color = taskTitle.Color.Faded(Tinge);
        rewardImage.SetPicture(SpriteManager.Instance.GetSpriteById(reward.SpriteId));
        rewardImage.Box.Scale = new(Math.Clamp((reward.Metadata?.ImagePaddingPercent ?? 100) / 100f, 0, 1));
        rewardForegroundImage.ShowAny(reward.Metadata?.RewardForegroundSpriteDesign);
        SpriteDesign? custom = reward.Metadata?.CustomQuantitySpriteDesign;
        quantityCustomImage.ShowAny(gain is { quantity: > 1 } ? custom : null);
        quantityText.Value = custom == null && gain is { quantity: > 1 }
            ? "x" + gain.quantity.ToWholeString() : "";
    }

    public void UpdateState(BPCardStateEnum state, RewardType lane)
    {
        bool isPremium = lane == RewardType.BattlePassPremium;
        premiumFrame.Active = premiumTag.Active = isPremium;
        freeTag.Active = !isPremium;
        quantityText.Color = isPremium ? countOfPremium : Color.White;
        lockIcon.Active = isPremium && !SeasonManager.Instance.HasPremiumPass;
        CollectedUI.Active = state == BPCardStateEnum.Claim;
        glowImage.Object.Active = state == BPCardStateEnum.Unlock;
        glowImage.Sprite = Stage.Sprites.Find(isPremium ? "ui/frame/selection-gold" : "ui/frame/selection");
        glowImage.Color = lockIcon.Active ? behindTheLock : Color.White;
        Object.Tint = state == BPCardStateEnum.Lock ? outOfReach : Color.White;
        rewardImageContainer.Alpha = state == BPCardStateEnum.Claim ? Faded : 1;
    }
}
