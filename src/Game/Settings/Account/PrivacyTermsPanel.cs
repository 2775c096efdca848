using Orvane.Game.Regional.Channel;
using Orvane.Game.Settings.Options;

namespace Orvane.Game.Settings.Account;

/// <summary>The agreement that players of the regional edition see first.</summary>
public sealed class PrivacyTermsPanel : Component
{
    private const string Folder = "/orvanecraftrate/";

    private Action<bool>? btnCallBack;

    /// <summary>The callback gets the answer.</summary>
    public void InitPanel(Action<bool>? callback) => btnCallBack = callback ?? btnCallBack;

    public void OnClickConfirmBtn() => AnswerTerms(true);
    public void OnClickCancelBtn() => AnswerTerms(false);
    public void TermsAndConditionsClicked() => Show("service.htm", WebPage.Terms);
    public void ShowPrivacy() => Show("privacy.htm", WebPage.Privacy);

    /// <summary>A link among the words was pressed.</summary>
    public void OnTextButtonClick(string link)
    {
        OvsDebug.Log($"Pressed {link}.");
        if (link == "terms") TermsAndConditionsClicked();
        else ShowPrivacy();
    }

    /// <summary>On the operator's site, or here when there is none.</summary>
    private static void Show(string file, WebPage page)
    {
        string site = BaseChannelSDK.Instance.officialUrl;
        if (site.Length > 0) WebPages.Open(site + Folder + file);
        else WrittenPagePanel.ShowPage(page);
    }

    private void AnswerTerms(bool accepted)
    {
        Object.Active = false;
        btnCallBack?.Invoke(accepted);
    }
}
