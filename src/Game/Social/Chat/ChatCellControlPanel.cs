using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Settings.Account;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Social.Friends;

namespace Orvane.Game.Social.Chat;

/// <summary>What the player can do about somebody who has said something: it opens beside their words.</summary>
public sealed class ChatCellControlPanel : PopOut
{
    private const int LowestReportingLevel = 5;

    public Button friendButton = null!, blockButton = null!, reportButton = null!, fleetButton = null!;
    public Text senderText = null!, friendButtonText = null!, blockButtonText = null!, fleetButtonText = null!;

    /// <summary>Points at the words that were clicked.</summary>
    public SceneObject arrowIcon = null!;

    private OvMessage _currentSelectedOvMessage = new();

    private int Sender => _currentSelectedOvMessage.UserId;
    private string SenderName => _currentSelectedOvMessage.UserName.WithoutMarks();

    /// <summary>The player's own words offer nothing.</summary>
    public void CellClickedWithMessageID(OvMessage message)
    {
        if (message.UserId == My.User.Id) HideControlPanel();
        else Toggle(() =>
        {
            SoundManager.Click();
            _currentSelectedOvMessage = message;
            UpdatePanelUI();
            AdjustPosition();
        });
    }

    /// <summary>Also answers a request of theirs.</summary>
    public void FriendButtonPressed()
    {
        string name = SenderName;
        bool answers = FriendManager.Instance.BondWith(Sender) == FriendType.Approval;
        friendButton.Interactable = false;
        friendButtonText.Value = "Added".Translate();
        FriendManager.Instance.AddFriend(Sender, this.WhileHere(ended =>
        {
            if (ended.Succeeded && !answers)
                AlertController.ShowAlert("Friend Request Sent".Translate(), "A friend request has been sent to {0}".Translate(name));
            else UpdatePanelUI();
        }));
    }

    public void BlockButtonPressed()
    {
        bool isBlocked = FriendManager.Instance.IsUserBlocked(Sender);
        AskAbout(isBlocked ? "UnBlock" : "Block",
            (isBlocked ? "Are you sure you want to unblock {0}?" : "Are you sure you want to block {0}?").Translate(SenderName)
                + (isBlocked ? "" : TellOfFriendship()), message =>
            {
                if (isBlocked) FriendManager.Instance.UnBlockUser(message.UserId);
                else FriendManager.Instance.BlockUser(message.UserId, message.MessageId, message.UserName);
            });
    }

    /// <summary>Only players who have been here for a while can report others: nobody shall make accounts for that.</summary>
    public void ReportButtonPressed() => AskAbout("Report", "Are you sure you want to report {0}?".Translate(SenderName)
        + $"\n{"You will hear nothing more of them: they are blocked, too.".Translate()}" + TellOfFriendship(), static message =>
    {
        if (My.ShipLevel < LowestReportingLevel)
            AlertController.ShowAlert("Report".Translate(), "Needs ship level {0}".Translate(LowestReportingLevel));
        else if (SupportDesk.KnowsPlayer()) FriendManager.Instance.ReportUser(message.UserId, message.MessageId);
    });

    public void ViewShipButtonPressed() => MatchmakingController.Inspect(Sender, ChatMenuPanel.WayBack);

    public void ViewFleetButtonPressed()
    {
        HideControlPanel();
        AllianceMenuPanel.Browse(_currentSelectedOvMessage.AllianceId);
    }

    private void UpdatePanelUI()
    {
        FriendType? bond = FriendManager.Instance.BondWith(Sender);
        bool hasFleet = _currentSelectedOvMessage.AllianceId != 0;
        // A starbase tells of raids. Nobody is there who could answer, and nobody should miss them.
        bool isSomebody = Sender != My.Fleet?.AllianceShipUserId;
        senderText.Value = SenderName;
        friendButton.Interactable = isSomebody && bond is null or FriendType.Approval;
        blockButton.Interactable = reportButton.Interactable = isSomebody;
        friendButtonText.Value = (bond switch
        {
            null => "Add Friend",
            FriendType.Ignore => "User Blocked",
            FriendType.Approval => "Accept",
            FriendType.Invited => "Pending Approval...",
            _ => "Already Friends",
        }).Translate();
        blockButtonText.Value = (bond == FriendType.Ignore ? "UnBlock" : "Block").Translate();
        fleetButton.Interactable = hasFleet;
        fleetButtonText.Value = (hasFleet ? "View Fleet" : "No Fleet").Translate();
    }

    /// <summary>Puts the panel at the height of the pointer, as far as the tab reaches.</summary>
    private void AdjustPosition()
    {
        Box tab = Object.Parent!.Box;
        float half = Box.Size.Y / 2;
        float place = tab.FromScreen(Stage.Pointer.Pixel).Y;
        Box.Position = Box.Position with { Y = Math.Clamp(place, tab.Rect.Y + half, Math.Max(tab.Rect.Y + half, tab.Rect.Top - half)) };
        arrowIcon.Box.Position = arrowIcon.Box.Position with { Y = place - Box.Position.Y };
    }

    /// <summary>Whoever is blocked is no friend any more, also when they are unblocked.</summary>
    private string TellOfFriendship() => FriendManager.Instance.BondWith(Sender) is FriendType.Friend or FriendType.FacebookFriend
        ? $"\n{"This ends your friendship.".Translate()}" : "";

    private void AskAbout(string what, string question, Action<OvMessage> action)
    {
        SoundManager.Click();
        OvMessage message = _currentSelectedOvMessage;
        AlertController.ShowOptionPanel("{0} {1}?".Translate(what.Translate(), SenderName), question, () =>
        {
            action(message);
            if (this.Exists()) HideControlPanel();
        });
    }
}
