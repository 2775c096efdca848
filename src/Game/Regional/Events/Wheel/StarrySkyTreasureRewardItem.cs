/*
 * Shows one prize of the wheel and how many of it are left. SetData sets the whole look anew from
 * a prize, or from null for an empty place, and keeps the first reward for ShowInfo. SelectImage
 * switches the pointer's mark on its own, so new data doesn't move it.
 */
using Orvane.Game.Store;

namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>A place on the prize wheel, with how often its prize is still there.</summary>
public sealed class StarrySkyTreasureRewardItem : Component
{
    private const string Great = "1", Greatest = "2";

    private static readonly Color gone = new(0.5f, 0.5f, 0.5f);

    private Image rewardImage = null!, bgImage1 = null!, bgImage2 = null!, bgImage3 = null!, bigPrize = null!, bigPrize1 = null!;
    private Text numText = null!, remainNumText = null!;
    private SceneObject selectImage = null!, bgImageLight = null!;
    private OvResourceGroup? resourceGroup;

    public void SelectImage(bool isSelected) => selectImage.Active = isSelected;

    public void ShowInfo() => InfoCards.ShowInformationOfObjectTypeCurrency(resourceGroup);

    public void SetData(StarrySkyTreasureRewardDesign? prize)
    {
        resourceGroup = prize?.Rewards.FirstOrDefault();
        // With a limit of 5 and 2 won, 3 are left. More wins than the limit still give 0.
        int left = Math.Max(0, (prize?.LimitRewardNum).ToNumber() - (prize?.RewardedNum).ToNumber());
        rewardImage.SetPicture(resourceGroup?.GetSpriteForReward());
        numText.Value = WheelLine.Amount(resourceGroup);
        remainNumText.Value = $"{left}";
        // Also true for a null prize or grade, so an empty place gets the plain background.
        bgImage1.Object.Active = prize?.Background is not (Great or Greatest);
        bgImage2.Object.Active = bigPrize1.Object.Active = prize?.Background == Great;
        bigPrize.Object.Active = prize?.Background == Greatest;
        // The greatest prize has a light while some are left, and this background once they are
        // gone.
        bgImage3.Object.Active = prize?.Background == Greatest && left == 0;
        bgImageLight.Active = prize?.Background == Greatest && left > 0;
        // White is set again as well, or a place would stay gray after an exchange of prizes.
        Color color = left > 0 ? Color.White : gone;
        foreach (Image image in (ReadOnlySpan<Image>)[rewardImage, bgImage1, bgImage2, bgImage3, bigPrize, bigPrize1]) image.Color = color;
        numText.Color = color;
        remainNumText.Color = color;
    }
}
