namespace Orvane.Game.Startup;

public sealed partial class DownloadSceneController
{
    /// <summary>Asks for the consent to the terms, without which nobody plays.</summary>
    public void PrivacyTermsAndPolicies()
    {
        splashBackground.Active = true;
        if (privacyTermsPanel == null) return;
        privacyTermsPanel.Object.Active = true;
        privacyTermsPanel.InitPanel(OnClickPrivacyButton);
    }

    /// <summary>Hears whether the channel's own program has started.</summary>
    public void InitCallback(bool success)
    {
        if (!success) AlertController.ShowAlert("小问题", "登录出错请重新登录", closeAction: () => ReloadScene(true));
    }

    /// <summary>Fetches the one table that changes every day.</summary>
    public void DownloadRequiredDesignTables() => DesignTables.Find("TaskDesigns").Download(ended =>
    {
        if (ended.Error is { } error) Failure(error).Tell();
    });

    private void OnClickPrivacyButton(bool accepted)
    {
        if (!accepted)
        {
            Channel.QuitGame();
            return;
        }
        Stage.Platform.Prefs.Set("MvPrivacyAgreement", "true");
        PlayerPrefsHelper.Save();
        init();
    }
}
