namespace Orvane.Game.Home.Scene.Hud;

/// <summary>The display over the player's ship, and everything that a finger can do to the ship.</summary>
public sealed partial class MainSceneUIManager : TempSingleton<MainSceneUIManager>, UIManagerInterface
{
    bool IScenePart.IsInCharge => MainSceneController.Instance is { currentMainSceneState: MainSceneController.MainSceneState.Default };

    public void UpdateUI() => Pending.Note();
    public SceneObject? OpenMenuPanel(string templateName, Action<SceneObject?>? action = null) => Pending.Noted<SceneObject?>(null);
    public void OpenChinaMenuPanel(string templateName, Action<SceneObject?>? action = null) => Pending.Note();
    public void UIMenuVisible(bool isVisible, UIMenuEvent menuEvent, MenuPanel? panel) => Pending.Note();
    public void DestroyMenu(SceneObject menu, Action? endAction) => Pending.Note();
    public ServerLoadIcon? GetServerLoadIcon() => Pending.Noted<ServerLoadIcon?>(null);
    public void UpdateAllResourcePanels() => Pending.Note();
    public void HandleEscapeButtonPress() => Pending.Note();
    public void HandleEnterButtonPress() { }
    public void HandleBackspaceButtonPress() { }
    public void HandleTabButtonPress() { }
    public void BattlePassProgressUpdate() => Pending.Note();
    public void SetUIState(bool state) => Pending.Note();
}
