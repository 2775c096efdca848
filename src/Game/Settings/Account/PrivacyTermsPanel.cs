using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Settings.Account;

/// <summary>The agreement that players of the regional edition see first.</summary>
public sealed class PrivacyTermsPanel : Component
{
    private const string Folder = "/orvanecraftrate/";

    private Action<bool>? btnCallBack;

    /// <summary>The callback gets the answer.</summary>
    public void InitPanel(Action<bool>? callback) => btnCallBack = callback ?? btnCallBack;

    public void OnClickConfirmBtn() => Answer(true);
    public void OnClickCancelBtn() => Answer(false);
    public void TermsAndConditionsClicked() => WebPages.Open($"{BaseChannelSDK.Instance.officialUrl}{Folder}service.htm");
    public void ShowPrivacy() => WebPages.Open($"{BaseChannelSDK.Instance.officialUrl}{Folder}privacy.htm");

    /// <summary>A link among the words was pressed.</summary>
    public void OnTextButtonClick(string link)
    {
        OvsDebug.Log($"Pressed {link}.");
        if (link == "terms") TermsAndConditionsClicked();
        else ShowPrivacy();
    }

    private void Answer(bool accepted)
    {
        Object.Active = false;
        btnCallBack?.Invoke(accepted);
    }
}
