using System.Globalization;
using Orvane.Game.Net.Transport;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Settings.News;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Settings.Options;

/// <summary>What leads out of the game, and how the regional edition's players reach its operator.</summary>
public sealed partial class OptionsMenuPanel
{
    private static readonly WebPage[] socialPages = [WebPage.Photos, WebPage.ShortNews, WebPage.Network, WebPage.Forum];

    private readonly List<Button> socialButtons = [];
    private SceneObject socialPanel = null!;
    private SceneObject communityButton = null!, supportButton = null!, openWXService = null!, joinQQGroup = null!, privacyPanel = null!,
        contactButtons = null!;
    private Text qqNumberText = null!, wxNumberText = null!, emailNumberText = null!;

    private static BaseChannelSDK Channel => BaseChannelSDK.Instance;

    public void ShowNews() => WhatsNewMenuPanel.Open();
    public void ShowEULA() => ShowPage(WebPage.Terms);
    public void ShowCredits() => ShowPage(WebPage.Credits);
    public void ShowHowToPlay() => ShowPage(WebPage.HowToPlay);

    public void ShowPrivacy()
    {
        if (Channel.GetPlatformType() is PlatformType.ChinaGame_iOS or PlatformType.ChinaGame_PC or PlatformType.ChinaGame_Android
            && Channel.officialUrl.Length > 0)
        {
            SoundManager.Instance.PlaySound("menuOpen.ogg");
            WebPages.Open(Channel.officialUrl + "/orvanecraftrate/privacy.htm");
        }
        else ShowPage(WebPage.Privacy);
    }

    /// <summary>The game's pages in four networks, and the community's chat.</summary>
    public void SocialButtonClicked(int type) => WebPages.Open(SocialPage(type));

    public void OnClickedCommunity()
    {
        Deployment site = Configuration.Deployment;
        string time = My.DeviceTime.ToString("yyyy-MM-ddTHH:mm:ss", CultureInfo.InvariantCulture);
        string token = Channel.GetToken() ?? "";
        string sign = Checksums.Md5Sum(site.CommunitySignPrefix + site.CommunityAppId + site.CommunityServerId + time + token);
        string text = $"app={site.CommunityAppId}&ServerID={site.CommunityServerId}&time={time}&Token={token}&sign={sign}";
        // A plus would arrive as a blank.
        WebPages.Open($"{WebPages.AddressOf(WebPage.OperatorCommunity)}/login4Game.php?p={Uri.EscapeDataString(text.Base64Encode())}");
    }

    public void OnClickedFeedback()
    {
        string query = UtilCS.GetOrderString(new Dictionary<string, string>
        {
            ["client_id"] = Channel.GetUserID() ?? "",
            ["nonce"] = UtilCS.GetRandomNonce(10),
            ["timestamp"] = UtilCS.GetTimeStampBySecond(),
            ["pf"] = $"{(int)Channel.GetPlatformType()}",
        });
        string sign = Checksums.Md5Sum($"{query}&key={Configuration.Deployment.FeedbackKey}").ToUpperInvariant();
        WebPages.Open($"{WebPages.AddressOf(WebPage.OperatorFeedback)}/feedback?{query}&sign={sign}");
    }

    public void JoinQQGroupClicked() => Channel.joinQQGroup();
    public void OnClickOpenWebView() => CloseMenu(static () => WebViewPanel.Open());

    private static string SocialPage(int type) =>
        type == socialPages.Length ? Configuration.GetDiscordLink() : WebPages.AddressOf(socialPages[type]);

    /// <summary>Only pages that exist have a button.</summary>
    private void ShowSocialButtons()
    {
        for (int i = 0; i < socialButtons.Count; i++) socialButtons[i].Object.Active = SocialPage(i).Length > 0;
        socialPanel.Active = socialButtons.Exists(static button => button.Object.Active);
    }

    private static void ShowPage(WebPage page)
    {
        SoundManager.Instance.PlaySound("menuOpen.ogg");
        WrittenPagePanel.ShowPage(page);
    }

    /// <summary>Which ways to the operator a channel's players have.</summary>
    private void ShowContactLines()
    {
        ActivityConfigManager switches = ActivityConfigManager.Instance;
        PlatformType channel = Channel.GetPlatformType();
        bool hasGroup = switches.GetIsQQShow() && channel != PlatformType.TapTap_4399;
        bool isQuick = channel == PlatformType.QuickSDK;
        bool isOwn = channel is PlatformType.ChinaGame_iOS or PlatformType.ChinaGame_PC or PlatformType.ChinaGame_Android;
        string group = (isOwn ? "官方QQ群：" : "玩家QQ群：").Translate();
        communityButton.Active = isOwn && switches.GetIsBbs() && WebPages.Has(WebPage.OperatorCommunity);
        supportButton.Active = isOwn && switches.GetIsFeedback() && WebPages.Has(WebPage.OperatorFeedback);
        openWXService.Active = isOwn && switches.GetIsWXService();
        privacyPanel.Active = isQuick;
        joinQQGroup.Active = hasGroup && !isQuick;
        contactButtons.Active = contactButtons.Children.Any(static button => button.Active);
        ShowLine(qqNumberText, hasGroup,
            isQuick && Channel.GetChannelID() == 23 ? Configuration.Deployment.ServiceContact : group + switches.GetQQGroupNumber());
        ShowLine(wxNumberText, hasGroup && (isOwn || channel == PlatformType.TapTap_Channel17), Configuration.Deployment.ServiceInvitation);
        ShowLine(emailNumberText, hasGroup && isOwn, SettingsManager.Instance.settings.SupportEmail);
    }

    private static void ShowLine(Text line, bool isShown, string words)
    {
        line.Object.Active = isShown && words.Length > 0;
        line.Value = words;
    }
}
