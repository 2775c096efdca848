using Orvane.Game.Store;

namespace Orvane.Game.Social.Chat.Inbox;

/// <summary>Something that a letter brings, or has brought.</summary>
public sealed class InboxGift : Component
{
    private const float TakenAlpha = 0.3f;

    public SceneObject claimedMark = null!;
    public Image icon = null!;
    public Text text = null!;

    private OvResourceGroup? gift;

    /// <summary>What comes alone has the room to tell its name; of several things all digits are told.</summary>
    public void Show(OvResourceGroup entry, bool isTaken, bool isAlone)
    {
        gift = entry;
        bool isNamed = isAlone
            && entry.resourceType is CurrencyType.Item or CurrencyType.Character or CurrencyType.Room or CurrencyType.Skin;
        icon.SetPicture(entry.GetSpriteForReward());
        text.Value = !isNamed ? isAlone ? entry.quantity.ToAmountString() : entry.quantity.ToWholeString()
            : entry.quantity > 1 ? $"{entry.GetRewardName()} x{entry.quantity.ToWholeString()}" : entry.GetRewardName();
        icon.Object.Alpha = text.Object.Alpha = isTaken ? TakenAlpha : 1;
        claimedMark.Active = isTaken;
    }

    /// <summary>A click on the gift tells what it is.</summary>
    public void ShowInfo() => InfoCards.ShowInformationOfObjectTypeCurrency(gift);
}
