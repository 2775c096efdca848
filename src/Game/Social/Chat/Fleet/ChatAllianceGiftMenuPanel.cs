using System.Globalization;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Store;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Social.Chat.Fleet;

/// <summary>A gift to the fleet. Each member can take a share, and sees who else has.</summary>
public sealed class ChatAllianceGiftMenuPanel : MenuPanel<OvMessage>
{
    private Image giftIcon = null!;
    private Text fromUserText = null!, giftNameText = null!, giftLeftText = null!, collectedTitleText = null!, collectedButtonText = null!;
    private Button collectedButton = null!;
    private ScrollList collectorsList = null!;
    private List<OvUser> members = [];
    private bool isCollecting;

    protected override OvMessage Sample => new()
    {
        ActivityType = ActivityType.Gift, ActivityArgument = "item:3712x8", UserName = "Hettie Loam", Argument = "5,7",
        MessageString = "Hettie Loam,Ada Thrum",
    };

    /// <summary>The gift as it is now: somebody may take a share while the player looks.</summary>
    private OvMessage Gift => MessageManager.Instance.allianceMessageDict.GetValueOrDefault(Subject.MessageId, Subject);

    private static int Player => My.User.Id;

    public void GiftClicked() => InfoCards.ShowInformationOfObjectTypeCurrency(AllianceGiftUI.GiftOf(Gift));

    public void GiftCollectedClicked()
    {
        isCollecting = true;
        MessageManager.Instance.CollectGiftRewardFromFleet(Gift.MessageId, this.WhileHere(ended =>
        {
            isCollecting = false;
            if (ended.Error is { } error) AlertController.ShowError(error.Message);
            else if (AllianceGiftUI.GiftOf(Gift) is { resourceType: CurrencyType.Item } gift
                && ItemManager.Instance.GetItemDesignByID(gift.resourceId) is { } item)
                Flights.Instance?.CreateUINotificationForCombineItemSuccessfully(item, giftIcon.Object);
            else SoundManager.Instance.PlaySound("ridudiv.ogg");
        }));
    }

    protected override void Start()
    {
        Follow(() => (MessageManager.Instance.Version, isCollecting, members.Count), _ => UpdateUI(Gift));
        if (My.User.AllianceId is not 0 and int fleet)
            AllianceManager.Instance.DownloadAllianceMembers(this.WhileHere<FleetMembers>(ended =>
            {
                if (ended.Succeeded) members = ended.Value.Members;
            }), fleet, 0, FleetSizes.MostMembers);
    }

    private void UpdateUI(OvMessage message)
    {
        OvResourceGroup? gift = AllianceGiftUI.GiftOf(message);
        bool isTaken = message.HasThisUserCollectedGift(Player);
        fromUserText.Value = $"{"Gift from".Translate()} {message.UserName.WithoutMarks()}";
        giftIcon.SetPicture(gift?.GetSpriteForReward());
        giftNameText.Value = gift?.GetRewardName() ?? "";
        giftLeftText.Value = gift == null ? "" : AllianceGiftUI.TellLeft(message, gift);
        collectedButton.Object.Active = message.UserId != Player;
        collectedButton.Interactable = gift is { quantity: > 0 } && !isTaken && !isCollecting;
        collectedButtonText.Value = (isTaken ? "Collected" : "Collect").Translate().ToUpper(CultureInfo.CurrentCulture);
        collectedTitleText.Value = message.MessageString.Length == 0
            ? "No one has collected this gift yet.".Translate() : $"{"Collected by".Translate()}:";
        collectorsList.Show(message.GetCollectedGiftUserIds().Select(id => members.Find(member => member.Id == id)).OfType<OvUser>());
    }
}
