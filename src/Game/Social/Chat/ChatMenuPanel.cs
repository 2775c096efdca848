using Orvane.Game.Net.Account;

namespace Orvane.Game.Social.Chat;

/// <summary>All chats, the market and the inbox.</summary>
public sealed class ChatMenuPanel : TabbedMenuPanel
{
    private const int MostLetters = 25;

    public SceneObject newMessageIcon = null!;
    public Text newMessageText = null!;

    public override void ShowMenu()
    {
        if (UserManager.leagueLogin)
        {
            // There players only talk.
            Pending.Tell();
            Leave();
            return;
        }
        tabButtons[(int)ChatMenuTab.Market].Object.Active = !UserManager.stationLogin;
        ShowTab((int)ChatMenuTab.Inbox, false);
        base.ShowMenu();
    }

    protected override void Start()
    {
        if (MessageManager.Instance.shouldLoadMessagesForChatChannel(ChatChannel.Inbox)) MessageManager.Instance.ListSystemMessageFromServer(0, MostLetters, null);
        Follow(static () => MessageManager.Instance.GetInboxMessages(), count =>
        {
            newMessageIcon.Active = count > 0;
            newMessageText.Value = count > MostLetters ? $"{count}+" : $"{count}";
        });
    }
}
