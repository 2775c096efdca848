using Orvane.Game.Store;

namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>A place on the prize wheel, with how often its prize is still there.</summary>
public sealed class StarrySkyTreasureRewardItem : Component
{
    private const string Great = "1", Greatest = "2";

    private static readonly Color gone = new(0.5f, 0.5f, 0.5f);

    private Image rewardImage = null!, bgImage = null!;
    private Text numText = null!, remainNumText = null!;
    private SceneObject selectImage = null!, bigPrize = null!, bgImageLight = null!;
    private OvResourceGroup? resourceGroup;

    public void SelectImage(bool isSelected) => selectImage.Active = isSelected;

    public void ShowInfo() => InfoCards.ShowInformationOfObjectTypeCurrency(resourceGroup);

    public void SetData(StarrySkyTreasureRewardDesign? prize)
    {
        resourceGroup = prize?.Rewards.FirstOrDefault();
        int left = Math.Max(0, (prize?.LimitRewardNum).ToNumber() - (prize?.RewardedNum).ToNumber());
        rewardImage.SetPicture(resourceGroup?.GetSpriteForReward());
        numText.Value = resourceGroup == null ? "" : "x" + resourceGroup.quantity.ToAmountString();
        remainNumText.Value = "{0} left".Translate(left);
        bigPrize.Active = prize?.Background is Great or Greatest;
        bgImageLight.Active = prize?.Background == Greatest && left > 0;
        Color color = left > 0 ? Color.White : gone;
        rewardImage.Color = color;
        bgImage.Color = color;
        numText.Color = color;
        remainNumText.Color = color;
    }
}
