using System.Collections;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Settings.Account;
using Orvane.Game.Settings.Options;
using Orvane.Game.Social.Friends;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Social.Chat.Public;

/// <summary>All players talk here: those of one language, or everybody.</summary>
public sealed class PublicChatTab : ChatTab
{
    private const string ChannelKey = "LastPublicChatChannel", LanguageKey = "LocalPublicChatChannelLanguage";

    /// <summary>The first choice isn't one: it leads to the languages.</summary>
    private const int Settings = 0, Global = 1, OwnLanguage = 2;
    private const float TipPause = 0.5f;

    public Dropdown channelChoice = null!;
    public ChatCellControlPanel chatCellControlPanel = null!;

    private static MessageManager Messages => MessageManager.Instance;
    private static PublicChatChannel CurrentChatChannel =>
        Configuration.Instance.LastPublicChatChannel ? PublicChatChannel.Global : PublicChatChannel.Default;
    private static int Choice => CurrentChatChannel == PublicChatChannel.Global ? Global : OwnLanguage;
    private static Dictionary<int, OvMessage> Store =>
        CurrentChatChannel == PublicChatChannel.Global ? Messages.globalMessageDict : Messages.publicMessageDict;

    /// <summary>Called when the player has chosen a channel from the list.</summary>
    public void ChannelSelected()
    {
        if (channelChoice.Value == Choice) return;
        SoundManager.Click();
        if (channelChoice.Value == Settings) OpenChannelSettings();
        else
        {
            Stage.Platform.Prefs.Set(ChannelKey, channelChoice.Value == Global ? 1 : 0);
            PlayerPrefsHelper.Save();
        }
        channelChoice.Value = Choice;
    }

    protected override void Start()
    {
        InitializeChannelList();
        Follow(static () => (Messages.Version, CurrentChatChannel, FriendManager.Instance.BlockedCount), _ => ReloadChat());
    }

    protected override void OnEnable() => Run(Explain());

    protected override void OnScrollViewPositionChanged()
    {
        base.OnScrollViewPositionChanged();
        chatCellControlPanel.HideControlPanel();
    }

    /// <summary>Guests have to say first who they are, where accounts can be checked.</summary>
    protected override bool MaySpeak()
    {
        SoundManager.Click();
        return StarbaseMute.Allows() && SupportDesk.KnowsPlayer();
    }

    protected override void Send(string text, Action<Outcome> endAction) =>
        Messages.sendMessageToChannel(CurrentChatChannel == PublicChatChannel.Global
            ? Configuration.Instance.GlobalChatChannel : Configuration.Instance.PublicChatChannelName, text, endAction);

    /// <summary>Nothing vanishes from under the eyes of somebody who reads while others talk.</summary>
    private void ReloadChat()
    {
        int older = Store.Count - MaxCount;
        Show([.. Store.Values
            .OrderBy(static message => message.MessageDate).ThenBy(static message => message.MessageId)
            .Where((message, place) => place >= older || Holds(message))
            .Where(static message => message.MessageString.Length > 0 && !FriendManager.Instance.IsUserBlocked(message.UserId))],
            chatCellControlPanel.CellClickedWithMessageID);
    }

    private void InitializeChannelList()
    {
        string chosen = Stage.Platform.Prefs.GetText(LanguageKey);
        string language = string.IsNullOrWhiteSpace(chosen) ? LocalizationManager.Instance.CurrentServerLanguage : chosen;
        channelChoice.Options.Clear();
        channelChoice.Options.Add(new("Settings".Translate(), SpriteManager.GetSpriteByKey("newMenuOptionButtonIcon")?.EngineSprite));
        channelChoice.Options.Add(new("Global".Translate()));
        channelChoice.Options.Add(new(LocalizationManager.Instance.GetLocalizedLanguageName(language)));
        channelChoice.Value = Choice;
    }

    private void OpenChannelSettings() => LanguagePanel.Open(new LanguageQuestion(ChangeChannelLocalLanguage, IsForTalk: true));

    /// <summary>Players may talk in a language in which the game can't be read.</summary>
    private void ChangeChannelLocalLanguage(string selectedLanguage)
    {
        SoundManager.Click();
        PusherManager.Instance.UnsubscribeFromChannel(PusherChannelType.Public);
        Stage.Platform.Prefs.Set(LanguageKey,
            ServerLanguages.serverLanguageKeys.GetValueOrDefault(selectedLanguage, ServerLanguages.English));
        PlayerPrefsHelper.Save();
        Messages.ForgetPublicChat();
        PusherManager.Instance.SubscribeToChannel(PusherChannelType.Public);
        Messages.ListMessagesInChannelFromServer(Configuration.Instance.PublicChatChannelName,
            AlertController.WaitForAnswer(static _ => { }));
        if (this.Exists()) InitializeChannelList();
    }

    /// <summary>Whoever opens the chat for another tab passes this one in the same moment, and has nothing to learn about it.</summary>
    private static IEnumerator Explain()
    {
        yield return Yielders.Get(TipPause);
        TutorialManager.Instance.ShowTip(TutorialTip.ChatChannels);
    }
}
