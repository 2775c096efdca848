using Orvane.Game.Store;

namespace Orvane.Game.SeasonPass;

/// <summary>Leads to the season, and tells how many of its rewards wait.</summary>
public sealed class BPHeadquartersButton : Component
{
    private const float LookEvery = 0.5f;

    public Image icon = null!;
    public SceneObject collectableRewardsIcon = null!;
    public Text collectableRewardsText = null!;

    protected override void Start()
    {
        Follow(static () => SeasonManager.Instance.CurrentActiveSeasonDesign,
            season => icon.SetImageSprite(season?.IconSprite ?? SpriteManager.GetSpriteByKey("BFButtonIcon")), LookEvery);
        Follow(static () => RewardManager.Instance.CountCollectableRewards(),
            count => collectableRewardsIcon.ShowCount(collectableRewardsText, count), LookEvery);
    }
}
