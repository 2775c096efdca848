using Orvane.Game.Settings.Account;

namespace Orvane.Game.Regional.Channel.Notices;

/// <summary>The first scene of the regional edition: nobody plays without having agreed to the terms. Whoever has passes through.</summary>
public sealed class StartingSceneController : TempSingleton<StartingSceneController>, SceneControllerInterface, UIManagerInterface
{
    private const string AgreementKey = "OvsPrivacy", Agreed = "true";

    private SceneObject canvas = null!;
    private PrivacyTermsPanel privacyTermsPanel = null!;

    public void LoadNextScene(string scene, string message, Action<SceneObject>? tell = null) =>
        SharedManager.Instance.GoToSceneAsync(scene, message, tell: tell);
    public SceneObject? GetMenuPanel() => canvas;
    public SceneObject? GetUICanvas() => canvas;
    public View? GetCamera(CameraType cameraType) => null;
    public void PanCameraToTarget(SceneObject obj) { }

    protected override void Start()
    {
        if (Stage.Platform.Prefs.GetText(AgreementKey) == Agreed)
        {
            IsOpenLoadingScene(true);
            return;
        }
        // The Escape key closes the terms.
        _ = OvsInputManager.Instance;
        privacyTermsPanel.InitPanel(IsOpenLoadingScene);
        privacyTermsPanel.Object.Active = true;
    }

    private void IsOpenLoadingScene(bool agreed)
    {
        if (!agreed)
        {
            BaseChannelSDK.Instance.QuitGame();
            return;
        }
        Stage.Platform.Prefs.Set(AgreementKey, Agreed);
        PlayerPrefsHelper.Save();
        Stage.Scenes.Load(nameof(GameSceneName.LoadingScene));
    }
}
