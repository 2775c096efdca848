namespace Orvane.Game.Adventure.Fights;

/// <summary>The menus of a fight of crew against crew, and whose turn it is.</summary>
public sealed class AdventureSceneUIManager : TempSingleton<AdventureSceneUIManager>, UIManagerInterface
{
    public void UpdateUI() => Pending.Note();
    public SceneObject? OpenMenuPanel(string templateName, Action<SceneObject?>? action = null) => Pending.Noted<SceneObject?>(null);
    public void UIMenuVisible(bool isVisible, UIMenuEvent menuEvent, MenuPanel? panel) => Pending.Note();

    public ServerLoadIcon? GetServerLoadIcon() => Pending.Noted<ServerLoadIcon?>(null);
    public void UpdateAllResourcePanels() => Pending.Note();
    public void HandleEscapeButtonPress() => Pending.Note();
    public void HandleEnterButtonPress() => Pending.Note();
    public void HandleBackspaceButtonPress() => Pending.Note();
    public void HandleTabButtonPress() => Pending.Note();
    public void BattlePassProgressUpdate() => Pending.Note();
    public void SetUIState(bool state) => Pending.Note();
}
