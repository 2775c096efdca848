using System.Globalization;
using Orvane.Game.Home.Items;
using Orvane.Game.Net.Account;
using Orvane.Game.Store;

namespace Orvane.Game.Competition.Tournaments;

/// <summary>A prize, what it costs, and whether the player can have it.</summary>
public sealed class TournamentRewardShopCell : ListRow<RewardDesign>
{
    private const float Faded = 0.5f;

    private Text title = null!, buyButtonText = null!, limitedText = null!;
    private Image iconImage = null!;
    private SceneObject limitedContentContainer = null!;
    private Button buyButton = null!;
    private bool isBuying;

    /// <summary>Members pay less. What is saved is rounded down.</summary>
    private (int Price, int Discount) Price
    {
        get
        {
            _ = int.TryParse(Record.PriceString.Split(':')[^1], CultureInfo.InvariantCulture, out int price);
            int discount = PromotionManager.Instance.GetCurrentVipLevel()?.RewardStoreDiscountPercentage ?? 0;
            return (price - (int)(discount / 100f * price), discount);
        }
    }

    protected override void Start() => Follow(() => (Record.HasClaimed, Record.IsAbleToPurchase, Record.IsAvailable), _ => Fill(Record));

    protected override void Fill(RewardDesign record)
    {
        title.Value = record.RewardName;
        OvResourceGroup? prize = OvResourceGroup.ParseRewardStrings(record.ArgumentString).FirstOrDefault();
        iconImage.SetImageSprite(prize?.GetProfileSpriteForReward() ?? SpriteManager.GetSpriteByKey("AmmoRecycleBoxIcon"), nativeSize: false);
        (int price, int discount) = Price;
        buyButtonText.Value = discount == 0 ? $"{price}" : $"<color=yellow>{price} ({"{0}% off".Translate(discount)})</color>";
        string status = record.HasClaimed ? "Already Claimed" : !record.IsAbleToPurchase ? "Limited" : !record.IsAvailable ? "Unavailable" : "";
        limitedText.Value = status.Translate();
        limitedContentContainer.Alpha = status.Length > 0 ? Faded : 1;
        buyButton.Interactable = !isBuying && status.Length == 0;
    }

    private void PurchaseRewardItem()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        AlertController.ShowOptionPanel(Record.RewardName, Record.RewardDescription, Buy);
    }

    private void Buy()
    {
        if (UserManager.Instance.user.Points < Price.Price)
        {
            AlertController.ShowAlert("Oops".Translate(), "Not enough points".Translate(), true);
            return;
        }
        isBuying = true;
        buyButton.Interactable = false;
        RewardManager.Instance.PurchaseRewardDesign(Record, this.WhileHere<(bool HasItems, bool HasCrew, bool HasRooms)>(ended =>
        {
            isBuying = false;
            Fill(Record);
            if (ended.Error is { } error) AlertController.ShowAlert("Oops".Translate() + ":", error.Message, true);
            else SoundManager.Instance.PlaySound("ridudiv.ogg");
        }));
    }
}
