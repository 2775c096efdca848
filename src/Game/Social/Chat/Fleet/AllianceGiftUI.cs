using System.Globalization;
using Orvane.Game.Store;

namespace Orvane.Game.Social.Chat.Fleet;

/// <summary>A gift to the fleet: what it is, how much of it is left, and whether the player can have a share.</summary>
public sealed class AllianceGiftUI : Component
{
    public Image giftIcon = null!;
    public Text giftLeftText = null!, giftCollectedText = null!, giftCollectState = null!;

    private OvResourceGroup? gift;

    /// <summary>The entry with its name; null when the message brings nothing that the game knows.</summary>
    public static OvResourceGroup? GiftOf(OvMessage message) =>
        OvResourceGroup.ParseRewardStrings(message.ActivityArgument, includeZero: true).FirstOrDefault();

    /// <summary>How many are left, and how many there were.</summary>
    public static string TellLeft(OvMessage message, OvResourceGroup gift) =>
        $"<color=yellow>{gift.quantity}</color>/{message.GetCollectedGiftUserNames().Count + gift.quantity} {"left".Translate()}";

    public void GiftClicked() => InfoCards.ShowInfoPanel(gift);

    /// <summary>Hidden for messages of any other kind.</summary>
    public void UpdateUI(OvMessage message)
    {
        Object.Active = message.ActivityType == ActivityType.Gift;
        if (!Object.Active) return;
        gift = GiftOf(message);
        giftIcon.SetPicture(gift?.GetSpriteForReward());
        giftLeftText.Value = gift == null ? "" : $"{gift.GetRewardName()}  {TellLeft(message, gift)}";
        int player = My.User.Id;
        string state = message.HasThisUserCollectedGift(player) ? "You have already collected this gift!"
            : message.UserId == player ? "You've purchased gifts for the fleet!"
            : gift is { quantity: 0 } ? "All gifts collected!" : "Click to collect a gift!";
        giftCollectState.Value = state.Translate().ToUpper(CultureInfo.CurrentCulture);
        giftCollectedText.Value = message.MessageString.Length == 0 ? "No one has collected this gift yet.".Translate()
            : $"{"Collected by".Translate()}: {message.MessageString.WithoutMarks().Replace(",", ", ", StringComparison.Ordinal)}";
    }
}
