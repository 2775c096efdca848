using Orvane.Game.Regional.Channel.Notices;
using Orvane.Game.Regional.Channel.Switches;
using Orvane.Game.Settings.Account;

namespace Orvane.Game.Startup;

/// <summary>The small panels of the loading scene, and what others may ask of a scene.</summary>
public sealed partial class DownloadSceneController : SceneControllerInterface, UIManagerInterface
{
    public PrivacyTermsPanel? privacyTermsPanel;

    public SceneObject? GetMenuPanel() => GetUICanvas();
    public SceneObject? GetUICanvas() => uiCanvas.Object;
    public View? GetCamera(CameraType cameraType) => null;
    public void PanCameraToTarget(SceneObject obj) => throw new NotSupportedException("The loading scene has no camera.");

    public void HandleEscapeButtonPress() => AlertController.ShowQuitDialog();

    /// <summary>The account button, for a player who put the panel away; a click brings it back.</summary>
    public void ShowAuthenticationButton(bool show, SceneObject? panel)
    {
        authenticationPanel = panel;
        accountButton.Active = show;
    }

    private void OnClickShowAuthenticationButton()
    {
        if (authenticationPanel.Exists()) authenticationPanel.Active = true;
    }

    private void ShowAgeAppropriatePanel() => AgeAppropriateMenuPanel.Open();

    private void ShowAnnouncementPanel()
    {
        if (ActivityConfigManager.Instance.GetConfigData()?.announcementInfo is { } news) AnnouncementsChinaMenuPanel.Open(news);
    }

    /// <summary>On a server for trying things out, progress may be lost. The player can ask not to be told again.</summary>
    private void ShowBetaDisclaimer(Action goOn)
    {
        const string HiddenKey = "DontShowBetaNotification";
        if (Edition.Current.HasChannel || Stage.Platform.Prefs.GetInt(HiddenKey) == 1)
        {
            Object.After(0.5f, goOn);
            return;
        }
        string message = "You have installed a staging version of Orvane.".Translate()
            + $"\n\n<color=yellow>{"Note".Translate()}: {"Progress is not saved in staging versions.".Translate()}</color>";
        AlertController.ShowAlert(new("Running Staging Version".Translate(), message, CloseAction: goOn,
            OkString: "I Understand".Translate(), CheckBoxMessage: "Don't show this again".Translate(),
            CheckBoxAction: isHidden =>
            {
                if (!isHidden) return;
                Stage.Platform.Prefs.Set(HiddenKey, 1);
                PlayerPrefsHelper.Save();
            }));
    }
}
