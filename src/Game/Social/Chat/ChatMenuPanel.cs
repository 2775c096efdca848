using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Social.Chat;

/// <summary>All chats, the market and the inbox.</summary>
public sealed class ChatMenuPanel : TabbedMenuPanel
{
    private const int MostLetters = 25;
    private const float CountInterval = 0.5f;

    public SceneObject newMessageIcon = null!, unreadMessageIcon = null!, announcementIcon = null!, pusherLoadIcon = null!;
    public Text newMessageText = null!, unreadMessageText = null!, announcementText = null!;

    /// <summary>Leads to the tab that is open now, when the panel has gone meanwhile.</summary>
    internal static Action? WayBack => ChatMenuPanel.Shown is { currentTab: var tab } ? () =>
        ChatMenuPanel.Open()?.ShowTab(tab, playSound: false) : null;

    private static MessageManager Messages => MessageManager.Instance;

    /// <summary>Visitors of a starbase have no business with the market and friends; in the league players only talk.</summary>
    private static ChatMenuTab[] HiddenTabs =>
        UserManager.leagueLogin ? [ChatMenuTab.Alliance, ChatMenuTab.Market, ChatMenuTab.Friends, ChatMenuTab.Inbox, ChatMenuTab.Settings]
        : UserManager.stationLogin ? [ChatMenuTab.Market, ChatMenuTab.Friends, ChatMenuTab.Settings]
        : FeatureManager.marketButtonDisabledNoResearch
            && ResearchManager.Instance.GetHighestCompletedResearchOfType(ResearchDesignType.TradeCapacity) == null
                ? [ChatMenuTab.Market] : [];

    public override void ShowMenu()
    {
        foreach (ChatMenuTab tab in HiddenTabs) EntryOf(tab).Active = false;
        if (!UserManager.stationLogin && !UserManager.leagueLogin) PusherManager.Instance.SubscribeToChannel(PusherChannelType.Market);
        ShowTab(UserManager.stationLogin ? (int)ChatMenuTab.Alliance : currentTab, playSound: false);
        base.ShowMenu();
    }

    public override void ShowTab(int tabIndex, bool playSound)
    {
        if (playSound && tabIndex == (int)ChatMenuTab.Market)
            BaseChannelSDK.Instance.ReportPlatformUserLoginInfo(BuriedPointEnum.InMarketPanel);
        base.ShowTab(tabIndex, playSound);
    }

    protected override void Start()
    {
        LoadChannels();
        PusherManager.Instance.eventPusherStateChanged += EventPusherStateChanged;
        Follow(static () => Messages.GetInboxMessages(), count =>
        {
            newMessageIcon.ShowCount(newMessageText, count);
            if (count > MostLetters) newMessageText.Value = $"{count}+";
        });
        Follow(static () => Messages.GetAnnouncementMessages(),
            count => announcementIcon.ShowCount(announcementText, count), CountInterval);
        Follow(static () => Messages.GetPrivateMessages(), count => unreadMessageIcon.ShowCount(unreadMessageText, count));
    }

    protected override void OnDestroy()
    {
        if (PusherManager.HasInstance)
        {
            PusherManager.Instance.eventPusherStateChanged -= EventPusherStateChanged;
            PusherManager.Instance.UnsubscribeFromChannel(PusherChannelType.Market);
        }
        if (MessageManager.HasInstance) Messages.ForgetMarket();
    }

    /// <summary>The button with its count, for tabs that have one.</summary>
    private SceneObject EntryOf(ChatMenuTab tab)
    {
        SceneObject button = tabButtons[(int)tab].Object;
        return button.Parent == tabButtons[(int)ChatMenuTab.Public].Object.Parent ? button : button.Parent!;
    }

    /// <summary>Asks once for each channel; what comes later is pushed.</summary>
    private static void LoadChannels()
    {
        if (Messages.shouldLoadMessagesForChatChannel(ChatChannel.Public))
        {
            Messages.ListMessagesInChannelFromServer(Configuration.Instance.PublicChatChannelName, null);
            Messages.ListMessagesInChannelFromServer(Configuration.Instance.GlobalChatChannel, null);
        }
        if (Messages.shouldLoadMessagesForChatChannel(ChatChannel.Private)) Messages.ListPrivateMessagesFromServer();
        if (Messages.shouldLoadMessagesForChatChannel(ChatChannel.Inbox)) Messages.ListSystemMessageFromServer(0, MostLetters, null);
    }

    private void EventPusherStateChanged(PusherConnectionState state)
    {
        if (state is PusherConnectionState.Connected or PusherConnectionState.Disconnected)
            pusherLoadIcon.Active = state == PusherConnectionState.Disconnected && My.User.HasSpecialDebugAccess;
    }
}
