using System.Globalization;
using Orvane.Game.Competition.Ladder;
using Orvane.Game.Competition.Tasks;
using Orvane.Game.Galaxy.Panels;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Settings.News;
using Orvane.Game.Social;
using Orvane.Game.Social.Fleet;

namespace Orvane.Game.Galaxy;

/// <summary>Who the player is, and what waits for them elsewhere.</summary>
public sealed partial class GalaxySceneView
{
    public Text playerNameText = null!, leagueText = null!, trophyText = null!, playerRankingText = null!;
    public Image raceIcon = null!, leagueIcon = null!, allianceIcon = null!;
    public SceneObject allianceButton = null!;
    public SceneObject messageButton = null!, messageIcon = null!, newMessagesIcon = null!, availableAchievementsIcon = null!;
    public Text newMessagesText = null!, availableAchievementsText = null!;
    public SceneObject? fleetGiftEffect;

    /// <summary>Leads to the handbook of the regional edition.</summary>
    public SceneObject wikiButton = null!;

    public MessageReceivedHelper? stardateText;
    public GalaxyMapShipInfoPanel galaxyMapShipInfoPanel = null!;

    private bool isListening;

    /// <summary>The player's name, rank and fleet.</summary>
    public void UpdateInfoPanel()
    {
        raceIcon.SetPicture(User.IconSprite);
        playerNameText.Value = "Lv.{0} {1}".Translate(ShipLevel, User.Name);
        OvLeague? league = User.OvLeague;
        leagueIcon.SetPicture(league?.LogoSprite);
        leagueText.Value = league?.LeagueName ?? "";
        if (IsLegendary) leagueText.Color = ColorHelper.GetColor(ColorHelper.ColorPresets.Legendary);
        trophyText.Value = User.Trophy.ToString(CultureInfo.InvariantCulture);
        OvAlliance? fleet = AllianceManager.Instance.PlayerOvAlliance;
        allianceButton.Active = fleet != null;
        if (fleet != null)
        {
            allianceIcon.SetPicture(SpriteManager.Instance.GetSpriteById(fleet.AllianceSpriteId));
            PusherManager.Instance.SubscribeToChannel(PusherChannelType.Alliance, "message", null);
            return;
        }
        if (AllianceMenuPanel.Shown != null) MenuPanelController.CloseAllMenuPanels();
        PusherManager.Instance.UnsubscribeFromChannel(PusherChannelType.Alliance);
    }

    public void UpdateCompletedAchievements() => availableAchievementsIcon.ShowCount(availableAchievementsText, AchievementManager.Instance.GetNumberOfCollectableAchievements());

    public void ChatButtonClicked()
    {
        RefreshGiftMessageUI(false);
        OpenMenuPanel("ChatMenuPanel");
    }

    public void TrophyButtonClicked() => OpenMenuPanel("LadderMenuPanel");
    public void TasksButtonClicked() => OpenMenuPanel("LadderMenuPanel");
    public void ShowOptionsMenu() => OpenMenuPanel("OptionsMenuPanel");
    public void ShowAllianceMenu() => OpenMenuPanel("AllianceMenuPanel");

    /// <summary>Marks the messages while a gift of the fleet waits there, or no longer.</summary>
    public void RefreshGiftMessageUI(bool enable)
    {
        OvMessage? gift = null;
        bool waits = enable && MessageManager.Instance.HasFleetGiftMessage(out gift);
        if (waits && stardateText is { Object.IsShown: true }) stardateText.NewMessageReceived(gift!, true);
        if (fleetGiftEffect != null) fleetGiftEffect.Active = waits;
        messageIcon.SetImageSprite(SpriteManager.GetSpriteByKey(waits ? "RewardBoxSmall" : "iconMessage"));
    }

    private void SetUpTopBar()
    {
        messageButton.Active = !Configuration.Instance.ShouldHideChat;
        wikiButton.Active = Configuration.isChinaBuild && ActivityConfigManager.Instance.GetIsTutorial();
        Follow(static () => (ShipLevel, User.Name, User.IconSpriteId, User.Trophy, AllianceManager.Instance.PlayerOvAlliance, AllianceManager.Instance.PlayerOvAlliance?.AllianceSpriteId), _ => UpdateInfoPanel());
        Follow(static () => User.AllianceId, _ => RefreshGiftMessageUI(true));
        // Announcements are no letters.
        Follow(static () => MessageManager.Instance.GetInboxMessages() + MessageManager.Instance.GetPrivateMessages(), count => newMessagesIcon.ShowCount(newMessagesText, count), 0.5f);
        UpdateCompletedAchievements();
        playerRankingText.Value = "Rank: Updating...".Translate();
    }

    /// <summary>Asked again with the next visit as long as there is none.</summary>
    private void UpdatePlayerRankings()
    {
        if (User.UserRanking > 0) playerRankingText.Value = LadderManager.Instance.GetPlayerRankingText();
    }

    private void ListenToMessages()
    {
        if (!isListening)
        {
            isListening = true;
            MessageManager.Instance.SafeRegisterNewMessageDelegate(NewMessageReceived);
        }
        if (LadderManager.Instance.PlayerRankingsUpdated) UpdatePlayerRankings();
        else LadderManager.Instance.GetPlayerRankings(new(Object, (_, _, _, _) => UpdatePlayerRankings()));
        MessageManager.Instance.FetchInboxMessages(null);
        MessageManager.Instance.FetchPrivateMessages(null);
        MessageManager.Instance.FetchAnnouncementMessages(new(Object, (_, success, _, _) =>
        {
            if (success) RefreshGiftMessageUI(true);
        }));
        UpdateCompletedAchievements();
    }

    private void StopListening()
    {
        isListening = false;
        MessageManager.newMessageDelegate -= NewMessageReceived;
    }

    private void NewMessageReceived(OvMessage message, bool pusher)
    {
        if (pusher && message.ActivityType == ActivityType.Gift) RefreshGiftMessageUI(true);
    }
}
