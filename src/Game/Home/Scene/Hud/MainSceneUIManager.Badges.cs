using System.Globalization;
using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Settings.News;
using Orvane.Game.Social;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Store.Tasks;
using Orvane.Game.Visuals.Widgets;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>Who the player is, and what waits for them: call these after something has changed.</summary>
public partial class MainSceneUIManager
{
    private const int MostInboxMessages = 25;

    private static readonly CategoryType[] roomsForSale =
        [CategoryType.Weapon, CategoryType.Superweapon, CategoryType.Defence, CategoryType.Support, CategoryType.Resources];

    public SceneObject raceIcon = null!;
    public Text playerNameText = null!;
    public SceneObject? leagueIcon;
    public Text? leagueText, trophyText;
    public SceneObject? allianceButton, allianceIcon;
    public LeaguePlayerInfo? leaguePlayerInfo;

    public SceneObject messageButton = null!, messageIcon = null!;
    public SceneObject newMessagesIcon = null!;
    public Text newMessagesText = null!;

    /// <summary>A gift of the fleet waits, and what its giver says.</summary>
    public SceneObject? fleetGiftEffect;

    public MessageReceivedHelper? stardateText;

    public SceneObject trophyIcon = null!, availableAchievementsIcon = null!;
    public Text availableAchievementsText = null!;
    public SceneObject shopAvailablePurchasesIcon = null!;
    public Text shopAvailablePurchasesText = null!;

    /// <summary>Slides out when there are new tasks.</summary>
    public SceneObject newTasksPanel = null!;

    public Text newTasksAmountText = null!;

    private int availableInboxMessageCount, availablePrivateMessageCount, availableAnnouncementMessagesCount;

    public SceneObject MessageIcon => messageIcon;

    /// <summary>All resources and what waits for the player.</summary>
    public void UpdateUI()
    {
        resourcePanel.UpdateResourceSubMenu();
        UpdateCompletedAchievements();
    }

    /// <summary>The state of the ship, all resources and the whole inventory.</summary>
    public void UpdateAllResourcePanels() => UpdateAllResourcePanels(true);

    public void UpdateAllResourcePanels(bool refreshInventory) => UpdateAllResourcePanels(refreshInventory, refreshInventory, refreshInventory, true);

    public void UpdateAllResourcePanels(bool items, bool crew, bool rooms, bool fullScreen)
    {
        UpdateStatusPanel();
        resourcePanel.UpdateResourceSubMenu();
        UpdateInventories(items, crew, rooms, fullScreen);
    }

    /// <summary>The player's name, level and fleet.</summary>
    public void UpdateInfoPanel()
    {
        playerNameText.Value = "Lv.{0} {1}".Translate(ShipLevel, User.Name);
        OvLeague? league = User.OvLeague;
        leagueIcon.SetImageSprite(league?.LogoSprite, nativeSize: false);
        Write(leagueText, league?.LeagueName ?? "");
        Write(trophyText, User.Trophy.ToString(CultureInfo.InvariantCulture));
        OvAlliance? fleet = AllianceManager.Instance.PlayerOvAlliance;
        Show(allianceButton, fleet != null);
        if (fleet != null)
        {
            allianceIcon.SetImageSprite(SpriteManager.Instance.GetSpriteById(fleet.AllianceSpriteId), nativeSize: false);
            PusherManager.Instance.SubscribeToChannel(PusherChannelType.Alliance, "message", null);
            return;
        }
        if (AllianceMenuPanel.Shown != null) MenuPanelController.CloseAllMenuPanels();
        PusherManager.Instance.UnsubscribeFromChannel(PusherChannelType.Alliance);
    }

    /// <summary>The player's portrait.</summary>
    public void UpdateUserIcon() => raceIcon.SetImageSprite(User.IconSprite);

    /// <summary>How many objectives wait for their reward.</summary>
    public virtual void UpdateCompletedAchievements()
    {
        if (!UserManager.stationLogin) ShowCount(availableAchievementsIcon, availableAchievementsText, AchievementManager.Instance.GetNumberOfCollectableAchievements()
            + BattleManager.Instance.GetUnseenStarlogBattles().Count + TaskManager.Instance.GetAllObjectiveTasks().Count);
    }

    /// <summary>How many rooms the player could buy.</summary>
    public void UpdateShopAvailablePurchases() => ShowCount(shopAvailablePurchasesIcon, shopAvailablePurchasesText,
        roomsForSale.Sum(static kind => RoomManager.Instance.GetNumberOfRoomsAvailableToPurchase((int)kind, PlayerShip)));

    public virtual void UpdateInboxMessageAvailable() => MessageManager.Instance.FetchInboxMessages(null,
        WhenFetched(() => availableInboxMessageCount = MessageManager.Instance.GetInboxMessages()));

    public virtual void UpdatePrivateMessageAvailable() => MessageManager.Instance.FetchPrivateMessages(null,
        WhenFetched(() => availablePrivateMessageCount = MessageManager.Instance.GetPrivateMessages()));

    public void UpdateAnnouncementMessageAvailable() => MessageManager.Instance.FetchAnnouncementMessages(null, WhenFetched(() =>
    {
        availableAnnouncementMessagesCount = MessageManager.Instance.GetAnnouncementMessages();
        RefreshGiftMessageUI(true);
    }));

    public virtual void RefreshNewAvailableMessageUI()
    {
        int total = availableInboxMessageCount + availablePrivateMessageCount + availableAnnouncementMessagesCount;
        ShowCount(newMessagesIcon, newMessagesText, total);
        if (availableInboxMessageCount > MostInboxMessages) newMessagesText.Value += "+";
    }

    /// <summary>Marks the messages while a gift of the fleet waits there, or no longer.</summary>
    public void RefreshGiftMessageUI(bool enable)
    {
        OvMessage? gift = null;
        bool waits = enable && MessageManager.Instance.HasFleetGiftMessage(out gift);
        if (waits && stardateText is { Object.IsShown: true }) stardateText.NewMessageReceived(gift!, true);
        Show(fleetGiftEffect, waits);
        messageIcon.SetImageSprite(SpriteManager.GetSpriteByKey(waits ? "RewardBoxSmall" : "iconMessage"));
    }

    /// <summary>The way to the galaxy, or back from the fleet's starbase.</summary>
    public void CheckStationLogin()
    {
        missionButton.Active = UserManager.stationLogin;
        galaxyButton.Active = !UserManager.stationLogin;
    }

    /// <summary>The buttons that depend on research.</summary>
    public void CheckResearches() => CheckRearm();

    /// <summary>The player has changed to another league.</summary>
    public void UpdateTopRightLeaguePlayerInfoRankChanged(OvLeague league, bool isUp) => leaguePlayerInfo?.UpdateUI(league, isUp);

    private void NewMessageReceived(OvMessage message, bool pusher)
    {
        if (!pusher) return;
        if (message.ActivityType == ActivityType.Gift) RefreshGiftMessageUI(true);
        if (message.ActivityType == ActivityType.Reward) UpdateInboxMessageAvailable();
        else if (message is { MessageType: MessageType.Alliance, ActivityType: ActivityType.AllianceAnnouncement }) UpdateAnnouncementMessageAvailable();
        else if (message.MessageType == MessageType.Private) UpdatePrivateMessageAvailable();
    }

    private OvsDownloadCompletionHandler WhenFetched(Action count) => new(Object, (message, success, _, _) =>
    {
        if (success)
        {
            count();
            RefreshNewAvailableMessageUI();
        }
        else OvsDebug.Log(message);
    });

    private void CheckAchievementRewardsNotification()
    {
        if (AchievementManager.Instance.GetNumberOfCollectableAchievements() > 0) Punch(trophyIcon);
    }

    /// <summary>Tells of tasks that have come since the player last looked.</summary>
    private void CheckNewTasksAmount()
    {
        _ = DateTime.TryParse(Stage.Platform.Prefs.GetText("tasksLastSeenDate"), CultureInfo.InvariantCulture, out DateTime lastSeen);
        int amount = TaskManager.Instance.GetAvailableTasks().Count(task => task.TaskDesign is { IsBattlePassTask: false, IsThemeType: false } design
            && design.AvailableFrom > lastSeen);
        newTasksAmountText.Value = amount.ToString(CultureInfo.InvariantCulture);
        newTasksPanel.Active = amount > 0;
        Animator notice = newTasksPanel.Get<Animator>()!;
        notice["isShown"] = notice["slideOut"] = amount > 0;
        if (amount > 0) Run(SharedManager.Instance.DelayActionRoutine(() => notice["slideOut"] = false, 10));
    }

    private static void ShowCount(SceneObject badge, Text text, int count)
    {
        badge.Active = count > 0;
        text.Value = count.ToString(CultureInfo.InvariantCulture);
    }

    private static void Write(Text? text, string value)
    {
        if (text != null) text.Value = value;
    }
}
