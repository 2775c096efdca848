using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Places;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Social.Chat.Inbox;
using Orvane.Game.Social.Friends;

namespace Orvane.Game.Social.Chat;

/// <summary>All chats, the market and the inbox.</summary>
public sealed class ChatMenuPanel : TabbedMenuPanel
{
    private const float CountInterval = 0.5f;

    public SceneObject newMessageIcon = null!, unreadMessageIcon = null!, announcementIcon = null!, pusherLoadIcon = null!;
    public Text newMessageText = null!, unreadMessageText = null!, announcementText = null!;

    /// <summary>Leads to the tab that is open now, and to the same friend there, when the panel has gone meanwhile.</summary>
    internal static Action? WayBack
    {
        get
        {
            if (ChatMenuPanel.Shown is not { currentTab: var tab } shown) return null;
            int partner = shown.Friends.Partner;
            return () =>
            {
                if (ChatMenuPanel.Open() is not { } again) return;
                again.ShowTab(tab, playSound: false);
                again.Friends.Partner = partner;
            };
        }
    }

    private FriendsChatTab Friends => Object.GetBelow<FriendsChatTab>()!;

    private static MessageManager Messages => MessageManager.Instance;

    public override void ShowMenu()
    {
        Standing standing = My.Place.Standing;
        foreach (ChatMenuTab tab in standing.HiddenChats) tabButtons[(int)tab].Object.Active = false;
        if (!standing.HiddenChats.Contains(ChatMenuTab.Market)) PusherManager.Instance.SubscribeToChannel(PusherChannelType.Market);
        ShowTab((int?)standing.FirstChat ?? currentTab, playSound: false);
        base.ShowMenu();
    }

    public override void ShowTab(int tabIndex, bool playSound)
    {
        if (playSound && tabIndex == (int)ChatMenuTab.Market)
            GameHooks.Current.ReportStep(BuriedPointEnum.InMarketPanel);
        base.ShowTab(tabIndex, playSound);
        if (tabIndex == (int)ChatMenuTab.Alliance) announcementIcon.Active = false;
    }

    /// <summary>How much waits behind its tabs, as the buttons that lead there tell; empty for nothing.</summary>
    public static string Waiting
    {
        get
        {
            int letters = Messages.GetInboxMessages();
            int all = letters + Messages.GetPrivateMessages() + Messages.GetAnnouncementMessages();
            return all == 0 ? "" : letters > InboxChatTab.MESSAGE_TAKE ? $"{all}+" : $"{all}";
        }
    }

    protected override void Start()
    {
        LoadChannels();
        announcementIcon.Active = false;
        PusherManager.Instance.eventPusherStateChanged += EventPusherStateChanged;
        Follow(static () => Messages.GetInboxMessages(), count =>
        {
            newMessageIcon.ShowCount(newMessageText, count);
            if (count > InboxChatTab.MESSAGE_TAKE) newMessageText.Value = $"{count}+";
        });
        Follow(static () => Messages.GetAnnouncementMessages(), count =>
        {
            // Whoever has seen how many there are knows of them; the count stays until the fleet's tab shows what it is about.
            if (count == 0) return;
            if (currentTab != (int)ChatMenuTab.Alliance) announcementIcon.ShowCount(announcementText, count);
            Messages.ReadAnnouncements();
        }, CountInterval);
        Follow(static () => Messages.GetPrivateMessages(), count => unreadMessageIcon.ShowCount(unreadMessageText, count));
    }

    protected override void OnDestroy()
    {
        if (PusherManager.HasInstance) PusherManager.Instance.eventPusherStateChanged -= EventPusherStateChanged;
        if ((ChatMenuPanel.Shown ?? this) != this) return; // opened again while this one was leaving
        if (PusherManager.HasInstance) PusherManager.Instance.UnsubscribeFromChannel(PusherChannelType.Market);
        if (MessageManager.HasInstance) Messages.ForgetMarket();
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
        if (Messages.shouldLoadMessagesForChatChannel(ChatChannel.Inbox))
            Messages.ListSystemMessageFromServer(0, InboxChatTab.MESSAGE_TAKE, null);
    }

    private void EventPusherStateChanged(PusherConnectionState state)
    {
        if (state is PusherConnectionState.Connected or PusherConnectionState.Disconnected)
            pusherLoadIcon.Active = state == PusherConnectionState.Disconnected && My.User.HasSpecialDebugAccess;
    }
}
